using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.UI.Common;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>From one level to the next.</summary>
public static class LevelRoad
{
    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>Where the player goes on; the last level when there is nothing left to win.</summary>
    public static int Next => Client.WorldModel?.GetRecommendedNextLevel() is > 0 and var level ? level : Client.CurrentMaxLevel;

    /// <summary>
    /// The restaurant in which the player goes on: the newest, and once nothing is left to win there, an earlier one that
    /// still has something.
    /// </summary>
    public static int Restaurant
    {
        get
        {
            var newest = CookingDataUtils.GetNewestRestaurantId();
            if (Client.IsInFoodStreet || Client.WorldModel is not { } world || HasSomethingToWin(FindCell(newest)))
                return newest;
            return world.FindCell(world.GetRecommendedNextLevel()) is { } cell && HasSomethingToWin(cell)
                ? CommonUtils.GetMapIdByLevelId(cell.StaticData.LevelId)
                : newest;
        }
    }

    /// <summary>Something is left to win in this town.</summary>
    public static bool HasNext => HasSomethingToWin(FindCell(Restaurant));

    /// <summary>What stands on buttons that lead to the next level, as in "Play 4-2".</summary>
    public static string PlayText
    {
        get
        {
            return FindCell(Restaurant) is { LevelState: >= LevelState.Normal } next
                ? Texts.Get("&key.UI_play_level", next.StaticData.DisplayID)
                : Texts.Get("&key.UI_button_play");
        }
    }

    /// <summary>
    /// The level that follows in the same restaurant. A finished level that pays once more only comes when nothing is left
    /// to win anywhere.
    /// </summary>
    public static LevelModel? FindNextAfter(int levelId)
    {
        var here = FindCell(CommonUtils.GetMapIdByLevelId(levelId));
        return !HasSomethingToWin(here) && FindCell(Restaurant) is { } elsewhere ? elsewhere : here;
    }

    private static LevelModel? FindCell(int mapId) =>
        Client.WorldModel?.GetRestaurantModelById(mapId) is { } restaurant ? RestaurantUtils.FindLevel(restaurant) : null;

    private static bool HasSomethingToWin(LevelModel? cell) =>
        cell is { LevelState: LevelState.Normal or LevelState.Star1 or LevelState.Star2 or LevelState.KeyBox };
}
