
namespace Quillo.Game.Analytics;

/// <summary>The purchase that a reward was bought with, for analytics.</summary>
public sealed class BIIAPExtra
{
    /// <summary>Where in the game the purchase was offered.</summary>
    public MonetizationIAPEventPlacement Placement { get; set; }

    public string ProductId { get; set; } = "";
    public string TransactionId { get; set; } = "";
    public string Data1 { get; set; } = "";
    public string Data2 { get; set; } = "";
    public string Data3 { get; set; } = "";

    /// <summary>What to report when something of it has arrived.</summary>
    public PurchaseEvent Delivered(Item item, long amount, string data3) =>
        new(Placement, item, amount, ProductId, TransactionId, Data1, Data2, data3);
}
