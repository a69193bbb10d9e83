/*
 * Holds one help desk entry as System.Text.Json reads it, with text in place of numbers and dates.
 * Attributes map the keys that differ from the property names; the rest are matched by property
 * name. A key absent from the JSON leaves its property at the empty string.
 */
using System.Text.Json.Serialization;

namespace Quillo.Game.Social.Help;

/// <summary>A question to the helpers with its answer, as the server once wrote it: all in text.</summary>
public sealed record ComplainMsg
{
    [JsonPropertyName("_id")]
    public string Id { get; init; } = "";

    /// <summary>
    /// The key is "updateAt", without the d of the property, so renaming either side to match the
    /// other would lose the value.
    /// </summary>
    [JsonPropertyName("updateAt")]
    public string UpdatedAt { get; init; } = "";

    [JsonPropertyName("createdAt")]
    public string CreatedAt { get; init; } = "";

    [JsonPropertyName("user_message")]
    public string UserMessage { get; init; } = "";

    [JsonPropertyName("reply_message")]
    public string ReplyMessage { get; init; } = "";

    /// <summary>
    /// Without an attribute the property name itself is the key, capitals included under the
    /// serializer's default options.
    /// </summary>
    public string PT { get; init; } = "";

    [JsonPropertyName("email")]
    public string Email { get; init; } = "";

    public string IAP { get; init; } = "";

    public string LevelId { get; init; } = "";

    public string FBID { get; init; } = "";

    public string FBName { get; init; } = "";

    public string DeviceModule { get; init; } = "";

    public string OSVersion { get; init; } = "";

    public string CPU { get; init; } = "";

    public string MemorySize { get; init; } = "";

    [JsonPropertyName("sourceType")]
    public string SourceType { get; init; } = "";

    [JsonPropertyName("_serverDate")]
    public string ServerDate { get; init; } = "";

    [JsonPropertyName("_svrTs")]
    public string ServerTimestamp { get; init; } = "";

    public string PID { get; init; } = "";

    [JsonPropertyName("__v")]
    public string Version { get; init; } = "";
}
