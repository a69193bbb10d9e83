using System.Globalization;

namespace Quillo.Server.Api.Calendar;

/// <summary>One time that an event comes. Each has an id of its own, under which games keep what the player has reached.</summary>
/// <param name="Event">What comes.</param>
/// <param name="Id">Names the event and the day on which it comes.</param>
/// <param name="Start">From now on it can be played.</param>
/// <param name="End">The last moment for that.</param>
/// <param name="RewardEnd">The last moment to fetch what it has brought.</param>
/// <param name="Lane">The number of its lane in the calendar; -1 for an event that was opened by hand.</param>
public sealed record Round(string Event, string Id, DateTimeOffset Start, DateTimeOffset End, DateTimeOffset RewardEnd, int Lane = -1)
{
    private const string Day = "yyyy-MM-dd";

    /// <summary>Whether both would stand in the same place at the same time.</summary>
    internal bool Meets(Round other) => Lane == other.Lane && Start < other.RewardEnd && other.Start < RewardEnd;

    internal static string IdOf(string name, DateTimeOffset day) => $"{name}-{day.ToString(Day, CultureInfo.InvariantCulture)}";

    /// <summary>The day on which a round begins, by its id; null when that tells none.</summary>
    internal static DateTimeOffset? DayOf(string id) =>
        DateTimeOffset.TryParseExact(id[^Math.Min(id.Length, Day.Length)..], Day, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var day) ? day : null;
}
