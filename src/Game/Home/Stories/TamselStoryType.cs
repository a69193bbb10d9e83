namespace Quillo.Game.Home.Stories;

/// <summary>The occasions on which a story may go on.</summary>
public enum TamselStoryType
{
    /// <summary>With the id of a level.</summary>
    EnterCooking = 1,

    /// <summary>With the id of the last level.</summary>
    LeaveCookingToRoom = 2,

    /// <summary>With the first device that got better.</summary>
    UpgradeCook = 3,

    /// <summary>With the first food that got better.</summary>
    UpgradeFood = 4,

    /// <summary>On the street, with the id of a finished room.</summary>
    CompleteEnterMap = 5,
}
