/*
 * Announces the race, with the chest of the first place as the prizes on show.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.UI.Common;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>Tells that there is a race, and what its winner gets.</summary>
public sealed class CollectChallengeNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Race;

    protected override IEnumerable<(int Id, int Count)> Prizes => CommonUtils.RewardStringToData(Race.GetRankRewardString(1));

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    /// <summary>
    /// FindLevelNewest is called while the report's argument is built, so removing the report would
    /// also remove the step to the level. It takes over the window's Closed callback.
    /// </summary>
    protected override void GoOn() => Race.Report(OpsEventAction.Play, $"{RestaurantUtils.FindLevelNewest(Closed)}");
}
