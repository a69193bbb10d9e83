using Quillo.Game.Data;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>The way from the home into a restaurant's levels.</summary>
public sealed class UIDecorationMainControllerRestaurant(WorldModel worldModel, RestaurantModel restaurantModel)
{
    public int MapId => restaurantModel.StaticData.MapId;

    /// <summary>Opens the level window at the cell that comes next.</summary>
    /// <param name="wayBack">Leads back to where the player has chosen the restaurant, when they close the window.</param>
    public bool OpenLevelProperty(Action? wayBack = null) =>
        OpenLevelProperty(OpenLevelUIEvent.Tab.Level, RestaurantUtils.FindLevel(restaurantModel), wayBack: wayBack);

    /// <summary>Opens it on a tab, at the cell that holds a level.</summary>
    public bool OpenLevelProperty(OpenLevelUIEvent.Tab tab, int levelId) => OpenLevelProperty(tab, worldModel.GetLevelModel(levelId));

    /// <summary>False when the restaurant's files are missing: then the player is offered the download.</summary>
    public bool OpenLevelProperty(OpenLevelUIEvent.Tab tab, LevelModel? levelModel, Action? onCloseOver = null, Action? wayBack = null)
    {
        if (restaurantModel.RestauResState == DownloadContentState.NeedDownload)
        {
            QuilloRestaurantDownloadController.ShowLackRes(MapId, () => OpenLevelProperty(tab, levelModel, onCloseOver, wayBack));
            return false;
        }

        // Whoever opens it cuts the ribbon first, and comes back for the levels.
        if (restaurantModel.RestauState == RestaurantState.Locked && RestaurantUtils.TryUnlockRestaurant(CookingDataUtils.GetCurrentMapId()))
            return true;

        levelModel ??= RestaurantUtils.FindLevel(restaurantModel);
        ILevelWindow.Open(
            new EnterRestaurantParm
            {
                WorldModel = worldModel,
                RestaurantModel = restaurantModel,
                TargetLevelModel = levelModel,
                Tab = tab,
                WayBack = wayBack,
            },
            onCloseOver);
        return true;
    }

    /// <summary>Shows the first cell from which no key was taken, when it is in this restaurant.</summary>
    public bool OnScroll2FirstKeyLevel()
    {
        var first = worldModel.GetFistKeyInCurrWorld();
        if (worldModel.LevelsOf(MapId).FirstOrDefault(level => level.StaticData.LevelId == first) is not { } target)
            return false;
        if (ILevelWindow.Opened is { } window && window.MapId == MapId)
            window.FocusOnLevel(target);
        else
            OpenLevelProperty(OpenLevelUIEvent.Tab.Level, target);
        return true;
    }
}
