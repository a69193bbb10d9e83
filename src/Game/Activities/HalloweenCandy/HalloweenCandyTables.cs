/*
 * Holds the event's three tables and the source-generated reader for their JSON. Property names
 * match in any case, a table that is left out stays an empty list, and an explicit null for one
 * makes reading fail.
 */
using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>The event's tables, as the server sends them.</summary>
public sealed class HalloweenCandyTables
{
    public IReadOnlyList<HalloweenCandyActivityConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<HalloweenCandyStageConfig> Stage { get; set; } = [];
    public IReadOnlyList<HalloweenCandyLevelProbabilityConfig> LevelProbability { get; set; } = [];
}

/// <summary>How they are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(HalloweenCandyTables))]
internal sealed partial class HalloweenCandyJson : JsonSerializerContext;
