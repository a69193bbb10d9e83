namespace Quillo.Game.Data.Common.Bonus;

/// <summary>What a reward is, which decides its wallet, its icon and where it flies to.</summary>
public enum RewardType
{
    Gem = 1,
    Coin = 2,
    Energy = 3,

    /// <summary>Counted in seconds.</summary>
    InfinityEnergy = 4,

    Boost = 5,
    FsEnergy = 6,

    /// <summary>Counted in seconds.</summary>
    FsInfinityEnergy = 7,

    Star = 8,
    FsStar = 9,
    FsCrepe = 10,
    FsBento = 11,
}
