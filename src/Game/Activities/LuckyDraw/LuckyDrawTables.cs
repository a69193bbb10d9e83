/*
 * Holds the lists of the wheel event's JSON and the generated reader for them. Names match in
 * upper or lower case, a list absent from the JSON stays empty, and an explicit null fails the
 * reading.
 */
using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>The event's table, as the server sends it.</summary>
public sealed class LuckyDrawTables
{
    public IReadOnlyList<EventRule> NormalConfig { get; set; } = [];
    public IReadOnlyList<LuckyDrawStageConfig> StageConfig { get; set; } = [];
    public IReadOnlyList<LuckyDrawRewardsConfig> RewardsConfig { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(LuckyDrawTables))]
internal sealed partial class LuckyDrawJson : JsonSerializerContext;
