using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Remote;

/// <summary>From how much ad revenue in a day on a player counts among the best, by country and platform.</summary>
public sealed class TaichiAC25Config
{
    [JsonPropertyName("app_name")]
    public string AppName { get; set; } = "";

    [JsonPropertyName("platform")]
    public string Platform { get; set; } = "android";

    [JsonPropertyName("country")]
    public string Country { get; set; } = "OTHERS";

    /// <summary>In US dollars, highest first.</summary>
    [JsonPropertyName("thresholds")]
    public IReadOnlyList<float> Thresholds { get; set; } = [0.97f, 0.64f, 0.46f, 0.35f, 0.26f];
}
