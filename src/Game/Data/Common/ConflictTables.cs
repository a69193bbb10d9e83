using System.Text.Json.Serialization;
using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Data.Common;

/// <summary>How windows get on with each other.</summary>
public sealed class ConflictTables
{
    [JsonPropertyName("order")]
    public IReadOnlyList<OrderConfig> Orders { get; set; } = [];
}
