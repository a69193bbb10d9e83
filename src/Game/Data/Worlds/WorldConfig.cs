using System.Text.Json.Serialization;
using Quillo.Game.Data.Files;

namespace Quillo.Game.Data.Worlds;

/// <summary>A world: a run of restaurants with their own coins and effects.</summary>
public sealed class WorldConfig
{
    public int WorldId { get; set; }
    [Text] public string WorldName { get; set; } = "";
    public int InitiallyUnlocked { get; set; }
    public string UnlockImage { get; set; } = "";
    public int Debug { get; set; }
    [Sprite("UIIconAll/*")] public string LevelTopCoinImage { get; set; } = "";
    [Sprite("UIIconAll/*")] public string UpgradeCoinIconImage { get; set; } = "";
    [Sprite("UIIconAll/*")] public string ComboCoinIconImage { get; set; } = "";
    [Sound] public string WorldBGM { get; set; } = "";
    [Node("UI/Cooking/Common/UINewWorld")] public string NewWorldEntranceBg { get; set; } = "";
    public string NewWorldEntranceBarCode { get; set; } = "";

    /// <summary>The effect shown when a guest pays.</summary>
    [Template("UI/Cooking/Effect/*")] public string PayEffect { get; set; } = "";

    /// <summary>The effect of coins on their way to the counter.</summary>
    [Template("UI/Cooking/Effect/*")] public string FlyCoinEffect { get; set; } = "";

    /// <summary>The number of levels, for the world's progress.</summary>
    public int MaxLevelAmount { get; set; }

    public string Sublevel1Rewards { get; set; } = "";
    public string Sublevel2Rewards { get; set; } = "";
    public string Sublevel3Rewards { get; set; } = "";

    /// <summary>The restaurants in the order in which they open.</summary>
    [JsonIgnore]
    public IReadOnlyList<WorldMapConfig> MapConfigs
    {
        get;
        set
        {
            field = value;
            MapConfigMap = value.ToIndex(map => map.MapId);
        }
    } = [];

    [JsonIgnore]
    public IReadOnlyDictionary<int, WorldMapConfig> MapConfigMap { get; private set; } = new Dictionary<int, WorldMapConfig>();

    /// <summary>The bundle with the music of a world; all share one.</summary>
    public static string GetBGMKey(int worldId) => "audios/bgm/bgm_world1.ab";
}
