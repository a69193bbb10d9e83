namespace Quillo.Game.Level.Activities;

/// <summary>How many guests of a level bring something for an event, and how much.</summary>
public sealed class ActivityLevelProbabilityConfig
{
    /// <summary>In a timed level, the seconds for which one guest is reckoned.</summary>
    public float TimeCoefficient { get; set; }

    /// <summary>The part of the guests who bring something, on average.</summary>
    public float Probability { get; set; }

    /// <summary>The least and the most that a served guest gives.</summary>
    public IReadOnlyList<int> Expectation { get; set; } = [];
}
