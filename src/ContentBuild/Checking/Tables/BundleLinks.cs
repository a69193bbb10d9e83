using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Rules;
using Quillo.Game.Level.Windows.Bundle;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Each second chance has its pack, whose window shows three things.</summary>
internal static class BundleLinks
{
    private const int Shown = 3;

    private static readonly BoostTypeEnum[] Chances = [BoostTypeEnum.E_AddCustomer, BoostTypeEnum.E_AddTime, BoostTypeEnum.E_Resurgence];

    public static void Check(TableFileReader reader, ContentTables tables)
    {
        var bundles = reader.Read(MoreguestBundleConfigManager.Path, MoreguestBundleJson.Default.MoreguestBundleTables).Config;
        reader.Add(MoreguestBundleConfigManager.Path, Chances
            .Where(boost => !bundles.Any(row => row.OriginalItem == (int)boost))
            .Select(static boost => new TableFault("config", "", $"there is no pack for {boost}")));
        reader.Add(MoreguestBundleConfigManager.Path, bundles.SelectMany(row => FindFaults(row, tables.Game)));
    }

    private static IEnumerable<TableFault> FindFaults(MoreguestBundleConfig row, GameTables game)
    {
        if (game.ShopConfigs?.Any(product => product.Id == row.ShopItemId) != true)
            yield return Fault($"there is no product {row.ShopItemId}");
        if (row.RewardItemList.Count < Shown || row.RewardItemList.Count != row.RewardItemCountList.Count)
            yield return Fault($"a pack shows {Shown} rewards, each with its count");
        if (row.RandomItemList.Count != row.RandomItemWeightList.Count)
            yield return Fault("each reward that can be drawn needs a weight");
        foreach (var id in row.RewardItemList.Concat(row.RandomItemList).Where(id => id != 0 && game.RewardsConfigs?.Any(reward => reward.Id == id) != true))
            yield return Fault($"there is no reward {id}");

        TableFault Fault(string reason) => new("config", $"Id {row.Id}", reason);
    }
}
