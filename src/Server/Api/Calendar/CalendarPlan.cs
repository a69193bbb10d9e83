using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillo.Server.Api.Calendar;

/// <summary>What "calendar.json" says: lanes of events for each kind of list that games ask for.</summary>
internal sealed record CalendarPlan
{
    private const string File = "Quillo.Server.Api.Calendar.calendar.json";

    private static readonly JsonSerializerOptions Format = new() { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>The first day of all lanes.</summary>
    public required DateTimeOffset Begins { get; init; }

    [JsonExtensionData]
    public Dictionary<string, JsonElement> Kinds { get; init; } = [];

    public static CalendarPlan Read()
    {
        using var file = typeof(CalendarPlan).Assembly.GetManifestResourceStream(File)!;
        return JsonSerializer.Deserialize<CalendarPlan>(file, Format)!;
    }

    public static CalendarPlan Read(string json) => JsonSerializer.Deserialize<CalendarPlan>(json, Format)!;

    public IReadOnlyList<IReadOnlyList<Stay>> LanesOf(string kind) =>
        Kinds.TryGetValue(kind, out var lanes) ? lanes.Deserialize<Stay[][]>(Format)! : [];
}
