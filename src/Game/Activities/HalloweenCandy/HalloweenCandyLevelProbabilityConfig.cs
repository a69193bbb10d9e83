using Quillo.Game.Level.Activities;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>How many guests bring candies in a range of levels, and how many.</summary>
public sealed class HalloweenCandyLevelProbabilityConfig
{
    public int Id { get; set; }

    /// <summary>The first and the last level, such as "1011,1099"; -1 for no end.</summary>
    public string LevelRange { get; set; } = "";

    public float Probability { get; set; }

    public float TimeCoefficient { get; set; }

    /// <summary>The least and the most that a guest brings.</summary>
    public string SugarExpectation { get; set; } = "";

    public bool Holds(int levelId) =>
        CommonUtils.StringToIntList(LevelRange) is [var first, var last, ..] && levelId >= first && (levelId <= last || last == -1);

    public ActivityLevelProbabilityConfig ToRule() => new()
    {
        Probability = Probability,
        TimeCoefficient = TimeCoefficient,
        Expectation = CommonUtils.StringToIntList(SugarExpectation),
    };
}
