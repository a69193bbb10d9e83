using Quillo.Game.Analytics;
using Quillo.Game.Store.Window;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>Reports what players see of sales, and leads them on to the gems.</summary>
internal static class StoreSaleReport
{
    public static void Send(StoreSaleConfigModel sale, OpsEventAction action) =>
        QuilloBI.SendEvent(new OpsEvent(sale.StoreSaleInsId, OpsEventType.StoreSale, action, Data1: "lobby", Data2: $"{sale.PlannedType}"));

    /// <param name="sale">What the player has heard of.</param>
    /// <param name="placement">Where.</param>
    /// <param name="onCloseOver">Runs when they have left the store; null when they have come of their own accord.</param>
    public static void OpenStore(StoreSaleConfigModel sale, MonetizationIAPEventPlacement placement, Action? onCloseOver = null) => StoreUIController.Open(
        StoreUIController.StoreType.Purchase,
        new BIIAPExtra { Placement = placement, Data1 = sale.StoreSaleInsId },
        StoreUIController.Position.lobby,
        onCloseOver: onCloseOver);
}
