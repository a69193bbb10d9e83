using Quillo.Game.Analytics;

namespace Quillo.Game.Offers.Pobing;

/// <summary>Has a button at home, and is offered at the door of the store.</summary>
public sealed class LimitBuyPack() : PobingBase(place: 0, MonetizationIAPEventPlacement.PLACEMENT_POBING_LIMIT_BUY)
{
    public override bool IsPurchased
    {
        get => Pobing.LimitBuyIsPurchased;
        set => Pobing.LimitBuyIsPurchased = value;
    }

    protected override long EndTime
    {
        get => Pobing.LimitBuyEndTime;
        set => Pobing.LimitBuyEndTime = value;
    }
}
