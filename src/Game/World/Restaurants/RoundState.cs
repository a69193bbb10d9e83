namespace Quillo.Game.World.Restaurants;

public enum RoundState
{
    Locked = 0,

    /// <summary>The next one that keys can open.</summary>
    NextUnlock = 1,

    Unlock = 2,
}
