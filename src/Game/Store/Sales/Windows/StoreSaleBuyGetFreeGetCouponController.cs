/*
 * Gives the shared coupon window the placement reported when its button opens the store.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Store.Sales.Windows;

public sealed class StoreSaleBuyGetFreeGetCouponController()
    : StoreSaleGetCouponController(MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_BUY_TWO_GET_ONE_FREE_GEMS_COUPON);
