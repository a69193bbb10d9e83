/*
 * Builds two entries to the same window, one for the lobby and one for its menu. Both open it as
 * the player's own choice, not as an automatic one, and share the count of waiting gifts. The
 * lobby button also needs the unlock level and a gift to claim.
 */
using Quillo.Game.Home.Buttons;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Views;
using Quillo.Game.World;

namespace Quillo.Game.Activities.DailyBonus;

/// <summary>The way to the gifts of the week: in the menu always, beside the room while one waits.</summary>
public static class DailyBonusButton
{
    private static DailyBonusModel Model => Manager<DailyBonusModel>.Instance;

    public static LobbyButton Make()
    {
        var gate = new LevelGate(Model.IsUnlocked);
        return new LobbyButton("DailyBonusButton", LobbyPlace.Yours, "LobbyAtlas/disc-daily", Open)
        {
            Window = DailyBounsUIView.AssetPath4UIWindow,
            IsShown = () => gate.IsOpen() && Model.CheckIsHaveCanClaim(),
            Waiting = CountWaiting,
            CanTake = static () => true,
        };
    }

    public static LobbyButton MakeMenuEntry() => new("DailyBonus", LobbyPlace.Menu, "LobbyAtlas/disc-daily", Open)
    {
        Text = "&key.UI_lobby_daily",
        IsShown = Model.ShouldShowDailyBonusIcon,
        Waiting = CountWaiting,
    };

    /// <summary>
    /// CheckIsHaveCanClaim stores 1 or 0 under this name, so the count follows the last check.
    /// </summary>
    private static int CountWaiting() => Manager<RedPointCenter>.Instance.Get("menu.dailybonus");

    private static void Open() => DailyBonusModel.Open(isAutomatic: false);
}
