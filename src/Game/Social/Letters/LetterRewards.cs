/*
 * Maps a letter's JSON, with field names such as "_id" and "__v", onto read-only records by means
 * of JsonPropertyName. It holds data only; the two nested records carry the amounts and the words.
 */
using System.Text.Json.Serialization;

namespace Quillo.Game.Social.Letters;

/// <summary>A letter as servers wrote it before they had <see cref="Quillo.Protocol.Mail"/>.</summary>
public sealed record LetterRewards
{
    [JsonPropertyName("_id")]
    public string Id { get; init; } = "";

    [JsonPropertyName("updatedAt")]
    public string UpdatedAt { get; init; } = "";

    [JsonPropertyName("createdAt")]
    public string CreatedAt { get; init; } = "";

    [JsonPropertyName("playerId")]
    public string PlayerId { get; init; } = "";

    /// <summary>
    /// A field absent from the JSON keeps its initial value, here three zeros instead of null.
    /// </summary>
    [JsonPropertyName("content")]
    public Rewards Content { get; init; } = new(0, 0, 0);

    [JsonPropertyName("info")]
    public Words Info { get; init; } = new("", "");

    [JsonPropertyName("type")]
    public int Type { get; init; }

    [JsonPropertyName("status")]
    public int Status { get; init; }

    [JsonPropertyName("__v")]
    public int Version { get; init; }

    /// <summary>
    /// The "property:" target is needed: without it the attribute would apply to the constructor
    /// parameter, where it is not allowed.
    /// </summary>
    public sealed record Rewards(
        [property: JsonPropertyName("energy")] int Energy, [property: JsonPropertyName("diamond")] int Diamond, [property: JsonPropertyName("coin")] int Coin);

    public sealed record Words([property: JsonPropertyName("title")] string Title, [property: JsonPropertyName("message")] string Message);
}
