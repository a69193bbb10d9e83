using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.World;

/// <summary>
/// The one answer to "what next?": which level the player is offered, what it is called and whether it pays stars, and the way
/// there. Whatever names the next level or leads to it asks here.
/// </summary>
public static class LevelRoad
{
    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>
    /// What is left to win in the newest restaurant of the newest town, or else in one before it. Once everything is won, the
    /// finished levels that pay once more take turns. The Food Street's restaurant stands for itself. Null when nothing is left.
    /// </summary>
    public static NextLevel? Next => Find(static _ => true);

    /// <summary>The restaurant in which the player goes on.</summary>
    public static int Restaurant => Next?.Place.StaticData.MapId ?? CookingDataUtils.GetNewestRestaurantId();

    /// <summary>Something is left to win, be it in another town.</summary>
    public static bool HasNext => Next is { IsLeftToWin: true };

    /// <summary>The next level brings stars for the rooms. Those of the Food Street and those that pay once more bring none.</summary>
    public static bool PaysStars => !Client.IsInFoodStreet && HasNext;

    /// <summary>What stands on buttons that lead to the next level, as in "Play 4-2" or, from another town, "Port Parsley 4-2".</summary>
    public static string PlayText
    {
        get
        {
            if (Next is not { } next)
                return Texts.Get("&key.UI_button_play");
            var isBox = next.Cell.LevelState < LevelState.Normal;
            if (!next.IsHere)
                return isBox ? TownName(next.Town) : NameOf(next.LevelId);
            return isBox ? Texts.Get("&key.UI_button_play") : Texts.Get("&key.UI_play_level", next.Cell.StaticData.DisplayID);
        }
    }

    /// <summary>The same among the levels that suit a wish, such as an event's.</summary>
    public static NextLevel? Find(Func<LevelModel, bool> suits)
    {
        var offered = OpenRestaurants()
            .Select(place => RestaurantUtils.FindLevel(place, suits) is { } cell ? new NextLevel(cell, place) : null)
            .OfType<NextLevel>()
            .ToList();
        return offered.Find(static next => next.IsLeftToWin) ?? offered.MinBy(static next => CommonUtils.GetReunlockTurn(next.LevelId));
    }

    /// <summary>
    /// The level that follows in the same restaurant, or the next one of all when nothing is left to win there.
    /// </summary>
    public static NextLevel? FindNextAfter(int levelId)
    {
        var mapId = CommonUtils.GetMapIdByLevelId(levelId);
        return OpenRestaurants().FirstOrDefault(place => place.StaticData.MapId == mapId) is { } place
            && RestaurantUtils.FindLevel(place) is { } cell
            && new NextLevel(cell, place) is { IsLeftToWin: true } here
            ? here
            : Next;
    }

    /// <summary>What players call a level. Each town counts its levels anew, so one in another town needs its name.</summary>
    public static string NameOf(int levelId)
    {
        var town = CommonUtils.GetWorldIdByMapId(CommonUtils.GetMapIdByLevelId(levelId));
        var name = CommonUtils.GetDisplayIDByLevelId(levelId);
        return town == Client.CurrWorldId ? name : $"{TownName(town)} {name}";
    }

    /// <summary>Opens the window of the restaurant in which the player goes on, wherever that is.</summary>
    public static void Play()
    {
        if (Client.IsInFoodStreet && !Manager<FSModel>.Instance.IsFSOpenNow)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FS_ENDED_CLICKED_PLAY, $"{GlobalSystem<LevelManager>.Instance.CurrentInRoomId}");
        if (Next is { } next)
            Open(next);
        else
            CookingDataUtils.OpenCookingStart(CookingDataUtils.GetNewestRestaurantId());
    }

    /// <summary>Opens the window of a restaurant at a level. To another town, the player travels first.</summary>
    /// <param name="next">The level.</param>
    /// <param name="closed">Runs when the player has closed the window, unless they have left for another town.</param>
    public static void Open(NextLevel next, Action? closed = null)
    {
        var levelId = next.LevelId;
        if (next.IsHere)
            Client.WorldController?.FindRestaurant(next.Place.StaticData.MapId)?.OpenLevelProperty(OpenLevelUIEvent.Tab.Level, next.Cell, closed);
        else
            Journey.DoIn(next.Town, "next", () => CookingDataUtils.OpenCookingStart(OpenLevelUIEvent.Tab.Level, levelId));
    }

    private static string TownName(int town) => Texts.Get($"&key.World_{town}_name");

    /// <summary>The newest one first, without those that are not finished; in the Food Street, only the player's.</summary>
    private static IEnumerable<RestaurantModel> OpenRestaurants() => Client.WorldModels.Values
        .SelectMany(static town => town.Restaurants)
        .Where(static place => place.StaticData.IsFs
            || (place.RestauState != RestaurantState.Locked && place.StaticData.MapId <= CookingDataUtils.GetMaxOpenMapId()))
        .OrderByDescending(static place => place.StaticData.MapId);
}
