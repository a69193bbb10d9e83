/*
 * Passes its turn in the pop-up sequence to the race model, whose answer it returns.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>There is a race.</summary>
public sealed class CheckCollectionRankNotice : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<CollectionRankActivityModel>.Instance.TryShowNotice(onCloseOver);
}
