/*
 * Asks the race model to tell the end of the race, which it does while a chest waits or the end is
 * still untold.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The race is over.</summary>
public sealed class CheckCollectionRankReward : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<CollectionRankActivityModel>.Instance.TryPopClameRankReward(onCloseOver);
}
