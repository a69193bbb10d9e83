/*
 * Takes scores for a round and answers with the standings, in which stored scores of players are
 * mixed with made-up rivals from RankField. Both handlers first look up the round in the calendar,
 * then let Sort build the whole board anew. Ranks are not stored: they follow from the scores and
 * the time of the call.
 */
using System.Globalization;
using Quillo.Protocol;
using Quillo.Server.Api.Calendar;

namespace Quillo.Server.Api.Ranks;

/// <summary>Keeps the best scores of players, and tells who stands where in a round of an event.</summary>
internal sealed class RankAnswers(ServerDatabase data, ToldCalendar calendar)
{
    private const int LongestList = 200;

    /// <summary>More than anybody can play in the time of a round.</summary>
    private const long HighestScore = 10_000_000;

    /// <summary>Whoever began in time may come to the end of it.</summary>
    private static readonly TimeSpan Overtime = TimeSpan.FromHours(1);

    public void AddTo(ApiAnswers answers)
    {
        answers.Add<CUpdateLeaderboard, SUpdateLeaderboard>(Update);
        answers.Add<CListLeaderboard, SListLeaderboard>(List);
    }

    private SUpdateLeaderboard Update(CUpdateLeaderboard request, ApiCall call)
    {
        var round = Find(request.LeaderboardId, call);
        // A round that ends at 12:00 takes scores until just before 13:00.
        if (call.Now >= (round.End + Overtime).ToUnixTimeMilliseconds())
            throw new ApiError(ErrorCode.LeaderboardWrongTimeError, "the round is over");
        // Without any number styles only digits pass: a sign, a space or a separator fails, as
        // does a number too big for a long. Exactly 10,000,000 is still allowed.
        if (!long.TryParse(request.Score, NumberStyles.None, CultureInfo.InvariantCulture, out var score) || score > HighestScore)
            throw new ApiError(ErrorCode.ParameterError, "this is no score");
        // A lower or equal score changes nothing, so a tie with oneself keeps the earlier time,
        // which counts in the order.
        data.Run(
            """
            INSERT INTO scores (round_id, player_id, score, reached_at) VALUES ($0, $1, $2, $3)
            ON CONFLICT (round_id, player_id) DO UPDATE SET score = $2, reached_at = $3 WHERE score < $2
            """,
            round.Id,
            call.PlayerId,
            score,
            call.Now);
        // The statement above has left a row for this player, new or old, so First finds one.
        return new SUpdateLeaderboard { Me = Sort(round, call).First(entry => entry.IsMe).Entry };
    }

    private SListLeaderboard List(CListLeaderboard request, ApiCall call)
    {
        var entries = Sort(Find(request.LeaderboardId, call), call);
        // The player's own entry comes from the whole board, not from the page asked for; it is
        // null without a score.
        return new SListLeaderboard
        {
            LeaderboardEntries = { entries.Skip((int)request.Offset).Take((int)Math.Min(request.Count, LongestList)).Select(static entry => entry.Entry) },
            Me = entries.FirstOrDefault(static entry => entry.IsMe).Entry,
        };
    }

    private Round Find(string id, ApiCall call) =>
        calendar.FindRound("Activities", id, call)
        ?? throw new ApiError(ErrorCode.LeaderboardNoConfigError, "there is no such round");

    private List<(bool IsMe, LeaderboardEntry Entry)> Sort(Round round, ApiCall call)
    {
        var players = data.FindAll(
            "SELECT player_id, score, reached_at FROM scores WHERE round_id = $0",
            static row => (Id: row.GetInt64(0), Standing: new Standing($"{row.GetInt64(0)}", row.GetInt64(1), row.GetInt64(2))),
            round.Id);
        // Rivals get the id 0, which no player has, as the table counts up from 1. Of two with 900
        // points the earlier one stands above, and the first index, 0, becomes rank 1.
        return [.. players
            .Concat(RankField.Of(round, DateTimeOffset.FromUnixTimeMilliseconds(call.Now)).Select(static rival => (Id: 0L, Standing: rival)))
            .OrderByDescending(static one => one.Standing.Score)
            .ThenBy(static one => one.Standing.ReachedAt)
            .Select((one, index) => (one.Id == call.PlayerId, new LeaderboardEntry
            {
                LeaderboardEntryId = one.Standing.Name,
                Score = (ulong)one.Standing.Score,
                Rank = (ulong)index + 1,
                UpdatedAt = (ulong)one.Standing.ReachedAt,
                LeaderboardId = round.Id,
            }))];
    }
}
