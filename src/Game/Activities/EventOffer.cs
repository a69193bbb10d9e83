using Quillo.Game.Offers;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities;

/// <summary>What an event sells, and offers by itself at home.</summary>
/// <param name="open">False when there is nothing to show.</param>
public sealed class EventOffer(Func<Action, bool> open) : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => open(onCloseOver);
}
