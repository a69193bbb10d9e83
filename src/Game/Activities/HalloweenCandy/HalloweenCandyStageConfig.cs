using Quillo.Game.Data;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>A pumpkin that candies wake.</summary>
public sealed class HalloweenCandyStageConfig
{
    /// <summary>Its place in the row, from 1.</summary>
    public int Id { get; set; }

    /// <summary>Candies collected in all until it can wake. They are not used up.</summary>
    public int NeedCandy { get; set; }

    /// <summary>What it gives, such as "101,10#1,2".</summary>
    [Rewards] public string Reward { get; set; } = "";

    /// <summary>The light that it sends to the golden pumpkin.</summary>
    public int Water { get; set; }
}
