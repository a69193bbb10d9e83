using Quillo.Engine.Objects;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>Stands beside the home's window for one stay, and knows the ways into all restaurants of the world.</summary>
public sealed class UIDecorationMainControllerWorld : Behaviour
{
    public WorldModel WorldModel { get; private set; } = null!;

    /// <summary>First those of the main road, then those of the Food Street.</summary>
    public IReadOnlyList<UIDecorationMainControllerRestaurant> RestaurantControllers { get; private set; } = [];

    /// <summary>The player left the last level for the next one.</summary>
    public bool RecommendLevel { get; set; }

    /// <summary>The level just won had been opened once more.</summary>
    public bool IsCompletedReunlockLevel { get; set; }

    /// <summary>The player wants to improve the kitchen of the last level.</summary>
    public bool OpenFoodCookerWindow { get; set; }

    public void Init(WorldModel worldModel, EnterWorldParm parm)
    {
        WorldModel = worldModel;
        RecommendLevel = parm.RecommendLevel;
        IsCompletedReunlockLevel = parm.IsCompletedReunlockLevel;
        OpenFoodCookerWindow = parm.OpenFoodCookerWindow;
        RestaurantControllers =
            [.. worldModel.AllRestaurants.Select(restaurant => new UIDecorationMainControllerRestaurant(worldModel, restaurant))];
    }

    public UIDecorationMainControllerRestaurant? FindRestaurant(int mapId) =>
        RestaurantControllers.FirstOrDefault(restaurant => restaurant.MapId == mapId);
}
