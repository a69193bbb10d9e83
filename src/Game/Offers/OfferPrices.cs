using System.Globalization;
using Quillo.Game.Data.Common;
using Quillo.Game.Store;

namespace Quillo.Game.Offers;

/// <summary>What offers cost where the player lives, and what they would cost without the discount.</summary>
internal static class OfferPrices
{
    private static GameConfigManager Tables => Manager<GameConfigManager>.Instance;

    private static StoreUIModel Store => Manager<StoreUIModel>.Instance;

    /// <summary>The store's own price; that of the offer's table while the store does not answer.</summary>
    public static string Now(int shopItemId, string tablePrice) =>
        Store.CanSell && Tables.ShopConfigsDic.TryGetValue(shopItemId, out var product) ? Store.GetPriceText(product) : tablePrice;

    /// <summary>A price such as "$9.99", as the player pays it for any product that costs as much.</summary>
    public static string Usual(string tablePrice) =>
        float.TryParse(tablePrice.TrimStart('$'), CultureInfo.InvariantCulture, out var dollars)
        && Tables.ShopConfigs.FirstOrDefault(row => Math.Abs(row.Price - dollars) < 0.005f) is { } alike
            ? Store.GetPriceText(alike)
            : tablePrice;
}
