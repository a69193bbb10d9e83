using Quillo.Game.Data;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.CurrencyBar;

/// <summary>The currency bar at the top of the screen, for all features; the Food Street has its own.</summary>
public static class CurrencyUtils
{
    /// <summary>The bar while it is open, to whose pictures rewards fly.</summary>
    public static UICurrencyGroupBaseController? InsUi => Bar is { IsOpen: true } bar ? bar : null;

    private static UICurrencyGroupBaseController? Bar => IFoodStreet.Current is { IsInFSHome: true }
        ? Manager<UIManager>.Instance.GetOpenedWindow<FS_UICurrencyGroupController>()
        : Manager<UIManager>.Instance.GetOpenedWindow<UICurrencyGroupController>();

    /// <summary>Opens the bar with some of its counters.</summary>
    public static void Show(bool showEnergy, bool showCoin, bool showDiamond)
    {
        if (Open() is not { } bar)
            return;
        bar.Usual = (showEnergy, showCoin, showDiamond);
        bar.Show(showEnergy, showCoin, showDiamond);
    }

    /// <summary>Shows only the gems, above all windows, until <see cref="PutBack"/>.</summary>
    public static void LiftGems()
    {
        Open()?.Show(showEnergy: false, showCoin: false, showDiamond: true);
        Lift();
    }

    /// <summary>Brings the counters that show above all windows, until <see cref="PutBack"/>.</summary>
    public static void Lift()
    {
        if (InsUi is not { } bar)
            return;
        bar.UsualOffset ??= bar.CanvasOffset;
        Manager<UIManager>.Instance.Root.SetCanvasOrder(bar);
    }

    /// <summary>Puts the bar back below the windows that it was lifted above, with the counters that showed there, if any.</summary>
    public static void PutBack()
    {
        if (InsUi is not { UsualOffset: { } offset } bar)
            return;
        bar.UsualOffset = null;
        UIRoot.MoveCanvases(bar, offset);
        var (energy, coin, diamond) = bar.Usual;
        bar.Show(energy, coin, diamond);
    }

    public static void Close(bool destroy) => Manager<UIManager>.Instance.CloseWindow(UINameConst.UICurrencyGroup, destroy);

    /// <summary>Opens the bar above all windows, for rewards that will fly there.</summary>
    public static void Receive(bool showEnergy, bool showCoin, bool showDiamond)
    {
        var isGuest = InsUi is null && IHomeWindow.Opened is null;
        Show(showEnergy, showCoin, showDiamond);
        if (InsUi is not { } bar)
            return;
        bar.IsGuest |= isGuest;
        bar.SetButtonEnabled(false);
        Manager<UIManager>.Instance.Root.SetCanvasOrder(bar);
    }

    /// <summary>The rewards have landed. On the map, nobody else would put the bar away, and later it lay below the home that needs it.</summary>
    public static void EndReceiving()
    {
        if (InsUi is { IsGuest: true } && IHomeWindow.Opened is null)
            Close(destroy: true);
        else
            InsUi?.SetButtonEnabled(true);
    }

    /// <summary>Brings all counters up to date.</summary>
    public static void StaticUpdate() => InsUi?.StaticUpdate();

    private static UICurrencyGroupBaseController? Open() =>
        Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UICurrencyGroup) as UICurrencyGroupBaseController;
}
