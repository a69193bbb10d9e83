/*
 * Samples the server's calendar at many moments and checks rules that must hold for whatever
 * rounds it plans. Most tests walk through Times and ask Find what it knows at each moment; others
 * hand in small calendars of their own, or open and end an event by hand. The last one leaves the
 * calendar and checks by reflection that the game's event classes are marked. Rounds are compared
 * by value throughout, so two answers about one round have to agree in full.
 */
using System.Reflection;
using Quillo.Game.Activities;
using Quillo.Server.Api.Calendar;

namespace Quillo.Game.Tests.Activities;

/// <summary>What the server's calendar promises, looked at every six hours for half a year.</summary>
public sealed class EventCalendarTests
{
    /// <summary>
    /// Fixed rather than taken from the clock, so that a run gives the same result on any day.
    /// </summary>
    private static readonly DateTimeOffset Start = new(2026, 5, 1, 0, 30, 0, TimeSpan.Zero);

    private readonly EventCalendar _calendar = new();

    /// <summary>
    /// 732 steps of six hours, from 1 May 00:30 to 30 October 18:30 UTC.
    /// </summary>
    private static IEnumerable<DateTimeOffset> Times => Enumerable.Range(0, 4 * 183).Select(static step => Start.AddHours(6 * step));

    [Fact]
    public void At_most_three_events_run_at_once_and_the_two_of_autumn_never_meet()
    {
        foreach (var now in Times)
        {
            // Find also tells of rounds that are still to come, so these are sorted out by their
            // start. Rounds in which only prizes are fetched still count as running here.
            var running = _calendar.Find("Activities", now).Where(round => round.Start <= now).Select(static round => round.Event).ToList();
            Assert.InRange(running.Count, 1, 3);
            Assert.False(running.Contains("HalloweenCandy") && running.Contains("ThanksGiving"));
        }
    }

    [Fact]
    public void The_harvest_festival_comes_once_a_season()
    {
        // One round turns up at many of the moments, and Distinct leaves it in once.
        var rounds = Times.SelectMany(now => _calendar.Find("Activities", now)).Where(static round => round.Event == "ThanksGiving").Distinct();
        Assert.InRange(rounds.Count(), 2, 3);
    }

    [Theory]
    [InlineData("Activities")]
    [InlineData("Offers")]
    [InlineData("SalePacks")]
    [InlineData("GemSales")]
    public void Whoever_asks_hears_of_the_same_rounds_and_each_has_an_id_of_its_own(string kind)
    {
        // Rounds by id, as first heard. Whatever is told later under the same id is held against
        // this.
        var known = new Dictionary<string, Round>();
        foreach (var now in Times)
        {
            foreach (var round in _calendar.Find(kind, now))
            {
                // TryAdd fails for an id that is known already, and then the round must equal the
                // one first heard, with the same times and event.
                Assert.True(known.TryAdd(round.Id, round) || known[round.Id] == round, $"{round} was {known[round.Id]} before.");
                Assert.True(round.Start < round.End && round.End <= round.RewardEnd && now < round.RewardEnd);
            }
        }

        Assert.NotEmpty(known);
        // A year later, long after they ended, the rounds can still be found by their ids, while
        // an unknown id gives null.
        Assert.All(known.Values, round => Assert.Equal(round, _calendar.FindRound(kind, round.Id, Start.AddYears(1))));
        Assert.Null(_calendar.FindRound(kind, "Nothing-2026-05-01", Start.AddYears(1)));
        // The other direction: one event with one start must not appear under two ids.
        Assert.Equal(known.Count, known.Values.DistinctBy(static round => (round.Event, round.Start)).Count());
    }

    /// <summary>A later version of the calendar has something else in the same place, and what it had there in another one.</summary>
    [Fact]
    public void A_round_of_which_players_have_heard_ends_as_announced()
    {
        // The ride runs from 27 April for seven days and one more for prizes, until 5 May 06:00.
        // The race ends on 4 May.
        var before = new EventCalendar("""
            { "Begins": "2026-04-27T06:00:00Z", "Activities": [[{ "Event": "Ride", "Days": 7, "RewardDays": 1 }], [{ "Event": "Race", "Days": 7 }]] }
            """).Find("Activities", Start);
        var changed = new EventCalendar("""
            { "Begins": "2026-04-26T06:00:00Z", "Activities": [[{ "Event": "Trail", "Days": 10 }], [{ "Event": "Ride", "Days": 7 }], [{ "Event": "Cup", "Days": 7 }]] }
            """);
        // The trail has the old ride's place and the new ride that of the race, so both wait. Only
        // the cup, in a place that was free, begins at once.
        Assert.Equal(["Cup", "Race", "Ride"], changed.Find("Activities", Start, before).Select(static round => round.Event).Order());
        Assert.Empty(before.Except(changed.Find("Activities", Start, before)));

        // An hour after the ride's last prize both old rounds are over. The ride is on again, but
        // as a new round, so nothing is shared with those before.
        var afterwards = changed.Find("Activities", before[0].RewardEnd.AddHours(1), before);
        Assert.Equal(["Cup", "Ride", "Trail"], afterwards.Select(static round => round.Event).Order());
        Assert.Empty(afterwards.Intersect(before));
    }

    [Fact]
    public void An_event_that_was_opened_keeps_its_round_until_it_ends()
    {
        var first = _calendar.Open("LuckyDraw", Start);
        Assert.Equal(first, _calendar.Open("LuckyDraw", Start.AddHours(1)));
        _calendar.End("LuckyDraw", Start.AddHours(2), Start.AddHours(2));
        // Asked about a time before the end, the calendar still names the opened round, and just
        // once. Opening the event after its end begins another round with a new id.
        Assert.Equal(first.Id, Assert.Single(_calendar.Find("Activities", Start), static round => round.Event == "LuckyDraw").Id);
        Assert.NotEqual(first.Id, _calendar.Open("LuckyDraw", Start.AddHours(3)).Id);
    }

    [Fact]
    public void Every_event_is_marked_and_known_by_a_name_of_its_own()
    {
        // A class without the attribute gets an empty list instead of being left out, so that the
        // first assertion below finds it by name.
        var marks = typeof(ActivityEntityBaseModel).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(ActivityEntityBaseModel)) && !type.IsAbstract)
            .ToDictionary(static type => type.Name, static type => type.GetCustomAttribute<GameEventAttribute>()?.Types ?? []);
        Assert.DoesNotContain(marks, static mark => mark.Value.Count == 0);
        Assert.Distinct(marks.Values.SelectMany(static types => types));
    }
}
