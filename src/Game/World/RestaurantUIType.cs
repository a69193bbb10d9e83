namespace Quillo.Game.World;

/// <summary>The lists of a restaurant's level window.</summary>
public enum RestaurantUIType
{
    Levels = 0,
    Foods = 1,
    Cookers = 2,
}
