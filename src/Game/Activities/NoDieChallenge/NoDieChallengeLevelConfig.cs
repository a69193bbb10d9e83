namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>A level of the trail. It is played in the kitchen of a usual one, by rules of its own.</summary>
public sealed class NoDieChallengeLevelConfig
{
    /// <summary>Its number on the trail, from 1.</summary>
    public int ActivityLevelId { get; set; }

    /// <summary>The usual level.</summary>
    public int UnlockStatusLevelId { get; set; }

    public int OverlappedDefaultPatience { get; set; }

    /// <summary>The mistake that ends it.</summary>
    public int LevelFailType { get; set; }

    public int LevelPassType { get; set; }
    public int LevelPassValue { get; set; }

    /// <summary>Seconds; 0 when only the guests end it.</summary>
    public int Timeout { get; set; }
}
