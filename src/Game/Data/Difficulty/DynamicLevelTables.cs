/*
 * Receives the level settings from JSON by the lower-case names in the attributes, so a property
 * here can be renamed without touching the data.
 */
using System.Text.Json.Serialization;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Data.Difficulty;

/// <summary>The file of levels for groups of players.</summary>
public sealed class DynamicLevelTables
{
    /// <summary>
    /// A name that the JSON lacks leaves its list empty, not null, and a search then finds no row.
    /// </summary>
    [JsonPropertyName("common")]
    public IReadOnlyList<DLCommon> CommonList { get; set; } = [];

    [JsonPropertyName("country")]
    public IReadOnlyList<DLCountry> CountryList { get; set; } = [];

    [JsonPropertyName("day")]
    public IReadOnlyList<DLDay> DayList { get; set; } = [];

    [JsonPropertyName("levelspecial1")]
    public IReadOnlyList<CopyConfig> LevelSpecial1 { get; set; } = [];

    [JsonPropertyName("levelspecial2")]
    public IReadOnlyList<CopyConfig> LevelSpecial2 { get; set; } = [];

    [JsonPropertyName("levelspecial3")]
    public IReadOnlyList<CopyConfig> LevelSpecial3 { get; set; } = [];
}
