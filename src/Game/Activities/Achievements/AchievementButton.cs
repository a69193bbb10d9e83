using Quillo.Game.Home.Buttons;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.Achievements;

/// <summary>The way to all achievements.</summary>
public static class AchievementButton
{
    private static AchievementModel Model => Manager<AchievementModel>.Instance;

    public static LobbyButton Make() => new("AchievementButton", LobbyPlace.Yours, "LobbyAtlas/disc-awards", Open)
    {
        Window = AchievementsUIView.AssetPath4UIWindow,
        Text = "&key.UI_lobby_awards",
        IsShown = new LevelGate(Model.ShouldShowAchievementIcon).IsOpen,
        Waiting = static () => Manager<RedPointCenter>.Instance.Get("achievement"),
    };

    /// <summary>What has been earned since the last time is told here, and nowhere else: nobody is called away from cooking.</summary>
    private static void Open()
    {
        var news = Model.GetAllNeedNotifyList();
        foreach (var told in news.Skip(1))
            Model.MarkNotified(told);
        if (news.Count == 0 || !Notice1Controller.Open(OpenList))
            OpenList();
    }

    private static void OpenList() => Manager<UIManager>.Instance.OpenCookingWindow(AchievementsUIView.AssetPath4UIWindow, UIWindowType.Normal);
}
