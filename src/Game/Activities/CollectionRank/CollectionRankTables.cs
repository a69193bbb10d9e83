/*
 * Holds the race's tables as read from JSON, where the case of property names does not matter and
 * an explicit null for a table is refused.
 */
using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The event's tables, as the server sends them.</summary>
public sealed class CollectionRankTables
{
    public IReadOnlyList<CollectionRankActivityConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<RobotConfig> Robot { get; set; } = [];
    /// <summary>
    /// A rival's BehaviorId is a row's place here plus one, so the order matters.
    /// </summary>
    public IReadOnlyList<RobotBehaviorConfig> RobotBehavior { get; set; } = [];
}

/// <summary>How they are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(CollectionRankTables))]
internal sealed partial class CollectionRankJson : JsonSerializerContext;
