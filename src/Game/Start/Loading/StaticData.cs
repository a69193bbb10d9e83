/*
 * Fills the managers with the game's tables before any scene uses them. Where assets are read
 * ahead, LoadingController first runs ReadAhead on a worker thread and waits for it; then its
 * InitClient calls Load, after the conflict dialog and locale configs are in. Load can run several
 * times in one run, because a retry clears ClientInited and a changed config leads to InitClient
 * again. WarmUp stands apart: it only touches things early and keeps no result.
 */
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.DailyTasks;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Analytics;
using Quillo.Game.Analytics.Sending;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Home;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Store;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Loading;

/// <summary>All tables that the game keeps from the loading screen on.</summary>
public static class StaticData
{
    /// <summary>Does what is slow only the first time: at the reading of tables, at home, and at a level's end. It needs no stage.</summary>
    public static void WarmUp()
    {
        // The properties are read for the work that their first use causes; the values themselves
        // are thrown away.
        var tables = TableSetJson.Default;
        _ = (tables.GameTables, tables.MapTables, tables.WorldTables, tables.ListLocaleItemConfig);
        _ = (GuideJson.Default.GGTables, GalleryJson.Default.GalleryTables, GalleryActivityJson.Default.GalleryActivityTables);
        _ = CFJson.Default.ListCFStageRewardsConfig;
        // Builds and measures one small sample message, so that this path has run once before a
        // real one is needed. Nothing is sent here.
        EventMessages.Of(new LevelInfo { Boosts = { [(int)BoostTypeEnum.E_DoubleProfit] = 1 } }).CalculateSize();
        PopUIManager.WarmUp();
    }

    /// <summary>
    /// Reads the largest tables on all cores, so that <see cref="Load"/> finds them done and the game need not stand still
    /// for them.
    /// </summary>
    public static void ReadAhead()
    {
        var reader = Manager<TableReader>.Instance;
        var tables = TableSetJson.Default;
        // Returns only when all the branches are done, which is why the caller can go straight on
        // to Load. The map tables can't be a branch of their own beside the world table: their
        // paths come from the map ids in it. If the world table reads as null, the list is empty
        // and no map is read ahead.
        Parallel.Invoke(
            () => reader.Read(GameConfigManager.Path, tables.GameTables),
            () => reader.Read(GGConfigManager.Path, GuideJson.Default.GGTables),
            () => reader.Read(CFConfigManager.Path, CFJson.Default.CFTables),
            () => reader.Read(GalleryConfigManager.Path, GalleryJson.Default.GalleryTables),
            () => reader.Read(GalleryConfigManager.ActivityPath, GalleryActivityJson.Default.GalleryActivityTables),
            () => Parallel.ForEach(
                reader.Read(WorldConfigManager.Path, tables.WorldTables)?.Worlds.SelectMany(static world => world.MapConfigs) ?? [],
                map => reader.Read(MapConfigManager.PathOf(map.MapId), tables.MapTables)));
    }

    /// <summary>Each needs the ones before it.</summary>
    public static void Load()
    {
        // Keep this order when adding a line: configs come before the models built on them, as
        // with the gallery and then its activities.
        Manager<GameConfigManager>.Instance.InitConfigs();
        Manager<StoreUIModel>.Instance.Init();
        Manager<WorldConfigManager>.Instance.InitConfigs();
        Manager<NPCConfigManager>.Instance.InitConfigs();
        Manager<AvatarConfig>.Instance.Init();
        Manager<MapConfigManager>.Instance.InitConfigs();
        Manager<GGConfigManager>.Instance.ReadData();
        Manager<GalleryConfigManager>.Instance.InitConfigs();
        Manager<GalleryModelManager>.Instance.Init();
        Manager<GalleryConfigManager>.Instance.InitActivityConfigs();
        Manager<GalleryActivityModelManager>.Instance.Init();
        Manager<DailyTaskModel>.Instance.Init();
        Manager<AchievementModel>.Instance.Init();
        Manager<HourlyBonusModel>.Instance.Init();
        // These three are told to forget instead of being filled here, so a repeated Load does not
        // leave them with what they held before.
        Manager<CFConfigManager>.Instance.Forget();
        Manager<BuyEnergyBundleConfigManager>.Instance.Forget();
        Manager<MoreguestBundleConfigManager>.Instance.Forget();
        // Comes last, when the tables are in, and releases first because an earlier Load may have
        // opened a level. On the way home LoadingController opens the level again, once the wanted
        // room has been fetched.
        GlobalSystem<LevelManager>.Instance.Release();
        GlobalSystem<LevelManager>.Instance.InitStorageAndOpenLevel();
    }
}
