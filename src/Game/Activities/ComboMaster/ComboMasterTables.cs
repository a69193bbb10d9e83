using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>The event's tables, as the server sends them.</summary>
[Others("map*config", typeof(List<ComboMasterActivityLevelConfig>))]
public sealed class ComboMasterTables
{
    public IReadOnlyList<ComboMasterActivityConfig> ActivityConfig { get; set; } = [];

    /// <summary>The chests, each of which needs more spoons than the one before it.</summary>
    public IReadOnlyList<ComboMasterActivityChestConfig> ChestConfig { get; set; } = [];

    [JsonIgnore]
    public Dictionary<int, ComboMasterActivityLevelConfig> Levels { get; } = [];

    /// <exception cref="JsonException">They can't be read.</exception>
    public static ComboMasterTables Read(string json)
    {
        using var document = JsonDocument.Parse(json);
        var tables = document.Deserialize(ComboMasterJson.Default.ComboMasterTables)!;
        for (var map = 1; document.RootElement.TryGetProperty($"map{map}config", out var rows); map++)
        {
            foreach (var level in rows.Deserialize(ComboMasterJson.Default.ListComboMasterActivityLevelConfig)!)
                tables.Levels[level.LevelId] = level;
        }

        return tables;
    }
}

/// <summary>How they are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(ComboMasterTables))]
[JsonSerializable(typeof(List<ComboMasterActivityLevelConfig>))]
internal sealed partial class ComboMasterJson : JsonSerializerContext;
