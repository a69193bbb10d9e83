using Quillo.Game.Home.Buttons;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.Achievements;

/// <summary>The way to all achievements.</summary>
public static class AchievementButton
{
    public static LobbyButton Make() => new("AchievementButton", LobbyPlace.Yours, "LobbyAtlas/disc-awards", Open)
    {
        Text = "&key.UI_lobby_awards",
        IsShown = new LevelGate(Manager<AchievementModel>.Instance.ShouldShowAchievementIcon).IsOpen,
        Waiting = static () => Manager<RedPointCenter>.Instance.Get("achievement"),
    };

    private static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(AchievementsUIView.AssetPath4UIWindow, UIWindowType.Normal);
}
