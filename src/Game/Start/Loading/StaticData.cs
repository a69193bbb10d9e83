using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.DailyTasks;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Data;
using Quillo.Game.Gallery;
using Quillo.Game.Home;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Guides;
using Quillo.Game.Store;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Loading;

/// <summary>All tables that the game keeps from the loading screen on.</summary>
public static class StaticData
{
    /// <summary>Each needs the ones before it.</summary>
    public static void Load()
    {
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
        GlobalSystem<LevelManager>.Instance.Release();
        GlobalSystem<LevelManager>.Instance.InitStorageAndOpenLevel();
    }
}
