namespace Quillo.Game.Wallets;

/// <summary>What costs and rewards count in. Any other id is that of a boost.</summary>
public enum ResourceId
{
    Coin = 1001,
    Diamond = 1002,
    Strength = 1003,
    Star = 1004,
    RemoveAd = 1005,
    FsStrength = 1006,
    FsStar = 1007,
    FsCrepe = 1008,
    FsBento = 1009,
    NotDefined = 1010,
}
