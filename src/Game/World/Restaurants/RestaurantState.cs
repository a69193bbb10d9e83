namespace Quillo.Game.World.Restaurants;

public enum RestaurantState
{
    Locked = 0,
    Unlocked = 1,

    /// <summary>Something in the kitchen can be improved for the first time.</summary>
    HasNewUnlockItem = 2,

    /// <summary>The whole kitchen is as good as it gets.</summary>
    All3Star = 3,
}
