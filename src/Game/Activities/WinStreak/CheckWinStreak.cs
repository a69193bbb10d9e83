/*
 * Asks the win streak's model whether its notice should open, and passes on the answer.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>The penguin begins a tower.</summary>
public sealed class CheckWinStreak : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<WinStreakActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
