/*
 * Lets the event model bring the round up to date and try its notice; the result becomes the
 * answer.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>A new delivery begins.</summary>
public sealed class CheckLevelRushNotice : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<LevelRushActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
