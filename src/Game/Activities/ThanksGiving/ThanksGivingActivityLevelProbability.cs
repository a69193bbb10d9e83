using Quillo.Game.Level.Activities;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>How many guests bring leaves in a range of levels, and how many.</summary>
public sealed class ThanksGivingActivityLevelProbability
{
    public int Id { get; set; }

    /// <summary>The first and the last level; -1 for no end.</summary>
    public IReadOnlyList<int> LevelRange { get; set; } = [];

    public float Probability { get; set; }

    /// <summary>The least and the most that a guest brings.</summary>
    public IReadOnlyList<int> LeafExpectation { get; set; } = [];

    public float TimeCoefficient { get; set; }

    public bool Holds(int levelId) => LevelRange is [var first, var last, ..] && levelId >= first && (levelId <= last || last == -1);

    public ActivityLevelProbabilityConfig ToRule() => new()
    {
        Probability = Probability,
        TimeCoefficient = TimeCoefficient,
        Expectation = LeafExpectation,
    };
}
