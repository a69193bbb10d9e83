/*
 * Feeds the base notice its number: StoreSaleData1 plus one, so a value of 1 is formatted as 2
 * times.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Store.Sales.Windows;

public sealed class StoreSaleHandselMultiplesNoticeController()
    : StoreSaleNoticeController(MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_SALE_DOUBLE_GEMS_NOTICE)
{
    protected override string NumText(StoreSaleConfigModel sale) => Utils.FormatTimes(sale.StoreSaleData1 + 1);
}
