using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Engine;
using Quillo.Game.Data;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>How some of the neighbours run. A neighbour's record names the row by its place in the table, counted from 1.</summary>
[Others("Time*", typeof(string))]
public sealed class RobotBehaviorConfig
{
    /// <summary>The place, for who reads the table.</summary>
    public int Id { get; set; }

    /// <summary>How many of them run like this.</summary>
    public int Number { get; set; }

    /// <summary>The most that one finds in a day.</summary>
    public int Max { get; set; }

    /// <summary>With what one begins, as in "2,7"; nothing when it is empty.</summary>
    public string Default { get; set; } = "";

    /// <summary>"Time0" to "Time23": what one finds in that hour of the day, as in "4,10".</summary>
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Others { get; set; } = [];

    public int DrawStart() => Draw(Default);

    /// <param name="hour">Of the day, in Greenwich.</param>
    public int DrawGain(int hour) =>
        Others.GetValueOrDefault($"Time{hour}") is { ValueKind: JsonValueKind.String } range ? Draw(range.GetString()!) : 0;

    /// <summary>Both ends of a range are possible. What is no range gives nothing.</summary>
    private static int Draw(string range) =>
        range.Split(',') is [var first, var last, ..]
        && int.TryParse(first, CultureInfo.InvariantCulture, out var least)
        && int.TryParse(last, CultureInfo.InvariantCulture, out var most)
        && least <= most
            ? (int)Stage.Current.Random.NextInt64(least, most + 1L)
            : 0;
}
