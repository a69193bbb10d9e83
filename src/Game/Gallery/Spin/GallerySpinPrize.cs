/*
 * Words the amount for one plate: when the plate holds an item and its reward row is found,
 * RewardsConfig turns row and count into text; otherwise, as for a card pack, Utils.FormatTimes
 * formats the bare count.
 */
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Gallery.Spin;

/// <summary>How much lies on a plate of the card table.</summary>
internal static class GallerySpinPrize
{
    public static string Describe(RotaryTableConfig table, int plate)
    {
        var count = table.RotaryTableRewardNum[plate];
        return table.RotaryTableType[plate] == (int)GalleryRotaryTableType.Item
            && Manager<GameConfigManager>.Instance.GetRewardConfigById(table.RotaryTableRewardId[plate]) is { } reward
                ? RewardsConfig.ParseRewardNumText(reward, count)
                : Utils.FormatTimes(count);
    }
}
