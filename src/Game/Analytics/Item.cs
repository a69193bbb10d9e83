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
    Fsbento = 19,

    // The schema has no number for it, so it stays clear of its own.
    EventComboSpoon = 1000,
}
