using System.Text.Json.Serialization;
using Quillo.Game.Data;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Activities.Endless;

/// <summary>The event's table, as the server sends it. Its waves come with the game, unless the server has others.</summary>
public sealed class EndlessTables
{
    public IReadOnlyList<EndlessActivityConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<EndlessLevelConfig> Level { get; set; } = [];
    public IReadOnlyList<TimelineConfig> Timeline { get; set; } = [];

    /// <summary>Upgrade levels by the upgrade's id; "activityLevelId" tells for which level they hold.</summary>
    [Upgrades] public IReadOnlyList<Dictionary<string, int>> ActivityUpgrade { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(EndlessTables))]
[JsonSerializable(typeof(EveningWaves))]
public sealed partial class EndlessJson : JsonSerializerContext;
