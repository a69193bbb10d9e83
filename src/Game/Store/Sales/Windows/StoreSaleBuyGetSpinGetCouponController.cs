/*
 * Hands the shared coupon window the analytics placement of the wheel's sale.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Store.Sales.Windows;

public sealed class StoreSaleBuyGetSpinGetCouponController()
    : StoreSaleGetCouponController(MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_SPIN_COUPON);
