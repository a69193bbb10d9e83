using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>The event's tables, as the server sends them.</summary>
public sealed class MysteryBoxTables
{
    public IReadOnlyList<MysteryBoxConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<MysteryBoxRandomConfig> RandomConfig { get; set; } = [];
}

/// <summary>How they are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(MysteryBoxTables))]
internal sealed partial class MysteryBoxJson : JsonSerializerContext;
