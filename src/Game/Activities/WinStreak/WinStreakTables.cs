using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>The event's table, as the server sends it. Only the first row counts.</summary>
public sealed class WinStreakTables
{
    public IReadOnlyList<WinStreakConfig> ActivityConfig { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(WinStreakTables))]
internal sealed partial class WinStreakJson : JsonSerializerContext;
