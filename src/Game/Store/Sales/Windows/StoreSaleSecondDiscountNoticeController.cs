/*
 * Feeds the base notice StoreSaleData2 as a percentage behind a minus sign, so 50 reads −50%.
 */
using Quillo.Game.Analytics;

namespace Quillo.Game.Store.Sales.Windows;

public sealed class StoreSaleSecondDiscountNoticeController()
    : StoreSaleNoticeController(MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_BOGO_HALF_NOTICE)
{
    protected override string NumText(StoreSaleConfigModel sale) => $"−{sale.StoreSaleData2}%";
}
