using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>An egg that the player has paid for can be opened, today only.</summary>
public sealed class CheckWeeklyEgg : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) =>
        Manager<WeeklyBundleActivityModel>.Instance is { CanReceive: true } eggs && eggs.CheckActivityNoticePop(onCloseOver);
}
