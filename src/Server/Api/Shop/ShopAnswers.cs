/*
 * Joins the rounds that the calendar gives for "GemSales" with the sales table, which is read once
 * at construction. A round supplies the id and the times, and the table supplies the pack and its
 * terms under the name of the round's event.
 */
using System.Globalization;
using System.Text.Json;
using Quillo.Protocol;
using Quillo.Server.Api.Calendar;

namespace Quillo.Server.Api.Shop;

/// <summary>Tells games which packs of gems are on sale, and until when.</summary>
internal sealed class ShopAnswers(ToldCalendar calendar)
{
    private readonly GemSaleTable _table = ServerTable.Read<GemSaleTable>("Shop.sales");

    /// <summary>
    /// Rounds whose event isn't in the table are left out, so the lookup in Make can't miss.
    /// </summary>
    public void AddTo(ApiAnswers answers) => answers.Add<CGetShopConfig, SGetShopConfig>((_, call) => new SGetShopConfig
    {
        ShopSaleConfigs = { calendar.Find("GemSales", call).Where(round => _table.Sales.ContainsKey(round.Event)).Select(Make) },
    });

    private ShopSaleConfig Make(Round round)
    {
        // Data must hold at least three numbers, or the whole answer fails.
        var sale = _table.Sales[round.Event];
        return new ShopSaleConfig
        {
            ShopItemId = sale.Pack,
            ShopSaleInsId = round.Id,
            ShopSaleType = sale.Type,
            ShopSaleData1 = sale.Data[0],
            ShopSaleData2 = sale.Data[1],
            ShopSaleData3 = sale.Data[2],
            StartTime = (ulong)round.Start.ToUnixTimeMilliseconds(),
            EndTime = (ulong)round.End.ToUnixTimeMilliseconds(),
            DisplayStyle = sale.Style,
            OpenType = "1",
            OpenParam = _table.Level.ToString(CultureInfo.InvariantCulture),
            Config = sale.Type == "BUY_GET_SPIN" ? JsonSerializer.Serialize(new { spin = _table.Prizes }) : "",
        };
    }
}
