using System.Text.Json.Serialization;

namespace Quillo.Game.Data;

/// <summary>How windows get on with each other.</summary>
public sealed class ConflictTables
{
    [JsonPropertyName("order")]
    public IReadOnlyList<OrderConfig> Orders { get; set; } = [];
}
