namespace Quillo.Game.Analytics;

/// <summary>Something bought with money has been delivered.</summary>
public sealed record PurchaseEvent(
    MonetizationIAPEventPlacement Placement,
    Item Item,
    long Amount,
    string ProductId,
    string TransactionId,
    string Data1,
    string Data2,
    string Data3);
