using Quillo.Game.Popups;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>There are eggs to be bought, or one to be opened.</summary>
public sealed class CheckWeeklyBundle : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<WeeklyBundleActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
