using Quillo.Game.Data;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>What a boost is worth to the game when it reckons how rich a player is.</summary>
public sealed class LevelRushBoostValueConfig
{
    [Boost] public int BoostId { get; set; }

    /// <summary>In gems.</summary>
    public int Value { get; set; }
}
