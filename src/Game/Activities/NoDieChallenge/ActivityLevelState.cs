namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>Where a level of the trail lies for the player.</summary>
public enum ActivityLevelState
{
    /// <summary>Further on.</summary>
    Unlock = 0,

    /// <summary>The next one to play.</summary>
    Normal = 1,

    Passed = 2,
}
