using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.DailyBonus;

/// <summary>The gift of the day is waiting.</summary>
public sealed class CheckDailyBonus : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<DailyBonusModel>.Instance.CheckDailyBonus(onCloseOver);
}
