/*
 * Lets the pop-up sequence ask the trail's model about its notice, and hands on the close
 * callback.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The trail can be walked.</summary>
public sealed class CheckNoDieChallenge : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<NoDieChallengeActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
