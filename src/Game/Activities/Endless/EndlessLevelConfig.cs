using Quillo.Game.Data;

namespace Quillo.Game.Activities.Endless;

/// <summary>The rules of the evening. What is left out comes from the waves that belong to the game.</summary>
public sealed class EndlessLevelConfig
{
    public int ActivityLevelId { get; set; }

    /// <summary>Whose music plays.</summary>
    [Restaurant] public string MapId { get; set; } = "";

    /// <summary>The level whose kitchen is used.</summary>
    [Level] public int UnlockStatusLevelId { get; set; }
    public int LevelFailType { get; set; }
    public int LevelPassType { get; set; }

    /// <summary>Above 0, guests never run out.</summary>
    public int Timeout { get; set; }
    public int ShuffleTimeline { get; set; }
    public int OverlappedDefaultPatience { get; set; }
    public IReadOnlyList<int> PromptLocation { get; set; } = [];
    public IReadOnlyList<int> PatientTime { get; set; } = [];
    public IReadOnlyList<float> CustomerGapTime { get; set; } = [];
}
