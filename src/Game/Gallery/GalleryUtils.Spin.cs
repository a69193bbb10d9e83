using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Spin;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Gallery;

/// <summary>The card table.</summary>
public static partial class GalleryUtils
{
    /// <summary>Pays for a turn of the table and shows it.</summary>
    public static void ClickSpin(RotaryTableConfig table)
    {
        if (CheckSpinResult(table) is { } result)
            GallerySpinController.Open(result);
    }

    /// <summary>Another turn, straight from the window of the last one.</summary>
    public static void OneMoreSpin(RotaryTableConfig table)
    {
        Album.OneMoreBuyCardBag = true;
        ClickSpin(table);
        Album.OneMoreBuyCardBag = false;
    }

    /// <summary>Draws a prize, hands it over and takes the coins; null when the player can't pay.</summary>
    public static GallerySpinModel? CheckSpinResult(RotaryTableConfig table)
    {
        if (!CheckCoins(table.ItemPrice) || Spin(table) is not { } result)
            return null;
        Pay(table.ItemPrice, table.CardBagID4BI);
        return result;
    }

    /// <summary>Draws a plate and gives the player what lies there; null for a table on which nothing can win.</summary>
    public static GallerySpinModel? Spin(RotaryTableConfig table)
    {
        var index = CommonUtils.RandomSelectIndex(table.RotaryTableProbability);
        if (index < 0)
        {
            Stage.Current.Log.Error($"Nothing can be won at the card table {table.RotaryTableId}.");
            return null;
        }

        var (id, count) = (table.RotaryTableRewardId[index], table.RotaryTableRewardNum[index]);
        if (table.RotaryTableType[index] == (int)GalleryRotaryTableType.CardBag)
        {
            var pack = Tables.GetCardBagConfig(id) ?? Tables.CardBagConfig;
            var cards = Enumerable.Range(0, count).Select(_ => Lottery1Card(pack)).OfType<CardConfig>();
            return new GallerySpinModel(table, index)
            {
                GalleryLotteryModels = Album.CreateGalleryLotteryModels(cards, GalleryCardObtainPosition.Spin, pack),
            };
        }

        var reason = table.ItemPrice < 1 ? ItemChangeReason.FreeCardBag : ItemChangeReason.BuyCardBag;
        CommonUtils.AddRewardById(id, count, new ItemChangeReasonArgs(reason, table.CardBagID4BI));
        return new GallerySpinModel(table, index) { ItemId = id, ItemNum = count };
    }
}
