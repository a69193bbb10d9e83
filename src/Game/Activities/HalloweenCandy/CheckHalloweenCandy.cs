/*
 * Passes the home pop-up turn and its callback to the candy model, and returns its answer.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>The candy night begins.</summary>
public sealed class CheckHalloweenCandy : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<HalloweenCandyModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
