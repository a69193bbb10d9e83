namespace Quillo.Game.Data;

/// <summary>A reward that any feature may grant.</summary>
public sealed class RewardsConfig
{
    public int Id { get; set; }
    public int BoostId { get; set; }
    public string Name { get; set; } = "";
    public string BigImage { get; set; } = "";
    public string SmallImage { get; set; } = "";

    /// <summary>A <see cref="RewardType"/>.</summary>
    public int Type { get; set; }
}
