using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>A box of treats on the way is full.</summary>
public sealed class CheckCollectionRankTask : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<CollectionRankActivityModel>.Instance.TryPopClameTaskReward(onCloseOver);
}
