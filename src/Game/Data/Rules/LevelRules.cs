using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Data.Rules;

/// <summary>Rules that several tables share.</summary>
internal static class LevelRules
{
    /// <summary>
    /// A feature opens with its level, so when the level before is passed. These levels have none before them: the
    /// feature would open only after the level itself.
    /// </summary>
    public static bool OpensTooLate(int levelId) => levelId == LevelIds.First || levelId % 1000 is 12 or 13;

    public static string TooLate(int levelId) =>
        $"level {levelId} opens nothing before it is passed: take another";

    public static bool Rise(IReadOnlyList<float> values) =>
        values.Zip(values.Skip(1)).All(pair => pair.First < pair.Second);
}
