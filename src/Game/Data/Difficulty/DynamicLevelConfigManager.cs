using System.Text.Json;
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Data.Difficulty;

/// <summary>The levels for groups of players: those of the game, and those that the server has sent since.</summary>
public sealed class DynamicLevelConfigManager
{
    private const string Key = "dynamiclevel";

    private readonly TableReader _tables = Manager<TableReader>.Instance;
    private readonly EngineLog _log = Stage.Current.Log;
    private Dictionary<(string Set, int LevelId), CopyConfig> _localLevels = [];
    private Dictionary<(string Set, int LevelId), CopyConfig> _remoteLevels = [];

    public IReadOnlyList<DLCommon> CommonList { get; private set; } = [];

    public IReadOnlyList<DLCountry> CountryList { get; private set; } = [];

    public IReadOnlyList<DLDay> DayList { get; private set; } = [];

    public void InitPackageConfig()
    {
        var tables = _tables.Read("Configs/Cooking/CommonConfig/dynamiclevel", TableSetJson.Default.DynamicLevelTables);
        if (tables is null)
        {
            _log.Error("Load Configs/CommonConfig/0 error!dynamiclevel");
            return;
        }

        Use(tables);
        _localLevels = LevelsOf(tables);
    }

    /// <summary>Uses what the server sent last, if anything.</summary>
    public void ReplaceByRemoteConfig()
    {
        if (Utils.ReadFromLocal(Key) is { Length: > 0 } text && Parse(text) is { } tables)
        {
            Use(tables);
            _remoteLevels = LevelsOf(tables);
        }
    }

    /// <summary>Keeps a table from the server for this and later runs. A broken one changes nothing.</summary>
    public void Store(string text)
    {
        if (Parse(text) is not null)
            Utils.SaveToLocal(Key, text);
    }

    /// <summary>The level of a set, of the server's rather than of the game's.</summary>
    public CopyConfig? Find(string set, int levelId) =>
        _remoteLevels.GetValueOrDefault((set, levelId)) ?? _localLevels.GetValueOrDefault((set, levelId));

    private DynamicLevelTables? Parse(string text)
    {
        try
        {
            return JsonSerializer.Deserialize(text, TableSetJson.Default.DynamicLevelTables);
        }
        catch (JsonException error)
        {
            _log.Error($"The remote table '{Key}' is not used: {error.Message}");
            return null;
        }
    }

    private void Use(DynamicLevelTables tables)
    {
        CommonList = tables.CommonList;
        CountryList = tables.CountryList;
        DayList = tables.DayList;
    }

    /// <summary>Copies, since the levels get the numbers that players know them by.</summary>
    private static Dictionary<(string Set, int LevelId), CopyConfig> LevelsOf(DynamicLevelTables tables)
    {
        var levels = new Dictionary<(string Set, int LevelId), CopyConfig>();
        foreach (var (set, rows) in new[]
        {
            ("levelspecial1", tables.LevelSpecial1),
            ("levelspecial2", tables.LevelSpecial2),
            ("levelspecial3", tables.LevelSpecial3),
        })
        {
            foreach (var level in rows)
                levels.TryAdd((set, level.LevelId), level.Clone());
        }
        return levels;
    }
}
