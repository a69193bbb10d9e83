/*
 * Holds the festival's tables as lists and declares the generated JSON reader for them, which
 * matches property names in any case.
 */
using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>The festival's tables, as the server sends them.</summary>
public sealed class ThanksGivingTables
{
    /// <summary>
    /// A table absent from the JSON stays an empty list, while an explicit null makes reading fail,
    /// so code that uses the lists needs no null check.
    /// </summary>
    public IReadOnlyList<ThanksGivingActivityConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<ThanksGivingActivityCardConfig> CardConfig { get; set; } = [];
    public IReadOnlyList<ThanksGivingActivityLevelProbability> LevelProbability { get; set; } = [];
    public IReadOnlyList<ThanksGivingActivityStage> Stage { get; set; } = [];
    public IReadOnlyList<ThanksGivingActivityNPCList> NpcList { get; set; } = [];
}

/// <summary>How they are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(ThanksGivingTables))]
internal sealed partial class ThanksGivingJson : JsonSerializerContext;
