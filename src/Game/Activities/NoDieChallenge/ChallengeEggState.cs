namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>What the player can do with an egg.</summary>
public enum ChallengeEggState
{
    /// <summary>Nothing yet.</summary>
    Normal = 0,

    CanOpen = 1,

    Opened = 2,
}
