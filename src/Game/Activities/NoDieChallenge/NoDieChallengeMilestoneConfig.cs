using Quillo.Game.Data;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>An egg at the end of a stretch.</summary>
public sealed class NoDieChallengeMilestoneConfig
{
    /// <summary>The stretch, from 1.</summary>
    public int Id { get; set; }

    /// <summary>What is in it: "id,count#id,count".</summary>
    [Rewards] public string MilestoneReward { get; set; } = "";

    /// <summary>How it is painted.</summary>
    public int RewardBox { get; set; }
}
