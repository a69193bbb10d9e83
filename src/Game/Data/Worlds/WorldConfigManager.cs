using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Remote;
using Quillo.Game.Data.Rules;

namespace Quillo.Game.Data.Worlds;

/// <summary>The worlds and their restaurants.</summary>
public sealed class WorldConfigManager
{
    public const string Path = "Configs/Cooking/WorldConfig/world";

    private readonly ChangeableConfig _configs = Manager<ChangeableConfig>.Instance;
    private readonly EngineLog _log = Stage.Current.Log;

    /// <summary>In the order of the file, in which the levels are numbered too.</summary>
    public IReadOnlyList<WorldConfig> WorldConfigs { get; private set; } = [];

    public IReadOnlyDictionary<int, WorldConfig> WorldConfigMap { get; private set; } = new Dictionary<int, WorldConfig>();

    public void InitConfigs()
    {
        var tables = _configs.AddChangeableConfig(
            "world", Path, TableSetJson.Default.WorldTables, WorldTableRules.Check);
        if (tables is null)
        {
            _log.Error("Load world config error!");
            return;
        }

        WorldConfigs = tables.Worlds;
        WorldConfigMap = WorldConfigs.ToIndex(world => world.WorldId);
    }

    public WorldConfig? GetWorldConfig(int worldId) => WorldConfigMap.GetValueOrDefault(worldId);

    /// <summary>Looks in the worlds of ids 1, 2 and so on, as many as there are.</summary>
    public WorldMapConfig? GetWorldMapConfig(int mapId)
    {
        for (var worldId = 1; worldId <= WorldConfigs.Count; worldId++)
        {
            if (GetWorldConfig(worldId)?.MapConfigMap.GetValueOrDefault(mapId) is { } map)
                return map;
        }
        return null;
    }
}
