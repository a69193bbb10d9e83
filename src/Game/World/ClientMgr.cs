using System.Globalization;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World.Places;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Upgrades;
using Quillo.Protocol;

namespace Quillo.Game.World;

/// <summary>
/// The player's place in the world of restaurants: how far they have come, on the main road and on that of each Food
/// Street restaurant, and the steps that bring them further.
/// </summary>
public sealed class ClientMgr : IPlayerProgress
{
    private const int LevelsInCell = 3;

    private readonly Dictionary<int, int> _fsCurrentLevels = [];
    private Dictionary<int, WorldModel> _worldModels = [];
    private bool _isLastLevelSuccess;
    private bool _isDoubleCoin;
    private bool _isFinishLevelJustNow;
    private bool _isBackFromUpgrade;

    /// <summary>The world that the home shows.</summary>
    public int CurrWorldId { get; private set; } = 1;

    /// <summary>The world to which the player is on the way.</summary>
    public int NextWorldId { get; private set; } = 1;

    /// <summary>The highest world that is open.</summary>
    public int WorldIdMax
    {
        get => Math.Max(1, Save.MaxWorld);
        set => Save.MaxWorld = value;
    }

    /// <summary>The first level of the cell that the player works on, in the place where they are.</summary>
    public int CurrLevelId
    {
        get => IsInFoodStreet ? GetFSCurrentLevelIdByMapId(FoodStreetMap) : MainCurrentLevelId;
        set
        {
            if (IsInFoodStreet)
                SetFSCurrentLevelIdByMapId(FoodStreetMap, value);
            else
                MainCurrentLevelId = value;
        }
    }

    public int MainCurrentLevelId { get; set; } = 1;

    /// <summary>The highest level won in the place where the player is.</summary>
    public int CurrentMaxLevel
    {
        get => IsInFoodStreet ? GetFSMaxLevelByMapId(FoodStreetMap) : MainMaxLevel;
        set
        {
            if (IsInFoodStreet)
                SetFSMaxLevelByMapId(FoodStreetMap, value);
            else
                MainMaxLevel = value;
        }
    }

    public int MainMaxLevel
    {
        get => Save.MaxLevel;
        set => Save.MaxLevel = value;
    }

    /// <summary>The highest round that is open in the place where the player is.</summary>
    public int CurrentMaxRoundId
    {
        get => IsInFoodStreet ? GetFSMaxRoundIdByMapId(FoodStreetMap) : MainMaxRoundId;
        set
        {
            if (IsInFoodStreet)
                SetFSMaxRoundIdByMapId(FoodStreetMap, value);
            else
                MainMaxRoundId = value;
        }
    }

    public int MainMaxRoundId
    {
        get => Save.MaxUnlockRoundId;
        set => Save.MaxUnlockRoundId = value;
    }

    /// <summary>The level that was played last in the place where the player is; 0 before the first.</summary>
    public int CurrentLastFightLevelId
    {
        get => IsInFoodStreet ? GetFSLastFightLevelIdByMapId(FoodStreetMap) : MainLastFightLevelId;
        set
        {
            if (IsInFoodStreet)
                SetFSLastFightLevelIdByMapId(FoodStreetMap, value);
            else
                MainLastFightLevelId = value;
        }
    }

    public int MainLastFightLevelId
    {
        get => Save.LastLevel;
        set => Save.LastLevel = value;
    }

    /// <summary>The level just left was won. Reading it clears it, and so with the three below.</summary>
    public bool IsLastLevelSuccess
    {
        get => Take(ref _isLastLevelSuccess);
        set
        {
            _isLastLevelSuccess = LastLevelSuccess = value;
            IsAfterDefeat = !value;
        }
    }

    /// <summary>The last level of this run of the game was lost or left.</summary>
    public bool IsAfterDefeat { get; private set; }

    /// <summary>The same, for those who leave it to others.</summary>
    public bool LastLevelSuccess { get; set; }

    /// <summary>The coins of the last level were doubled by a video.</summary>
    public bool IsDoubleCoin
    {
        get => Take(ref _isDoubleCoin);
        set => _isDoubleCoin = value;
    }

    public bool IsFinishLevelJustNow
    {
        get => Take(ref _isFinishLevelJustNow);
        set => _isFinishLevelJustNow = value;
    }

    /// <summary>The player left a lost level to improve the kitchen.</summary>
    public bool IsBackFromUpgrade
    {
        get => Take(ref _isBackFromUpgrade);
        set => _isBackFromUpgrade = value;
    }

    /// <summary>With what the home was entered last, until all of it is shown.</summary>
    public EnterWorldParm? EnterWorldParm { get; set; }

    /// <summary>Only while the player is at home.</summary>
    public UIDecorationMainControllerWorld? WorldController { get; private set; }

    /// <summary>The present world, or in the Food Street's home the one in which its restaurant stands.</summary>
    public WorldModel? WorldModel =>
        GetWorldModel(IsInFoodStreet ? CommonUtils.GetWorldIdByMapId(FoodStreetMap) : CurrWorldId);

    /// <summary>The kitchen that the player looked at last.</summary>
    public UpgradeShopModel? UpgradeShopModel { get; private set; }

    public IReadOnlyDictionary<int, WorldModel> WorldModels => _worldModels;

    public bool IsInFoodStreet => Manager<FSModel>.Instance.IsInFSHome;

    public int Coins => Manager<CoinModel>.Instance.CoinNumber;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static int FoodStreetMap => LevelManager.GetUniqueOpenFsCookingMapId();

    public int GetFSCurrentLevelIdByMapId(int mapId) => _fsCurrentLevels.GetValueOrDefault(mapId, 1);

    public void SetFSCurrentLevelIdByMapId(int mapId, int levelId) => _fsCurrentLevels[mapId] = levelId;

    public int GetFSMaxLevelByMapId(int mapId) => Save.FsMaxLevelData.GetValueOrDefault($"{mapId}");

    public void SetFSMaxLevelByMapId(int mapId, int levelId) => Save.FsMaxLevelData[$"{mapId}"] = levelId;

    /// <summary>The first round of a Food Street restaurant is always open.</summary>
    public int GetFSMaxRoundIdByMapId(int mapId) =>
        Save.FsMaxUnlockRoundIdData.TryGetValue($"{mapId}", out var round) ? round : RoundsOf(mapId).Min(row => row.Id);

    public void SetFSMaxRoundIdByMapId(int mapId, int roundId) => Save.FsMaxUnlockRoundIdData[$"{mapId}"] = roundId;

    public int GetFSLastFightLevelIdByMapId(int mapId) => Save.FsLastLevelData.GetValueOrDefault($"{mapId}");

    public void SetFSLastFightLevelIdByMapId(int mapId, int levelId) => Save.FsLastLevelData[$"{mapId}"] = levelId;

    public void Init() => ReadStorage();

    /// <summary>On which level of the main road somebody works, by their save.</summary>
    public static int FindMainLevel(StorageCook save) =>
        StayInOpenRounds(CommonUtils.GetNextLevelOnMainRoad(save.MaxLevel), save.MaxLevel, save.MaxUnlockRoundId);

    /// <summary>Finds the player's place anew in the save.</summary>
    public void ReadStorage()
    {
        CurrWorldId = Math.Max(1, Save.LastWorldId);
        MainCurrentLevelId = FindMainLevel(Save);
        foreach (var map in Manager<WorldConfigManager>.Instance.WorldConfigs.SelectMany(world => world.MapConfigs).Where(map => map.IsFs))
            SetFSCurrentLevelIdByMapId(map.MapId, FindFSCurrentLevel(map.MapId));
    }

    /// <summary>Makes the models of all worlds anew, and one of them the present one.</summary>
    public void EnterWorld(int worldId)
    {
        CurrWorldId = Save.LastWorldId = worldId;
        _worldModels = Manager<WorldConfigManager>.Instance.WorldConfigs.ToDictionary(world => world.WorldId, world => new WorldModel(world));
        var levels = Manager<DynamicLevelModel>.Instance;
        levels.LevelsChanged -= OnLevelsChanged;
        levels.LevelsChanged += OnLevelsChanged;
    }

    public void ExitWorld()
    {
        WorldController?.Object.Destroy();
        WorldController = null;
    }

    /// <summary>The home has opened its window.</summary>
    /// <returns>Whether a new stay begins with it.</returns>
    public bool CreateWorldController()
    {
        if (WorldController is not null || WorldModel is not { } world)
            return false;
        var host = new SceneObject(nameof(UIDecorationMainControllerWorld), Manager<UIManager>.Instance.Root.WorldRoot);
        WorldController = host.Add<UIDecorationMainControllerWorld>();
        WorldController.Init(world, EnterWorldParm ?? new EnterWorldParm());
        return true;
    }

    /// <summary>Sends the player home: to the town that the parameter names, or else to where they were, be it the Food Street.</summary>
    public void BeforeEnterWorld(EnterWorldParm parm)
    {
        var isTown = parm.WorldId != EnterWorldParm.PresentPlace;
        SetOff(parm);
        if (SceneFsm.Instance.GetCurrSceneType() != SceneType.Home)
            SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Home, parm);
        else if (Main.Game.IsInHome())
            Main.Game.ChangeState(StateTransaction.Instance(), () => EnterHome(isTown));
        else
            EnterHome(isTown);
    }

    /// <summary>Notes where the player is on the way to, and with what they will arrive.</summary>
    public void SetOff(EnterWorldParm parm)
    {
        EnterWorldParm = parm;
        if (parm.WorldId == EnterWorldParm.PresentPlace)
            parm.WorldId = Math.Max(1, Save.LastWorldId);
        NextWorldId = Save.LastWorldId = parm.WorldId;
    }

    public WorldModel? GetWorldModel(int worldId) => _worldModels.GetValueOrDefault(worldId);

    /// <summary>Looks into the kitchen of a restaurant.</summary>
    public UpgradeShopModel EneterUpgradeShop(int mapid) =>
        UpgradeShopModel = new UpgradeShopModel(Manager<MapConfigManager>.Instance.MapConfigDict[mapid].UpgradeConfigs, mapid);

    /// <summary>Records a won level. Its keys and rewards are granted by whoever shows the result.</summary>
    /// <param name="levelid">The level.</param>
    /// <param name="callback">Runs in place of bringing the cells up to date.</param>
    public void FinishLevel(int levelid, Action? callback = null)
    {
        CommonUtils.LevelPassed(levelid);
        CurrentMaxLevel = Math.Max(CurrentMaxLevel, levelid);
        Manager<FSModel>.Instance.TryOpenFS();
        ReportInvited();
        if (CommonUtils.GetSubLevelFromLevelId(levelid) == 3)
            WorldModel?.GenerateReunlockLevel(levelid);
        ReadStorage();
        if (callback is not null)
            callback();
        else
            UpdateWorlds();
    }

    public void LevelFailed(int levelid) => CommonUtils.LevelFailed(levelid);

    /// <summary>Opens the round of a level for keys.</summary>
    /// <returns>The restaurant that opened with it, or -1.</returns>
    public int UnlockRoundByLevelId(int levelid, int keycount, bool checkNewRestaurant)
    {
        var roundId = CommonUtils.GetRoundIdByLevelId(levelid);
        if (CurrentMaxRoundId >= roundId || KeyModel.PlayerKeys < keycount)
            return -1;

        var round = roundId.ToString(CultureInfo.InvariantCulture);
        Manager<KeyModel>.Instance.CostKey(keycount, new ItemChangeReasonArgs(ItemChangeReason.UnlockRound, round, $"{levelid}"));
        CurrentMaxRoundId = roundId;
        var opened = checkNewRestaurant ? CheckNewRestaurant(roundId) : -1;

        // The keys that open a restaurant and the gifts that come with it are saved together.
        RestaurantGifts.Pay(RestaurantGifts.FindMap(opened));
        Manager<StorageManager>.Instance.CountAllAsPlay();
        Manager<StorageManager>.Instance.SaveToLocal();
        ReadStorage();
        UpdateWorlds();
        WorldModel?.GetRestaurantModelById(opened)?.Refresh();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_UNLOCK_ROUND, round);
        return opened;
    }

    /// <summary>Marks the restaurant of a round as open; gives its id when this is its first round, or -1.</summary>
    public int CheckNewRestaurant(int roundid)
    {
        if (Manager<GameConfigManager>.Instance.GetRoundConfigById(roundid) is not { } round)
            return -1;
        AddToUnlockOrder(round.MapId);
        return RoundsOf(round.MapId).Min(row => row.Id) == roundid ? round.MapId : -1;
    }

    public bool IsNextWorldUnlocked() =>
        Manager<WorldConfigManager>.Instance.GetWorldConfig(CurrWorldId + 1)?.MapConfigs is [var first, ..]
        && Save.UpgradeData.MapUnlockOrder.Contains(first.MapId);

    /// <summary>Opens a world for all keys that the player holds.</summary>
    public void UnlockNewWorld(int nextWorldId)
    {
        WorldIdMax = nextWorldId;
        if (Manager<WorldConfigManager>.Instance.GetWorldConfig(nextWorldId)?.MapConfigs is [var first, ..])
            AddToUnlockOrder(first.MapId);
        var firstLevel = CommonUtils.GetFirstLevelIdInRound(CommonUtils.GetFirstRoundIdInWorld(nextWorldId));
        UnlockRoundByLevelId(firstLevel, KeyModel.PlayerKeys, checkNewRestaurant: false);
        if (GetWorldModel(nextWorldId)?.Restaurants.FirstOrDefault() is { } restaurant)
        {
            restaurant.Refresh();
            restaurant.SaveOpenAnimationPlayed(true);
        }

        Manager<StorageManager>.Instance.SaveToLocal();
    }

    /// <summary>For developers: all levels before one are won, up to a star of each cell, and all rounds up to it are open.</summary>
    public void DebugUnlockLevel(int levelid, int starNum)
    {
        var reached = Manager<GameConfigManager>.Instance.GetRoundConfigById(CommonUtils.DebugGetRoundIdByLevelId(levelid))!;
        CurrentMaxRoundId = reached.Id;
        foreach (var round in Manager<GameConfigManager>.Instance.RoundConfigs.Where(round => round.IsFs == reached.IsFs && round.Id <= reached.Id))
            AddToUnlockOrder(round.MapId);

        // Nobody comes to a town without the keys that open it.
        KeyModel.TotalKeyCount = Math.Max(KeyModel.TotalKeyCount, CommonUtils.KeysProducedBeforeWorld(CommonUtils.GetWorldIdByMapId(reached.MapId)));
        foreach (var restaurant in WorldModels.Values.SelectMany(static world => world.AllRestaurants))
            restaurant.Refresh();
        foreach (var level in WorldModels.Values.SelectMany(static world => world.Levels).SelectMany(static cell => cell.SubLevels))
        {
            if (level.LevelId < levelid && CommonUtils.GetSubLevelFromLevelId(level.LevelId) <= starNum)
                DebugFinishLevel(level.LevelId);
        }

        ReadStorage();
        UpdateWorlds();
    }

    public void DebugFinishLevel(int levelid)
    {
        CommonUtils.LevelPassed(levelid);
        CurrentMaxLevel = Math.Max(CurrentMaxLevel, levelid);
    }

    /// <summary>What is won in one town may open something in another.</summary>
    private void UpdateWorlds()
    {
        foreach (var world in _worldModels.Values)
            world.UpdateFromStorage();
    }

    private void EnterHome(bool isTown)
    {
        var levels = GlobalSystem<LevelManager>.Instance;
        levels.EnterRoomLevel(IsInFoodStreet && !isTown ? levels.FsCurrentInRoomId : levels.GetHomeRoomId());
    }

    internal static void AddToUnlockOrder(int mapId)
    {
        var order = Save.UpgradeData.MapUnlockOrder;
        if (!order.Contains(mapId))
            order.Add(mapId);
    }

    private static IEnumerable<RoundConfig> RoundsOf(int mapId) =>
        Manager<GameConfigManager>.Instance.RoundConfigs.Where(row => row.MapId == mapId);

    private static bool Take(ref bool flag)
    {
        var wasSet = flag;
        flag = false;
        return wasSet;
    }

    /// <summary>Tells the server once that a player who was invited has got far enough. Without an answer it is told again.</summary>
    private void ReportInvited()
    {
        if (Save.IsSentBeInvited || CurrentMaxLevel < Manager<GameConfigManager>.Instance.GlobalConfig.InviteRewardLevel)
            return;
        var code = Manager<StorageManager>.Instance.GetStorage<StorageCommon>().InviteCode;
        Manager<APIManager>.Instance.Send<CInviteFinished, SInviteFinished>(
            new CInviteFinished { InviteCode = code }, static _ => Save.IsSentBeInvited = true);
    }

    private int FindFSCurrentLevel(int mapId)
    {
        var highest = GetFSMaxLevelByMapId(mapId);
        var next = CommonUtils.GetNextOneStarLevel(Math.Max(highest, mapId * 1000), isFoodStreet: true);
        return CommonUtils.GetMapIdByLevelId(next) == mapId ? StayInOpenRounds(next, highest, GetFSMaxRoundIdByMapId(mapId)) : highest;
    }

    /// <summary>
    /// Nobody works on a cell whose box still lacks keys: until it opens, the next level of the cell before counts. The first
    /// cell of all has nothing before it.
    /// </summary>
    private static int StayInOpenRounds(int next, int highest, int openRound)
    {
        if (highest == 0 || CommonUtils.GetRoundIdByLevelId(next) <= openRound)
            return next;
        return CommonUtils.GetSubLevelFromLevelId(highest) < LevelsInCell ? highest + 1 : highest;
    }

    private void OnLevelsChanged() => WorldModel?.RefreshStaticDataByDynamicLevel();
}
