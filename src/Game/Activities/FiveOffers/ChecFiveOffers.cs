using Quillo.Game.Popups;

namespace Quillo.Game.Activities.FiveOffers;

/// <summary>The kettle express has come.</summary>
public sealed class ChecFiveOffers : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<FiveOffersActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}
