/*
 * Makes sure that each user group has a row for each place that can show a video, and that the
 * bonuses of a row match their weights. Both kinds of faults are gathered into one list for the
 * table's path.
 */
using Quillo.Game.Ads;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Data.Rules;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Without a row for its place a video is refused.</summary>
internal static class RewardAdLinks
{
    /// <summary>
    /// The groups are numbered from 0 to 4.
    /// </summary>
    private const int Groups = 5;
    private const int PrizesOfDay = 5;

    public static void Check(TableFileReader reader)
    {
        var ads = reader.Read(RewardAdConfigManager.Path, RewardAdJson.Default.RewardAdTables);
        reader.Add(RewardAdConfigManager.Path, [.. MissingPlaces(ads), .. ads.ConfigRewardAd.SelectMany(BrokenBonuses)]);
    }

    private static IEnumerable<TableFault> MissingPlaces(RewardAdTables ads)
    {
        for (var group = 0; group < Groups; group++)
        {
            // Rows of ConfigRewardAd name the Id of the group's row in Common, not the number of
            // the group, so the way leads through that row.
            var plan = ads.Common.FirstOrDefault(row => row.UserGroup == group);
            foreach (var place in Enum.GetValues<RewardedVideoPositionEnum>())
            {
                // For a group without a row in Common the Id is null, which equals no UserGroup,
                // so all its places are reported.
                if (!ads.ConfigRewardAd.Any(row => row.UserGroup == plan?.Id && row.PlaceId == (int)place))
                    yield return new TableFault("configrewardad", "", $"group {group} has no row for place {(int)place}");
            }
        }
    }

    private static IEnumerable<TableFault> BrokenBonuses(ConfigRewardAd row)
    {
        if (row.Bonus.Count != row.BonusWeight.Count)
            yield return Fault($"{row.Bonus.Count} bonuses have {row.BonusWeight.Count} weights");
        // Only the place E_TVReward needs a fixed number of bonuses; this applies on top of the
        // matching weights.
        if (row.PlaceId == (int)RewardedVideoPositionEnum.E_TVReward && row.Bonus.Count != PrizesOfDay)
            yield return Fault($"a day has {PrizesOfDay} prizes, not {row.Bonus.Count}");

        TableFault Fault(string reason) => new("configrewardad", $"Id {row.Id}", reason);
    }
}
