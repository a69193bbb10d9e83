using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.Packs;

/// <summary>The table of an offer with packs, as the server sends it. Each offer calls its packs by one of two names.</summary>
public sealed class PackEventTables
{
    public IReadOnlyList<EventRule> NormalConfig { get; set; } = [];
    public IReadOnlyList<PackEventConfig> RewardsConfig { get; set; } = [];
    public IReadOnlyList<PackEventConfig> PacksConfig { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(PackEventTables))]
internal sealed partial class PackEventJson : JsonSerializerContext;
