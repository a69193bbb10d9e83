using Quillo.Game.Offers;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities;

/// <summary>What an event sells, and offers by itself at home.</summary>
/// <param name="activity">The event.</param>
/// <param name="open">False when there is nothing to show.</param>
public sealed class EventOffer(ActivityEntityBaseModel activity, Func<Action, bool> open) : OfferPopMethod
{
    public override string Subject => activity.Subject;

    public override long NewSince => activity.NewSince;

    protected override PopAnswer Offer(Action onCloseOver) => open(onCloseOver);
}
