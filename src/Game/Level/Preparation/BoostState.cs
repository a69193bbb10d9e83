namespace Quillo.Game.Level.Preparation;

/// <summary>Whether the player can take a boost along.</summary>
public enum BoostState
{
    Locked = 0,
    Enough = 1,

    /// <summary>It is unlocked, but none is left.</summary>
    NeedBuy = 2,

    /// <summary>An event gives it to this level.</summary>
    Unlimited = 3,

    /// <summary>It would change nothing in this level.</summary>
    Useless = 4,
}
