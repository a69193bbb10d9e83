/*
 * Passes the home pop-up turn and its callback to the five-offers model, and returns that model's
 * answer.
 */
using Quillo.Game.Offers;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.FiveOffers;

/// <summary>The kettle express has come.</summary>
public sealed class ChecFiveOffers : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<FiveOffersActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
