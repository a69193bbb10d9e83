namespace Quillo.Game.Analytics;

/// <summary>What a player can hold, as analytics counts it.</summary>
public enum Item
{
    Diamond = 0,
    Coin = 1,
    Boost = 2,
    Energy = 3,
    EnergyInfinite = 4,
    Key = 5,
    Card = 6,
    Fragment = 7,
    Star = 14,
    Fsenergy = 15,
    Fsenergyinfinite = 16,
    Fsstar = 17,
    Fscrepe = 18,
    CfPoint1 = 19,
    CfPoint2 = 20,
    CfPoint3 = 21,

    // The schema has no numbers for these, so they stay clear of its own.
    EventComboSpoon = 1000,
    EventPiggyBankDiamond = 1001,
    Fsbento = 1002,
    EventMaple = 1003,
}
