namespace Quillo.Game.UI.Common;

/// <summary>What features of the colouring mode do at certain moments.</summary>
public sealed class ColorGlobalAction
{
    public Action? CloseShopAction { get; set; }

    public Action? ShowShopVideoTipAction { get; set; }

    public Action? CloseShopVideoTipAction { get; set; }

    public Action? PurchaseSuccessAction { get; set; }

    public Action? ClaimAction { get; set; }
}
