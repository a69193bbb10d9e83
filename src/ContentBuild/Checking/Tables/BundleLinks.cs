/*
 * Reads the table of packs once and checks it twice: first that each boost in Chances has a row,
 * then that the lists within each row fit together. Both kinds of faults go under the path of that
 * table.
 */
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Rules;
using Quillo.Game.Level.Windows.Bundle;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Each second chance has its pack, whose window shows three things.</summary>
internal static class BundleLinks
{
    private const int Shown = 3;

    private static readonly BoostTypeEnum[] Chances = [BoostTypeEnum.E_AddCustomer, BoostTypeEnum.E_AddTime, BoostTypeEnum.E_Resurgence];

    public static void Check(TableFileReader reader)
    {
        var bundles = reader.Read(MoreguestBundleConfigManager.Path, MoreguestBundleJson.Default.MoreguestBundleTables).Config;
        // A row belongs to a boost when its OriginalItem is the number of the enum value.
        reader.Add(MoreguestBundleConfigManager.Path, Chances
            .Where(boost => !bundles.Any(row => row.OriginalItem == (int)boost))
            .Select(static boost => new TableFault("config", "", $"there is no pack for {boost}")));
        reader.Add(MoreguestBundleConfigManager.Path, bundles.SelectMany(FindFaults));
    }

    private static IEnumerable<TableFault> FindFaults(MoreguestBundleConfig row)
    {
        // More than three rewards are fine if the counts match: 4 with 4 passes, 3 with 2 or 2
        // with 2 does not.
        if (row.RewardItemList.Count < Shown || row.RewardItemList.Count != row.RewardItemCountList.Count)
            yield return Fault($"a pack shows {Shown} rewards, each with its count");
        // Two empty lists agree, so a pack without drawn rewards passes.
        if (row.RandomItemList.Count != row.RandomItemWeightList.Count)
            yield return Fault("each reward that can be drawn needs a weight");

        TableFault Fault(string reason) => new("config", $"Id {row.Id}", reason);
    }
}
