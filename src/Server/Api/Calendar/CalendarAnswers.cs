using Quillo.Protocol;

namespace Quillo.Server.Api.Calendar;

/// <summary>Tells games which events and sale packs there are, and which files they need.</summary>
internal sealed class CalendarAnswers(ToldCalendar calendar, EventFiles files)
{
    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CGetResActivities, SGetResActivities>((_, call) => new SGetResActivities
        {
            Activities = { Find(call, "Activities", MakeActivity), Find(call, "Offers", MakeActivity) },
        });
        answers.Add<CGetNewResBundles, SGetNewResBundles>((_, call) => new SGetNewResBundles
        {
            BundleActivities = { Find(call, "SalePacks", MakeSalePack) },
        });
    }

    private IEnumerable<T> Find<T>(ApiCall call, string kind, Func<Round, EventTable, T> make)
    {
        foreach (var round in calendar.Find(kind, call))
        {
            if (EventTable.Find(round.Event) is { } table)
                yield return make(round, table);
        }
    }

    private ResActivity MakeActivity(Round round, EventTable table) => new()
    {
        ActivityId = round.Id,
        ActivityType = table.Type,
        ActivitySubType = table.SubType,
        StartTime = Milliseconds(round.Start),
        EndTime = Milliseconds(round.End),
        RewardEndTime = Milliseconds(round.RewardEnd),
        Config = table.Rows,
        ResourcePath = { files.Of((table.Pictures ?? round.Event) + table.SubType) },
    };

    private BundleResActivity MakeSalePack(Round round, EventTable table) => new()
    {
        BundleId = round.Id,
        BundleType = table.Type,
        StartTime = Milliseconds(round.Start),
        EndTime = Milliseconds(round.End),
        Config = table.Rows,
        ResourcePath = { files.Of((table.Pictures ?? round.Event) + table.SubType) },
    };

    private static ulong Milliseconds(DateTimeOffset time) => (ulong)time.ToUnixTimeMilliseconds();
}
