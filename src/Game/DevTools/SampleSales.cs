/*
 * Builds made-up sales of gems in the server's own message type, so that they pass through the
 * same parsing as real ones. Find wraps such a message for a window that only shows it, while
 * Begin gives it to the sale model, where it counts as running for the player. Both get it from
 * Make, which numbers each sale anew.
 */
using Quillo.Game.Store.Sales;
using Quillo.Protocol;

namespace Quillo.Game.DevTools;

/// <summary>Sales of gems as the server plans them, for whoever does not want to wait for theirs.</summary>
internal static class SampleSales
{
    private const ulong Day = 24 * 3_600_000;

    private const string Prizes = """
        {"spin":[{"Id":1,"Type":101,"Value":500,"Weight":1},{"Id":2,"Type":102,"Value":2000,"Weight":1},{"Id":3,"Type":5,"Value":3,"Weight":1},
        {"Id":4,"Type":104,"Value":3600,"Weight":1},{"Id":5,"Type":101,"Value":50,"Weight":1},{"Id":6,"Type":9,"Value":2,"Weight":1},
        {"Id":7,"Type":102,"Value":800,"Weight":1},{"Id":8,"Type":3,"Value":3,"Weight":1},{"Id":9,"Type":101,"Value":100,"Weight":1},
        {"Id":10,"Type":1,"Value":2,"Weight":1}]}
        """;

    /// <summary>
    /// Goes up with each Make, also when called through Find, so within one run no two sales share
    /// an instance id: sample-1, then sample-2.
    /// </summary>
    private static int _count;

    /// <summary>A sale that runs from now on.</summary>
    public static StoreSaleConfigModel Find(StoreSaleGemType kind) => new(Make(kind));

    /// <summary>Opens a sale for the player, as if the server had planned it, and its coupon was taken.</summary>
    public static void Begin(StoreSaleGemType kind, bool hasCoupon)
    {
        var sales = Manager<StoreSaleModel>.Instance;
        var sale = Make(kind);
        sales.ParseActivityServerData(new SGetShopConfig { ShopSaleConfigs = { sale } });
        // The claim goes by the pack's id, 2 for BuyGetFree, and follows the parsing so that the
        // model already has the sale.
        if (hasCoupon)
            sales.SaveClaimCard((int)sale.ShopItemId);
    }

    private static ShopSaleConfig Make(StoreSaleGemType kind)
    {
        var now = (ulong)Clock.ServerNow;
        // The last arm also catches Normal, which SaleCommands turns away before it calls Begin.
        var (type, pack, data1, data2, data3) = kind switch
        {
            StoreSaleGemType.HandselMultiples => ("HANDSEL_MULTIPLES", 4u, 1, 0, 0),
            StoreSaleGemType.SecondDiscount => ("SECOND_DISCOUNT", 3u, 2, 50, 11),
            StoreSaleGemType.BuyGetFree => ("BUY_GET_FREE", 2u, 2, 1, 0),
            _ => ("BUY_GET_SPIN", 5u, 1, 1, 0),
        };
        // Already begun by one millisecond, and ends 86,340,000 ms from now, a minute short of a
        // day.
        return new ShopSaleConfig
        {
            ShopItemId = pack,
            ShopSaleInsId = $"sample-{++_count}",
            ShopSaleType = type,
            ShopSaleData1 = data1,
            ShopSaleData2 = data2,
            ShopSaleData3 = data3,
            StartTime = now - 1,
            EndTime = now + Day - 60_000,
            DisplayStyle = (int)StoreSaleGemDisplayStyle.Button,
            Config = Prizes,
        };
    }
}
