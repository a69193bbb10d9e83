/*
 * Leaves the decision to the weekly bundle's model and passes it the close callback as it came.
 */
using Quillo.Game.Offers;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>There are eggs to be bought.</summary>
public sealed class CheckWeeklyBundle : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<WeeklyBundleActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
