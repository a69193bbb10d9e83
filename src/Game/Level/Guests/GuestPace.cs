using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Level.Guests;

/// <summary>How a level quickens: each stage begins with a crowd, and its guests may come sooner and wait less.</summary>
public static class GuestPace
{
    /// <summary>So many guests come at once at the beginning of a stage.</summary>
    private const int Crowd = 4;

    /// <summary>The patience of a guest in seconds.</summary>
    /// <param name="level">The rules of the level.</param>
    /// <param name="index">Counts the guests of the level from 0.</param>
    public static int GetPatience(CopyConfig level, int index)
    {
        if (index < 0 || level.PatientTime.Count == 0)
            return level.OverlappedDefaultPatience;
        var stage = 0;
        while (stage < level.PromptLocation.Count && level.PromptLocation[stage] <= index)
            stage++;
        return level.PatientTime[Math.Min(stage, level.PatientTime.Count - 1)];
    }

    /// <summary>A factor on the time between a guest and the one before; 0 in a crowd.</summary>
    /// <inheritdoc cref="GetPatience"/>
    public static float GetGapRatio(CopyConfig level, int index)
    {
        if (index < 0 || level.CustomerGapTime.Count == 0)
            return 1;
        var ratio = level.CustomerGapTime[0];
        for (var stage = 0; stage < level.PromptLocation.Count && index >= level.PromptLocation[stage]; stage++)
        {
            ratio = index - level.PromptLocation[stage] < Crowd
                ? 0
                : level.CustomerGapTime[Math.Min(stage + 1, level.CustomerGapTime.Count - 1)];
        }

        return ratio;
    }
}
