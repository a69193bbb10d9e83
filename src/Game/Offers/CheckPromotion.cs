using Quillo.Game.Popups.Promotions;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers;

/// <summary>Another game, if there is one to tell of.</summary>
public sealed class CheckPromotion : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<PromotionManager>.Instance.TryPopPromotion(callback: onCloseOver);
}
