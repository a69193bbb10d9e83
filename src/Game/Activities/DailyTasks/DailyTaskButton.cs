using Quillo.Game.Home.Buttons;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>The way to the orders of the day.</summary>
public static class DailyTaskButton
{
    private static DailyTaskModel Model => Manager<DailyTaskModel>.Instance;

    public static LobbyButton Make()
    {
        var gate = new LevelGate(Model.ShouldShowTaskIcon);
        return new LobbyButton("TaskButton", LobbyPlace.Yours, "LobbyAtlas/disc-tasks", Open)
        {
            Window = DailyTaskView.AssetPath4UIWindow,
            Text = "&key.UI_lobby_tasks",
            IsShown = () => gate.IsOpen() && Renew(),
            Waiting = static () => Manager<RedPointCenter>.Instance.Get("dailyTask"),
        };
    }

    /// <summary>Orders are there before the player first looks at them, so that all cooking counts.</summary>
    private static bool Renew()
    {
        Model.CheckData();
        return true;
    }

    private static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(DailyTaskView.AssetPath4UIWindow, UIWindowType.Normal);
}
