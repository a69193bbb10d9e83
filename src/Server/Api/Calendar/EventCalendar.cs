using System.Collections.Concurrent;

namespace Quillo.Server.Api.Calendar;

/// <summary>
/// Knows which events come when. All follows from the date, so that whoever asks at whatever time hears of the same
/// rounds.
/// </summary>
/// <param name="plan">What comes when, written like "calendar.json"; that itself when left out.</param>
public sealed class EventCalendar(string? plan = null)
{
    /// <summary>Games hear of a round so long before it starts, and need not ask in the very moment.</summary>
    private static readonly TimeSpan Ahead = TimeSpan.FromDays(1);

    private readonly CalendarPlan _plan = plan is null ? CalendarPlan.Read() : CalendarPlan.Read(plan);
    private readonly ConcurrentDictionary<string, Round> _moved = [];

    /// <summary>The rounds that run or come next, one for each event.</summary>
    /// <param name="kind">A list of the calendar, such as "Activities".</param>
    /// <param name="now">The time that players see.</param>
    /// <param name="told">
    /// Rounds of which players have heard. They end as announced, also when the calendar has changed since: what it has now in the
    /// same lane comes behind them.
    /// </param>
    public IReadOnlyList<Round> Find(string kind, DateTimeOffset now, IReadOnlyList<Round>? told = null)
    {
        var lanes = _plan.LanesOf(kind);
        var announced = (told ?? []).Where(IsNear).ToList();
        var rounds = lanes
            .SelectMany((lane, number) => RoundsOf(lane, number, now))
            .Where(round => IsNear(round) && !announced.Exists(known => round.Event == known.Event || round.Meets(known)))
            .Concat(announced)
            .Where(round => !_moved.ContainsKey(round.Event))
            .OrderBy(static round => round.Start)
            .DistinctBy(static round => round.Event);
        return [.. rounds, .. _moved.Values.Where(round => lanes.Any(lane => lane.Any(stay => stay.Event == round.Event)))];

        bool IsNear(Round round) => round.RewardEnd > now && round.Start < now + Ahead;
    }

    /// <summary>A round by its id, also long after its end; null when there has never been one.</summary>
    /// <param name="kind">A list of the calendar, such as "Activities".</param>
    /// <param name="id">The round's.</param>
    /// <param name="now">The time that players see.</param>
    public Round? FindRound(string kind, string id, DateTimeOffset now) =>
        Find(kind, now).FirstOrDefault(round => round.Id == id)
        ?? (Round.DayOf(id) is { } day && day < now ? _plan.LanesOf(kind).SelectMany((lane, number) => RoundsOf(lane, number, day)).FirstOrDefault(round => round.Id == id) : null);

    /// <summary>Lets an event run now, whatever the calendar says. What runs already goes on; behind its end a new round begins.</summary>
    public Round Open(string name, DateTimeOffset now)
    {
        const int days = 3;
        var number = 1;
        if (_moved.TryGetValue(name, out var last))
        {
            if (last.End > now)
                return last;
            number = int.Parse(last.Id[(last.Id.LastIndexOf('.') + 1)..], System.Globalization.CultureInfo.InvariantCulture) + 1;
        }

        return _moved[name] = new Round(name, $"{Round.IdOf(name, now)}.{number}", now.AddMinutes(-1), now.AddDays(days), now.AddDays(days + 1));
    }

    /// <summary>Moves the end of an event that was opened.</summary>
    public void End(string name, DateTimeOffset end, DateTimeOffset rewardEnd) =>
        _moved[name] = _moved[name] with { End = end, RewardEnd = rewardEnd };

    /// <summary>The rounds of the lane's present turn, and of those before and behind it.</summary>
    private IEnumerable<Round> RoundsOf(IReadOnlyList<Stay> lane, int number, DateTimeOffset now)
    {
        var turnDays = lane.Sum(static stay => stay.Days);
        var turn = (int)Math.Floor((now - _plan.Begins).TotalDays / turnDays);
        var start = _plan.Begins.AddDays((turn - 1) * turnDays);
        foreach (var stay in lane.Concat(lane).Concat(lane))
        {
            var end = start.AddDays(stay.Days);
            if (stay.Event is { } name)
                yield return new Round(name, Round.IdOf(name, start), start, end.AddDays(-stay.RewardDays), end, number);
            start = end;
        }
    }
}
