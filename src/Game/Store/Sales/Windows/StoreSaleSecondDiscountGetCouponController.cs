/*
 * Supplies only the analytics placement; the base class does the rest.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Store.Sales.Windows;

public sealed class StoreSaleSecondDiscountGetCouponController()
    : StoreSaleGetCouponController(MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_BOGO_HALF_COUPON);
