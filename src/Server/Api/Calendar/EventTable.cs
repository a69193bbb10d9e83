using System.Text.Json;

namespace Quillo.Server.Api.Calendar;

/// <summary>The table of an event, from its own folder. The server hands its rows to games as they stand.</summary>
/// <param name="Type">As games call the kind of event.</param>
/// <param name="Config">The rows.</param>
/// <param name="SubType">Chooses between looks of the same event.</param>
/// <param name="Pictures">The event whose pictures it shows; null for its own.</param>
internal sealed record EventTable(string Type, JsonElement Config, string SubType = "", string? Pictures = null)
{
    private static readonly JsonSerializerOptions Format = new() { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>The rows as games get them, without the remarks of those who write them.</summary>
    public string Rows => JsonSerializer.Serialize(Config);

    /// <summary>Null for an event that is not there yet.</summary>
    public static EventTable? Find(string name)
    {
        using var file = typeof(EventTable).Assembly.GetManifestResourceStream($"Quillo.Server.Events.{name}.json");
        return file is null ? null : JsonSerializer.Deserialize<EventTable>(file, Format);
    }
}
