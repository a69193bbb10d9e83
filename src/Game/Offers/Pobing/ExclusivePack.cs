using Quillo.Game.Analytics;

namespace Quillo.Game.Offers.Pobing;

/// <summary>Comes by itself when the player has played for a while.</summary>
public sealed class ExclusivePack() : PobingBase(place: 1, MonetizationIAPEventPlacement.PLACEMENT_POBING_EXCLUSIVE)
{
    public override bool IsPurchased
    {
        get => Pobing.ExclusiveIsPurchased;
        set => Pobing.ExclusiveIsPurchased = value;
    }

    protected override long EndTime
    {
        get => Pobing.ExclusiveEndTime;
        set => Pobing.ExclusiveEndTime = value;
    }
}
