using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store;

/// <summary>The player's gems, above the windows of the store instead of below them.</summary>
internal static class StoreWallet
{
    public static void Show()
    {
        CurrencyUtils.Show(showEnergy: false, showCoin: false, showDiamond: true);
        Lift();
    }

    /// <summary>Leaves the counters as they are: what was bought just now has yet to fly there.</summary>
    public static void Lift()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false, ignoreCurrency: true);
        if (CurrencyUtils.InsUi is { } bar)
            Manager<UIManager>.Instance.Root.SetCanvasOrder(bar);
    }

    /// <summary>The home has its own counters, a level has none.</summary>
    public static void Hide()
    {
        if (IHomeWindow.Opened is { } home)
            home.ShowRoomInfo(true);
        else
            CurrencyUtils.Close(destroy: true);
    }
}
