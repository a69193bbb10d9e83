using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Events;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.World.Restaurants;

/// <summary>Finds the level that suits a wish, and opens the level window there.</summary>
public static class RestaurantUtils
{
    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static IReadOnlyList<LevelModel> Levels => Client.WorldModel?.Levels ?? [];

    /// <summary>Shows a cell that was found; nothing happens without one.</summary>
    public static void OnLevelFound(UIDecorationMainControllerWorld? worldController, LevelModel? levelModel, Action? onCloseOver = null)
    {
        if (levelModel is null)
            return;
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        OpenList(worldController, levelModel, onCloseOver);
    }

    /// <summary>Opens the list in which a cell stands, at the cell.</summary>
    public static void OpenList(UIDecorationMainControllerWorld? worldController, LevelModel cell, Action? onCloseOver = null)
    {
        if (Client.WorldModel?.FindListOf(cell) is { } restaurant)
            worldController?.FindRestaurant(restaurant.StaticData.MapId)?.OpenLevelProperty(OpenLevelUIEvent.Tab.Level, cell, onCloseOver);
    }

    /// <summary>Closes all windows, and opens the level with which the player goes on.</summary>
    /// <param name="onCloseOver">Runs when the player has closed its window.</param>
    /// <returns>Its id, or -1 when there is none.</returns>
    public static int FindLevelNewest(Action? onCloseOver = null) => FindLevelNewest(static _ => true, onCloseOver);

    /// <summary>The same among the levels that suit a wish.</summary>
    /// <inheritdoc cref="FindLevelNewest(Action)"/>
    public static int FindLevelNewest(Func<LevelModel, bool> isLevelModelOK, Action? onCloseOver = null)
    {
        if (LevelRoad.Find(isLevelModelOK) is not { } next)
            return -1;
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        LevelRoad.Open(next, onCloseOver);
        return next.LevelId;
    }

    /// <summary>
    /// The cell at which a restaurant invites the player to go on, or null. A box that the player has the keys for comes
    /// before stars that bring none, also when it opens the next restaurant or town.
    /// </summary>
    public static LevelModel? FindLevel(RestaurantModel restaurantModel) => FindLevel(restaurantModel, static _ => true);

    /// <summary>The same among the cells that suit a wish.</summary>
    public static LevelModel? FindLevel(RestaurantModel restaurantModel, Func<LevelModel, bool> suits)
    {
        if (Client.GetWorldModel(restaurantModel.WorldId) is not { } town)
            return null;
        var cells = town.LevelsOf(restaurantModel.StaticData.MapId).Where(suits).ToList();
        var behind = town.FindBehind(restaurantModel);
        return cells.Find(cell => cell.LevelState == LevelState.Normal)
            ?? cells.Find(cell => HasKeyAhead(cell, onlyNext: true))
            ?? cells.Find(cell => HasKeyAhead(cell, onlyNext: false))
            ?? cells.Find(static cell => cell.CanOpen)
            ?? (behind is { CanOpen: true } && suits(behind) ? behind : null)
            ?? cells.Find(cell => cell.LevelState == LevelState.Star1)
            ?? cells.Find(cell => cell.LevelState == LevelState.Star2)
            ?? cells.Where(static cell => cell.LevelState == LevelState.Reunlock).MinBy(static cell => CommonUtils.GetReunlockTurn(cell.StaticData.LevelId));
    }

    /// <summary>Shows the first cell from which no key was taken.</summary>
    public static void FindKey() =>
        Client.WorldController?.FindRestaurant(CommonUtils.GetMapIdByLevelId(Client.WorldModel?.GetFistKeyInCurrWorld() ?? -1))?.OnScroll2FirstKeyLevel();

    /// <summary>A finished level that pays once more: in the restaurant of a cell, or else in one before it; or null.</summary>
    public static LevelModel? FindExtraLevel(LevelModel model) =>
        Levels.LastOrDefault(level => MapOf(level) == MapOf(model) && IsOpenOnceMore(level))
        ?? Levels.LastOrDefault(level => MapOf(level) <= MapOf(model) && IsOpenOnceMore(level));

    /// <summary>Shows a level that brings experience to a thing of the kitchen, or else its restaurant as it is.</summary>
    public static void FindLevelFromCookerLevelUpAtRestaurantUI(UpgradeDetailModel detailModel)
    {
        if (FindExperience(detailModel.TheItemModel) is { } found)
            OnLevelFound(Client.WorldController, found);
        else
            ShowLevelToWin(detailModel.TheItemModel.Mapid);
    }

    /// <summary>
    /// The first level that brings experience to a thing of the kitchen, or null. Only its own restaurant does: with what was
    /// not won yet since the thing came, and with levels that are open once more.
    /// </summary>
    public static LevelModel? FindExperience(UpgradeShopItemModel item)
    {
        var cells = Levels.Where(level => MapOf(level) == item.Mapid).ToList();
        return cells.Find(level => level.LevelState is LevelState.Normal or LevelState.Star1 or LevelState.Star2 && level.StaticData.LevelId >= item.UnlockLevelId)
            ?? cells.Find(static level => level.LevelState == LevelState.Reunlock);
    }

    /// <summary>Opens every round whose keys the player holds.</summary>
    /// <param name="currentMapId">The restaurant in which the player works. Another one opens with a ribbon.</param>
    /// <returns>Whether there is a ribbon to cut.</returns>
    public static bool TryUnlockRestaurant(int currentMapId)
    {
        var opened = -1;
        foreach (var cell in Levels)
        {
            if (cell.CanOpen && Unlock(cell, currentMapId) is > 0 and var restaurant)
                opened = restaurant;
        }

        return opened > 0 && CookingDataUtils.ShowUnlockRestaurant(opened);
    }

    /// <summary>The stars won in a restaurant of any town.</summary>
    public static int FindFinishedLevelCount(string mapId) =>
        Client.WorldModels.Values.SelectMany(static town => town.Levels).Where(level => level.StaticData.MapId == mapId).Sum(StarsOf);

    /// <summary>The furthest level without three stars, or one that was opened once more; without any the restaurant as it is.</summary>
    public static void ShowLevelToWin(int mapId)
    {
        var cells = Levels.Where(cell => MapOf(cell) == mapId).ToList();
        var found = cells.FindLast(static cell => cell.LevelState != LevelState.Star3 && CommonUtils.IsLevelUnlocked(cell.StaticData.LevelId))
            ?? cells.FindLast(static cell => CommonUtils.IsReunlockLevel(cell.StaticData.LevelId));
        if (found is not null)
        {
            OnLevelFound(Client.WorldController, found);
            return;
        }

        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        CookingDataUtils.OpenCookingStart(mapId);
    }

    /// <returns>The restaurant that opened with it, or -1.</returns>
    private static int Unlock(LevelModel cell, int currentMapId)
    {
        var levelId = cell.StaticData.LevelId;
        var mapId = MapOf(cell);
        if (mapId == currentMapId)
        {
            Client.UnlockRoundByLevelId(levelId, cell.KeysCost, checkNewRestaurant: true);
            Manager<EventDispatcher>.Instance.DispatchEvent(new UnlockNewRoundEvent(levelId));
            return -1;
        }

        if (mapId > CookingDataUtils.GetMaxOpenMapId())
            return -1;
        if (mapId == 2)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_UNLOCK_MAP_TAP_BOX);
        var opened = Client.UnlockRoundByLevelId(levelId, cell.KeysCost, checkNewRestaurant: true);
        Manager<EventDispatcher>.Instance.DispatchEvent(new UnlockNewRestaurantEvent(opened));
        return opened;
    }

    private static int MapOf(LevelModel level) => CommonUtils.GetMapIdByLevelId(level.StaticData.LevelId);

    private static bool IsOpenOnceMore(LevelModel cell) => cell.SubLevels.Any(level => CommonUtils.IsReunlockLevel(level.LevelId));

    private static bool HasKeyAhead(LevelModel cell, bool onlyNext)
    {
        var won = StarsOf(cell);
        return cell.KeyState == KeyState.Normal
            && cell.LevelState is LevelState.Normal or LevelState.Star1 or LevelState.Star2
            && cell.SubLevels.Skip(won).Take(onlyNext ? 1 : cell.SubLevels.Count).Any(level => level.UnlockFragment > 0);
    }

    private static int StarsOf(LevelModel cell) => cell.LevelState switch
    {
        LevelState.Star1 => 1,
        LevelState.Star2 => 2,
        LevelState.Star3 or LevelState.Reunlock => 3,
        _ => 0,
    };
}
