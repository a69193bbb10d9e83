namespace Quillo.Game.World.Restaurants;

/// <summary>Whether the key of a level cell is still to be had.</summary>
public enum KeyState
{
    Hide = 0,
    Normal = 1,
    Get = 2,
}
