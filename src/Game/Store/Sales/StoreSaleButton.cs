/*
 * Builds the home button for a gem sale and opens the store from it. Sale asks the model anew at
 * each read, so the button's delegates follow whichever sale is current, without the button being
 * made again.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Store.Sales.Windows;
using Quillo.Game.Store.Window;

namespace Quillo.Game.Store.Sales;

/// <summary>The button at home that points at the sale which ends next.</summary>
public static class StoreSaleButton
{
    private static StoreSaleConfigModel Sale => Manager<StoreSaleModel>.Instance.GetDisplayItem();

    public static LobbyButton Make()
    {
        // Lives as long as the button, captured by IsShown: showing is reported once while the
        // same sale stays, and again when another id takes its place.
        var reported = "";
        return new LobbyButton("SaleButton", LobbyPlace.Offer, "LobbyAtlas/disc-sale", Open)
        {
            Window = StoreUIController.Path,
            IsShown = () =>
            {
                if (Sale is not { StoreSaleGemDisplayStyle: StoreSaleGemDisplayStyle.Button } sale)
                    return false;
                if (reported != sale.StoreSaleInsId)
                    StoreSaleReport.Send(sale, OpsEventAction.ShowIcon);
                reported = sale.StoreSaleInsId;
                return true;
            },
            SecondsLeft = static () => Sale.SecondsLeft,
            CanTake = static () => Manager<StoreSaleModel>.Instance is var sales
                && (sales.IsBuyGetFreeFree(Sale.ShopItemId) || sales.IsBuyGetSpinSpin(Sale.ShopItemId)),
        };
    }

    /// <summary>
    /// PlannedType keeps its kind after the sale's end, where GetStoreSaleType would say Normal, so
    /// a sale that still owes something reports its own placement. Spin sales take the default.
    /// </summary>
    private static void Open() => StoreSaleReport.OpenStore(Sale, Sale.PlannedType switch
    {
        StoreSaleGemType.HandselMultiples => MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_DOUBLE_GEMS_ICON,
        StoreSaleGemType.SecondDiscount => MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_BOGO_HALF_ICON,
        StoreSaleGemType.BuyGetFree => MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_BUY_TWO_GET_ONE_FREE_GEMS_ICON,
        _ => MonetizationIAPEventPlacement.PLACEMENT_SHOP_SALE_SPIN_ICON,
    });
}
