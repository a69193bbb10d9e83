using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Events;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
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

    public static int FindLevelNewest(Action? onCloseOver = null) => FindLevelNewest(static _ => true, onCloseOver);

    /// <summary>Opens the furthest level that can be played and still has a star or a reward to win.</summary>
    /// <returns>Its id, or -1 when there is none.</returns>
    public static int FindLevelNewest(Func<LevelModel, bool> isLevelModelOK, Action? onCloseOver = null)
    {
        var found = FindNewest(isLevelModelOK);
        OnLevelFound(Client.WorldController, found, onCloseOver);
        return found?.StaticData.LevelId ?? -1;
    }

    /// <summary>The same level, without opening it.</summary>
    public static LevelModel? FindNewest(Func<LevelModel, bool> isLevelModelOK) => Levels.LastOrDefault(level =>
        level.LevelState is LevelState.Normal or LevelState.Star1 or LevelState.Star2 or LevelState.Reunlock
        && CommonUtils.IsLevelUnlocked(level.StaticData.LevelId)
        && isLevelModelOK(level));

    /// <summary>
    /// The cell at which a restaurant invites the player to go on, or null. A box that the player has the keys for comes
    /// before stars that bring none, also when it opens the next restaurant or town.
    /// </summary>
    public static LevelModel? FindLevel(RestaurantModel restaurantModel)
    {
        var cells = Levels.Where(level => MapOf(level) == restaurantModel.StaticData.MapId).ToList();
        var behind = Client.WorldModel?.FindBehind(restaurantModel);
        return cells.Find(cell => cell.LevelState == LevelState.Normal)
            ?? cells.Find(cell => HasKeyAhead(cell, onlyNext: true))
            ?? cells.Find(cell => HasKeyAhead(cell, onlyNext: false))
            ?? cells.Find(static cell => cell.CanOpen)
            ?? (behind is { CanOpen: true } ? behind : null)
            ?? cells.Find(cell => cell.LevelState == LevelState.Star1)
            ?? cells.Find(cell => cell.LevelState == LevelState.Star2)
            ?? cells.FindLast(cell => cell.LevelState == LevelState.Reunlock);
    }

    /// <summary>Shows the first cell from which no key was taken.</summary>
    public static void FindKey() =>
        Client.WorldController?.FindRestaurant(CommonUtils.GetMapIdByLevelId(Client.WorldModel?.GetFistKeyInCurrWorld() ?? -1))?.OnScroll2FirstKeyLevel();

    /// <summary>Finds a finished level that pays once more: in the restaurant of a cell, or else in one before it.</summary>
    public static void FindExtraLevel(LevelModel model)
    {
        var extra = Levels.LastOrDefault(level => MapOf(level) == MapOf(model) && IsOpenOnceMore(level))
            ?? Levels.LastOrDefault(level => MapOf(level) <= MapOf(model) && IsOpenOnceMore(level));
        if (extra is not null)
        {
            OnLevelFound(Client.WorldController, extra);
            return;
        }

        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = "&key.UI_game_level_tips_1",
            OKButtonText = "&key.UI_gallery_go_level",
            OKCallback = static () => FindLevelNewest(),
        });
    }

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
    public static void TryUnlockRestaurant(int currentMapId)
    {
        foreach (var cell in Levels)
        {
            if (cell.CanOpen)
                Unlock(cell, currentMapId);
        }
    }

    /// <summary>The stars won in a restaurant.</summary>
    public static int FindFinishedLevelCount(string mapId) => Levels.Where(level => level.StaticData.MapId == mapId).Sum(StarsOf);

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

    private static void Unlock(LevelModel cell, int currentMapId)
    {
        var levelId = cell.StaticData.LevelId;
        var mapId = MapOf(cell);
        if (mapId == currentMapId)
        {
            Client.UnlockRoundByLevelId(levelId, cell.KeysCost, checkNewRestaurant: true);
            Manager<EventDispatcher>.Instance.DispatchEvent(new UnlockNewRoundEvent(levelId));
            return;
        }

        if (mapId > CookingDataUtils.GetMaxOpenMapId())
            return;
        if (mapId == 2)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_UNLOCK_MAP_TAP_BOX);
        var opened = Client.UnlockRoundByLevelId(levelId, cell.KeysCost, checkNewRestaurant: true);
        Manager<EventDispatcher>.Instance.DispatchEvent(new UnlockNewRestaurantEvent(opened));
        CookingDataUtils.ShowUnlockRestaurant(opened);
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
