namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>When a desk area is in play. An area without a row always is.</summary>
public sealed class UnlockRegionConfig
{
    /// <summary>The area.</summary>
    public int Id { get; set; }

    /// <summary>Lowest upgrade level of the area.</summary>
    public int Level { get; set; }

    /// <summary>The player's highest level must have reached this one.</summary>
    public int LevelId { get; set; }

    /// <summary>First and last level in which the area is in play; empty for no limit.</summary>
    public IReadOnlyList<int> LevelRange { get; set; } = [];
}
