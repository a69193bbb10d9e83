namespace Quillo.Game.World.Restaurants;

/// <summary>How a level cell looks to the player.</summary>
public enum LevelState
{
    Hide = 0,

    /// <summary>Its round is open, but the player has not come this far.</summary>
    Locked = 1,

    /// <summary>The first cell of the next round: keys open it.</summary>
    KeyBox = 2,

    Normal = 3,
    Star1 = 4,
    Star2 = 5,
    Star3 = 6,

    /// <summary>All stars are won, and the third level pays once more.</summary>
    Reunlock = 7,
}
