using Quillo.Game.Data.Worlds;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Systems;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.World.Restaurants;

/// <summary>A restaurant of a world with its rounds.</summary>
public sealed class RestaurantModel
{
    private const int FirstMap = 1;

    /// <param name="config">Its row.</param>
    /// <param name="rounds">The rounds of the world, from which it takes its own.</param>
    /// <param name="others">The restaurants before it.</param>
    /// <param name="worldId">The world in which it stands.</param>
    public RestaurantModel(WorldMapConfig config, IEnumerable<RoundModel> rounds, IEnumerable<RestaurantModel> others, int worldId)
    {
        StaticData = config;
        WorldId = worldId;
        Rounds = [.. rounds.Where(round => round.StaticData.MapId == config.MapId)];
        KeysProduced = Rounds.Sum(round => round.KeysProduced);
        AllKeysRecord = others.Sum(other => other.KeysProduced);
        if (config.MapId == FirstMap)
            ClientMgr.AddToUnlockOrder(FirstMap);
        Refresh();
    }

    public int WorldId { get; }

    public WorldMapConfig StaticData { get; }

    public RestaurantState RestauState { get; private set; }

    /// <summary>Asked anew each time: files also come while nobody waits for them.</summary>
    public DownloadContentState RestauResState =>
        StaticData.MapId == FirstMap || IsResDownloaded(StaticData.MapId) ? DownloadContentState.Downloaded : DownloadContentState.NeedDownload;

    /// <summary>The keys in all restaurants before it.</summary>
    public int AllKeysRecord { get; }

    public int KeysProduced { get; }

    /// <summary>How many of its keys are found. All keys look alike: the first ones count for the first restaurants.</summary>
    public int KeysFound => Math.Clamp(
        StaticData.IsFs ? KeyModel.FoundInStreet(StaticData.MapId) : KeyModel.FoundInTown(WorldId) - AllKeysRecord, 0, KeysProduced);

    public int KeysCost => PreRestaurant?.KeysProduced ?? 0;

    public RestaurantModel? PreRestaurant { get; private set; }

    public RestaurantModel? NextRestaurant { get; private set; }

    public IReadOnlyList<RoundModel> Rounds { get; }

    public int AnimationStorageKey => StaticData.MapId + (WorldId * 10000);

    /// <summary>It is open, and its files are here.</summary>
    public bool IsAvailable =>
        RestauResState is DownloadContentState.Downloaded or DownloadContentState.None && RestauState != RestaurantState.Locked;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Not every restaurant ships with the game.</summary>
    public static bool IsResDownloaded(int mapId) => AllRes(mapId).All(static bundle => Manager<VersionManager>.Instance.IsHere(bundle));

    /// <summary>The bundles of a restaurant.</summary>
    public static IReadOnlyList<string> AllRes(int mapId) =>
    [
        $"ui/cooking/map{mapId}.ab",
        $"audios/bgm/bgm_map{mapId}.ab",
        $"spriteatlas/cooking/map{mapId}gameatlas.ab",
        $"spriteatlas/cooking/map{mapId}atlas.ab",
    ];

    public void Link(RestaurantModel? preModel, RestaurantModel? nextModel)
    {
        PreRestaurant = preModel;
        NextRestaurant = nextModel;
    }

    /// <summary>Looks again whether it is open.</summary>
    public void Refresh()
    {
        var mapId = StaticData.MapId;
        var isOpen = Save.UpgradeData.MapUnlockOrder.Contains(mapId)
            || (StaticData.IsFs && GlobalSystem<LevelManager>.Instance.IsFsRestaurantOpen(mapId));
        RestauState = !isOpen ? RestaurantState.Locked
            : UpgradeShopModel.HasNewItem(mapId) ? RestaurantState.HasNewUnlockItem
            : UpgradeShopModel.IsAll3Star(mapId) ? RestaurantState.All3Star
            : RestaurantState.Unlocked;
        if (mapId == FirstMap)
            SaveOpenAnimationPlayed(true);
        else if (!isOpen)
            SaveOpenAnimationPlayed(false);
    }

    public void SaveOpenAnimationPlayed(bool hasPlayed) => OpenAnimation.IsOpenAnimationPlayed = hasPlayed;

    public bool IsOpenAnimationPlayed() => OpenAnimation.IsOpenAnimationPlayed;

    private StorageRestaurantData OpenAnimation
    {
        get
        {
            if (!Save.RestaurantData.TryGetValue(AnimationStorageKey, out var data))
                Save.RestaurantData[AnimationStorageKey] = data = new StorageRestaurantData();
            return data;
        }
    }
}
