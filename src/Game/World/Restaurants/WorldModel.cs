using System.Globalization;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.World.Restaurants;

/// <summary>
/// A world as the player finds it: its restaurants, their rounds and level cells, with the stars and keys won. The Food
/// Street's restaurants are roads of their own; in their home, the lists show only the one that is open.
/// </summary>
public sealed class WorldModel
{
    private readonly Road _main;
    private readonly Road _foodStreet;
    private readonly LevelModel _gate;

    public WorldModel(WorldConfig config)
    {
        StaticData = config;
        _main = new Road(config, isFoodStreet: false);
        _foodStreet = new Road(config, isFoodStreet: true);
        _gate = new LevelModel(config.WorldId + 1, CommonUtils.GetFirstLevelIdInWorld(config.WorldId + 1));
    }

    public WorldConfig StaticData { get; }

    public IReadOnlyList<LevelModel> Levels =>
        OpenFoodStreet is { } map ? [.. _foodStreet.Levels.Where(level => level.StaticData.MapId == $"{map}")] : _main.Levels;

    public IReadOnlyList<RestaurantModel> Restaurants =>
        OpenFoodStreet is { } map ? [.. _foodStreet.Restaurants.Where(place => place.StaticData.MapId == map)] : _main.Restaurants;

    public IReadOnlyList<RoundModel> Rounds =>
        OpenFoodStreet is { } map ? [.. _foodStreet.Rounds.Where(round => round.StaticData.MapId == map)] : _main.Rounds;

    /// <summary>Every restaurant, wherever the player is: first those of the main road.</summary>
    public IEnumerable<RestaurantModel> AllRestaurants => _main.Restaurants.Concat(_foodStreet.Restaurants);

    /// <summary>The keys in all main restaurants.</summary>
    public int KeysProduced => _main.Restaurants.Sum(restaurant => restaurant.KeysProduced);

    private static int? OpenFoodStreet =>
        Manager<FSModel>.Instance.IsInFSHome ? LevelManager.GetUniqueOpenFsCookingMapId() : null;

    /// <summary>Brings all cells up to date with the save.</summary>
    public void UpdateFromStorage()
    {
        foreach (var round in _main.Rounds.Concat(_foodStreet.Rounds))
            round.UpdateFromStorage();
    }

    public void RefreshStaticDataByDynamicLevel()
    {
        foreach (var round in _main.Rounds.Concat(_foodStreet.Rounds))
            round.RefreshStaticDataByDynamicLevel();
    }

    public RestaurantModel? GetRestaurantModelById(int id) => Restaurants.FirstOrDefault(restaurant => restaurant.StaticData.MapId == id);

    public RoundModel? GetRoundModelByLevelIdx(int idx) => Rounds.LastOrDefault(round => round.Levels.Any(level => level.Idx == idx));

    /// <summary>The cell that stands at a level, or the gate behind which the level lies.</summary>
    public LevelModel? GetLevelModel(int levelid) =>
        Levels.FirstOrDefault(level => level.StaticData.LevelId == levelid)
        ?? (levelid == _gate.StaticData.LevelId && IsTownClosed(_gate.NextWorldId) ? _gate : null);

    /// <summary>The cell to which a level belongs, wherever it stands now and wherever the player is.</summary>
    public LevelModel? FindCell(int levelId) => _main.Levels.Concat(_foodStreet.Levels).FirstOrDefault(cell => cell.IsTargetLevelModel(levelId));

    /// <summary>
    /// What comes after a restaurant: the first cell of the next one, or the gate to a town that is still closed. Those of
    /// the Food Street lead nowhere.
    /// </summary>
    public LevelModel? FindBehind(RestaurantModel restaurant)
    {
        if (restaurant.StaticData.IsFs)
            return null;
        if (restaurant.NextRestaurant is { } next)
            return next.Rounds is [{ Levels: [var first, ..] }, ..] ? first : null;
        return IsTownClosed(_gate.NextWorldId) ? _gate : null;
    }

    /// <summary>The name of what a box opens: the next restaurant or town; empty for more levels of the same restaurant.</summary>
    public string NameBehind(LevelModel box)
    {
        if (box.NextWorldId > 0)
            return Manager<WorldConfigManager>.Instance.GetWorldConfig(box.NextWorldId)?.WorldName ?? "";
        var restaurant = GetRestaurantModelById(CommonUtils.GetMapIdByLevelId(box.StaticData.LevelId));
        return restaurant is not null && FindListOf(box) != restaurant ? restaurant.StaticData.MapName : "";
    }

    /// <summary>The restaurant in whose list a cell stands: what keys will open stands behind the levels that hide them.</summary>
    public RestaurantModel? FindListOf(LevelModel cell) =>
        Restaurants.FirstOrDefault(restaurant => cell.LevelState == LevelState.KeyBox && FindBehind(restaurant) == cell)
        ?? GetRestaurantModelById(CommonUtils.GetMapIdByLevelId(cell.StaticData.LevelId));

    /// <summary>The cells of a restaurant.</summary>
    public IEnumerable<LevelModel> LevelsOf(int mapId)
    {
        var id = mapId.ToString(CultureInfo.InvariantCulture);
        return Levels.Where(level => level.StaticData.MapId == id);
    }

    /// <summary>The first open cell from which no key was taken, or -1.</summary>
    public int GetFistKeyInCurrWorld() => Rounds
        .Where(static round => round.ThisRoundState == RoundState.Unlock)
        .SelectMany(static round => round.Levels)
        .FirstOrDefault(static level => level.KeyState == KeyState.Normal)?.StaticData.LevelId ?? -1;

    /// <summary>A third star was won: another level may pay once more for it. Comes before the cells follow the save.</summary>
    public void GenerateReunlockLevel(int levelid) => ReunlockDraw.Make(this, levelid);

    public void SaveReunlockLevel(int levelid, bool isPlink)
    {
        var ids = Manager<StorageManager>.Instance.GetStorage<StorageCook>().ReunlockLevelIds;
        var id = levelid.ToString(CultureInfo.InvariantCulture);
        if (!isPlink)
            ids.Remove(id);
        else if (!ids.Contains(id))
            ids.Add(id);
    }

    private static bool IsTownClosed(int worldId) =>
        Manager<WorldConfigManager>.Instance.GetWorldConfig(worldId) is { MapConfigs: [var first, ..] }
        && !Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUnlockOrder.Contains(first.MapId);

}
