namespace Quillo.Game.Data.Common.Bonus;

/// <summary>A level of the hourly bonus; ids run from 1 without gaps.</summary>
public sealed class HourlyBonusConfig
{
    public int Id { get; set; }

    /// <summary>Gems that reaching this level costs.</summary>
    public int CostDiamond { get; set; }

    /// <summary>Boosts granted per collection.</summary>
    public int ProduceCount { get; set; }

    /// <summary>Hours between collections.</summary>
    public int RefreshInterval { get; set; }

    /// <summary>Boosts the player may hold.</summary>
    public int SmallMagicFoodMaxCount { get; set; }
}
