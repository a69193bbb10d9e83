namespace Quillo.Game.Data.Common.Progress;

/// <summary>A run of levels that the player opens with keys.</summary>
public sealed class RoundConfig
{
    public int Id { get; set; }

    /// <summary>First and last level id, as in "[1011,1053]".</summary>
    public string LevelRegion { get; set; } = "";

    /// <summary>Keys the round yields and the next one costs.</summary>
    public int UnlockFragmentCount { get; set; }

    public int MapId { get; set; }
    public int WorldId { get; set; }

    /// <summary>A round of the Food Street.</summary>
    public bool IsFs { get; set; }
}
