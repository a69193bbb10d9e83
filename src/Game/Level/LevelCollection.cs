using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Desk;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Level;

/// <summary>
/// All that belongs to one level: its rows, the player's upgrades and boosts, its parts and its result. Every part of
/// the level is given it. It lives until the next level is entered; starting over in place keeps it.
/// </summary>
public sealed class LevelCollection
{
    private const int EverythingIsOpen = 99_999_999;
    private const int HighestLevel = 9_999_999;
    private const int RowsOfUpgrade = GameCommonConst.C_MaxUpgradeLevel + 1;

    /// <param name="levelId">A level of a restaurant; events are played in these too.</param>
    /// <param name="boosts">What the player chose on the start panel.</param>
    /// <param name="freeBoosts">What the player was given for this level.</param>
    /// <param name="activityLevelId">The event's own number of the level.</param>
    /// <param name="activityType">The event for which the level is played.</param>
    public LevelCollection(
        int levelId,
        IReadOnlyList<BoostTypeEnum> boosts,
        IReadOnlyList<BoostTypeEnum> freeBoosts,
        int activityLevelId = 0,
        EActivityType activityType = EActivityType.NONE)
    {
        LevelId = levelId;
        MapId = CommonUtils.GetMapIdByLevelId(levelId);
        ActivityLevelId = activityLevelId;
        ActivityType = activityType;
        BoostIds = boosts;
        FreeBoostIds = freeBoosts;
        MapConfigSet = Manager<MapConfigManager>.Instance.MapConfigDict[MapId];
        CopyConfig = GetLevelConfig(MapConfigSet) ?? throw new ArgumentException($"There is no level {levelId} for {activityType}.");
        TimelineConfig = GetTimelineConfig(MapConfigSet) ?? throw new ArgumentException($"Level {levelId} has no guests for {activityType}.");
        WinStreakBoosts = FindWinStreakBoosts();

        var tables = Manager<GameConfigManager>.Instance;
        CustomerTypeConfigs = tables.CustomerTypeConfigs;
        ComboConfigs = tables.ComboConfigs;
        BoostConfigs = tables.BoostConfigs;
        WorldId = CommonUtils.GetWorldIdByRoundId(CommonUtils.GetRoundIdByLevelId(levelId));
        WorldConfig = Manager<WorldConfigManager>.Instance.WorldConfigs[WorldId - 1];
        WorldMapConfig = WorldConfig.MapConfigMap[MapId];
        GenerateManualConfig();
        LevelResult = new LevelResult(this);
        PrepareActivity();
    }

    /// <summary>Set by the host as it builds the level, like the parts below.</summary>
    public DeskController DeskCtr { get; set; } = null!;

    public CustomerManager CustomerMgr { get; set; } = null!;

    public MyTinyGame SceneFsmGame { get; set; } = null!;

    public GameUIController GameUICtr { get; set; } = null!;

    public ComboManager ComboMgr { get; set; } = null!;

    /// <summary>The rules of the level.</summary>
    public CopyConfig CopyConfig { get; }

    /// <summary>The guests with their orders.</summary>
    public TimelineConfig TimelineConfig { get; }

    public IReadOnlyList<CustomerTypeConfig> CustomerTypeConfigs { get; }

    public IReadOnlyList<ComboConfig> ComboConfigs { get; }

    public WorldConfig WorldConfig { get; }

    public WorldMapConfig WorldMapConfig { get; }

    public int LevelId { get; }

    /// <summary>The level that the player works on.</summary>
    public int CurrentUnlockLevelId { get; private set; }

    /// <summary>The furthest level of this restaurant that the player has come to.</summary>
    public int FurthestLevelId =>
        MapConfigSet.CopyConfigs.Select(static level => level.LevelId).Where(level => level <= CurrentUnlockLevelId).Append(LevelId).Max();

    /// <summary>The highest level that the player has won.</summary>
    public int MaxLevelId { get; private set; }

    public int MapId { get; }

    /// <summary>The world that holds its kitchen, its pictures and sounds.</summary>
    public int WorldId { get; }

    /// <summary>Where the player goes home from it: to its town, or back to the Food Street, which belongs to none.</summary>
    public int HomeWorldId => WorldMapConfig.IsFs ? EnterWorldParm.PresentPlace : WorldId;

    public int ActivityLevelId { get; }

    public EActivityType ActivityType { get; }

    /// <summary>Whether an event gathers things in this level, by the name of its kind.</summary>
    public Dictionary<string, bool> IsCollectionActivity { get; } = [];

    /// <summary>The places in the timeline whose guests an event replaces, by the name of its kind.</summary>
    public Dictionary<string, Dictionary<int, int>> ShapeShiftingCustomers { get; } = [];

    /// <summary>The score of this run.</summary>
    public LevelResult LevelResult { get; private set; }

    public MapConfigSet MapConfigSet { get; }

    /// <summary>Upgrade levels by food.</summary>
    public Dictionary<int, int> FoodLevels { get; } = [];

    /// <summary>Upgrade levels by area of the desk.</summary>
    public Dictionary<int, int> AreaLevels { get; } = [];

    public IReadOnlyList<BoostTypeEnum> BoostIds { get; private set; }

    public IReadOnlyList<BoostTypeEnum> FreeBoostIds { get; private set; }

    public IReadOnlyList<BoostConfig> BoostConfigs { get; }

    /// <summary>How often a combo ran out.</summary>
    public uint ComboBreakTimes { get; set; }

    /// <summary>The level counts for the event in which many are won in a short time.</summary>
    public bool LevelRushActived { get; private set; }

    /// <summary>Boosts that events give for free.</summary>
    public IReadOnlyList<BoostTypeEnum> WinStreakBoosts { get; private set; }

    /// <summary>How often the level was lost since it was entered.</summary>
    public int LevelFailedTimes { get; set; }

    /// <summary>Events that bring guests of their own.</summary>
    public bool IsUseActivityTimeline =>
        ActivityType is EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE or EActivityType.OPS_EVENT_TYPE_ENDLESS;

    /// <summary>Played with the player's own upgrades and the usual rules.</summary>
    public bool IsMainKind => ActivityType is EActivityType.NONE or EActivityType.OPS_EVENT_TYPE_COLLECTION_RANK;

    private IActivityLevels? ActivityLevels => Manager<ActivityLevels>.Instance.GetValueOrDefault(ActivityType);

    /// <summary>What reports call the level: events number theirs themselves.</summary>
    public int ReportedId => ActivityType == EActivityType.NONE ? LevelId : ActivityLevelId;

    /// <summary>Reports a change of what the player has together with the level.</summary>
    public ItemChangeReasonArgs ReasonOf(ItemChangeReason reason) => new(reason, $"{ReportedId}");

    /// <summary>Whether a mistake ends this level.</summary>
    public bool Forbids(GameFailedTypeEnum mistake) =>
        CopyConfig.LevelFailType == (int)mistake || CopyConfig.LevelFailType == (int)GameFailedTypeEnum.E_All;

    public ComboConfig GetLastComboConfig() => ComboConfigs[^1];

    /// <summary>The step for a combo; above the last step, that one.</summary>
    public ComboConfig? GetComboConfig(int comboCount)
    {
        foreach (var combo in ComboConfigs)
        {
            if (combo.Id == comboCount)
                return combo;
        }

        var last = GetLastComboConfig();
        return last.ComboCount < comboCount ? last : null;
    }

    /// <summary>Cupcakes from an event never end, as if they had been given so.</summary>
    public bool IsHaveFreeBoost(BoostTypeEnum boost) =>
        WinStreakBoosts.Contains(boost)
        || FreeBoostIds.Contains(boost)
        || (boost == BoostTypeEnum.E_InfinityMagicCandy && WinStreakBoosts.Contains(BoostTypeEnum.E_SmallFood));

    public int GetCurrentActivityCount(EActivityType activityType) =>
        LevelResult.CurrentActivityCount.GetValueOrDefault(activityType.ToString());

    /// <summary>The player's level of an upgrade, or the one that an event gives to everybody.</summary>
    public int GetUpgradeLevel(int upgradeId)
    {
        if (!IsMainKind)
            return ActivityLevels?.GetUpgradeConfigByActivityLevelId(ActivityLevelId).GetValueOrDefault(upgradeId) ?? 0;
        var upgrades = Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUpgradeData;
        var level = upgrades.GetValueOrDefault($"{MapId}")?.UpgradeLevels.GetValueOrDefault($"{upgradeId}") ?? 0;
        return Math.Clamp(level, 0, GameCommonConst.C_MaxUpgradeLevel);
    }

    /// <summary>Lets a boost work from now on that is meant for whole levels.</summary>
    public void StartBoostHalfway(BoostTypeEnum boost)
    {
        LevelResult.OnUseBoost(boost);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.boost_used);
        if (boost == BoostTypeEnum.E_SupperCook)
            DeskCtr.SwitchToSuperCookHalfway();
        else if (boost == BoostTypeEnum.E_InstantCook)
            DeskCtr.SwitchToInstantCookHalfway();
    }

    /// <summary>Starts over in place.</summary>
    public void ResetByGame(IReadOnlyList<BoostTypeEnum> boosts, IReadOnlyList<BoostTypeEnum> freeBoosts)
    {
        BoostIds = boosts;
        FreeBoostIds = freeBoosts;
        WinStreakBoosts = FindWinStreakBoosts();
        LevelResult = new LevelResult(this);
        PrepareActivity();
    }

    private static IReadOnlyList<BoostTypeEnum> FindWinStreakBoosts() =>
        [.. ActivityUtils.GetActivedBuffs().Distinct()];

    private CopyConfig? GetLevelConfig(MapConfigSet map)
    {
        var usual = map.GetCopyConfig(LevelId);
        if (IsMainKind || usual is null)
            return usual;
        if (ActivityLevels is not { } levels)
            return null;
        var changed = usual.Clone();
        levels.ChangeRules(changed, ActivityLevelId);
        return changed;
    }

    private TimelineConfig? GetTimelineConfig(MapConfigSet map) => IsUseActivityTimeline
        ? ActivityLevels?.GetTimeLineConfigByActivityLevelId(ActivityLevelId)?.DeepClone()
        : map.GetTimeLineConfigByLvId(LevelId);

    private void GenerateManualConfig()
    {
        if (ActivityType == EActivityType.OPS_EVENT_TYPE_ENDLESS)
        {
            CurrentUnlockLevelId = EverythingIsOpen;
            MaxLevelId = HighestLevel;
        }
        else
        {
            CurrentUnlockLevelId = Manager<ClientMgr>.Instance.CurrLevelId;
            MaxLevelId = Manager<ClientMgr>.Instance.CurrentMaxLevel;
        }

        var rows = MapConfigSet.UpgradeConfigs;
        for (var first = 0; first + RowsOfUpgrade <= rows.Count; first += RowsOfUpgrade)
        {
            var level = GetUpgradeLevel(rows[first].Id);
            foreach (var food in rows[first].FoodIds)
                FoodLevels[food] = level;
            foreach (var area in rows[first].AreaIds)
                AreaLevels[area] = level;
        }
    }

    private void PrepareActivity()
    {
        IsCollectionActivity.Clear();
        ShapeShiftingCustomers.Clear();
        ActivityUtils.PrepareActivity(this);
        LevelRushActived = ActivityUtils.IsOpen(EActivityType.OPS_EVENT_TYPE_LEVEL_RUSH) && !CommonUtils.IsReunlockLevel(LevelId);
    }
}
