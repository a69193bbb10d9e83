/*
 * Hands the shared notice window the placement of the wheel's sale.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Store.Sales.Windows;

public sealed class StoreSaleBuyGetSpinNoticeController()
    : StoreSaleNoticeController(MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_SPIN_NOTICE);
