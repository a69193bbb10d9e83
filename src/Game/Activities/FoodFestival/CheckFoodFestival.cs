/*
 * Passes the home pop-up turn and its callback to the food festival model, and returns that
 * model's answer.
 */
using Quillo.Game.Offers;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.FoodFestival;

/// <summary>The food festival has begun.</summary>
public sealed class CheckFoodFestival : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<FoodFestivalActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
