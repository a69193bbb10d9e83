using Quillo.Game.Level.Host;

namespace Quillo.Game.Level.Robot;

/// <summary>How one try of a level went.</summary>
/// <param name="LevelId">The level.</param>
/// <param name="Kind">What the goal counts.</param>
/// <param name="IsWon">Whether the goal was reached without a forbidden mistake.</param>
/// <param name="Score">What was reached, counted as the goal is.</param>
/// <param name="Goal">What was asked for.</param>
/// <param name="Mistake">The forbidden mistake that ended it.</param>
/// <param name="Seconds">Level time.</param>
/// <param name="Pace">How busy the player was.</param>
public sealed record TrialResult(int LevelId, GamePassTypeEnum Kind, bool IsWon, int Score, int Goal, GameFailedTypeEnum Mistake, float Seconds, LevelPace Pace)
{
    /// <summary>The score in parts of the goal.</summary>
    public float Share => (float)Score / Goal;
}
