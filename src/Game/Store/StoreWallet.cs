using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store;

/// <summary>The player's gems, above the windows of the store instead of below them.</summary>
internal static class StoreWallet
{
    public static void Show()
    {
        StepAside();
        CurrencyUtils.LiftGems();
    }

    /// <summary>Leaves the counters as they are: what was bought just now has yet to fly there.</summary>
    public static void Lift()
    {
        StepAside();
        CurrencyUtils.Lift();
    }

    /// <summary>Shows what showed before: another window may lie over the home. A level has no counters.</summary>
    public static void Hide()
    {
        if (IHomeWindow.Opened is not { } home)
        {
            CurrencyUtils.Close(destroy: true);
            return;
        }

        home.ShowRoomInfo(true, ignoreCurrency: true);
        CurrencyUtils.PutBack();
    }

    private static void StepAside() => IHomeWindow.Opened?.ShowRoomInfo(false, ignoreCurrency: true);
}
