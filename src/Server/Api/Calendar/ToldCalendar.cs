namespace Quillo.Server.Api.Calendar;

/// <summary>
/// The calendar as players know it. Whoever has begun a round plays it to its end, whatever a later version of the calendar
/// has in its place: each round is remembered from the moment on in which a game hears of it.
/// </summary>
internal sealed class ToldCalendar(ServerDatabase data, EventCalendar calendar)
{
    private const string Columns = "event, id, starts_at, ends_at, rewards_until, lane";

    /// <summary>The rounds that run or come next, one for each event.</summary>
    /// <param name="kind">A list of the calendar, such as "Activities".</param>
    /// <param name="call">Who asks, and when.</param>
    public IReadOnlyList<Round> Find(string kind, ApiCall call)
    {
        var told = data.FindAll($"SELECT {Columns} FROM rounds WHERE kind = $0 AND rewards_until > $1", Read, kind, call.Now);
        var rounds = calendar.Find(kind, DateTimeOffset.FromUnixTimeMilliseconds(call.Now), told);
        foreach (var round in rounds.Where(round => round.Lane >= 0 && !told.Contains(round)))
            Remember(kind, round);
        return rounds;
    }

    /// <summary>A round by its id, also long after its end; null when there has never been one.</summary>
    public Round? FindRound(string kind, string id, ApiCall call) =>
        data.Find($"SELECT {Columns} FROM rounds WHERE kind = $0 AND id = $1", Read, kind, id)
        ?? calendar.FindRound(kind, id, DateTimeOffset.FromUnixTimeMilliseconds(call.Now));

    private void Remember(string kind, Round round) => data.Run(
        $"INSERT OR IGNORE INTO rounds (kind, {Columns}) VALUES ($0, $1, $2, $3, $4, $5, $6)",
        kind,
        round.Event,
        round.Id,
        round.Start.ToUnixTimeMilliseconds(),
        round.End.ToUnixTimeMilliseconds(),
        round.RewardEnd.ToUnixTimeMilliseconds(),
        round.Lane);

    private static Round Read(Microsoft.Data.Sqlite.SqliteDataReader row) =>
        new(row.GetString(0), row.GetString(1), Time(row.GetInt64(2)), Time(row.GetInt64(3)), Time(row.GetInt64(4)), row.GetInt32(5));

    private static DateTimeOffset Time(long milliseconds) => DateTimeOffset.FromUnixTimeMilliseconds(milliseconds);
}
