/*
 * Checks that the server goes by the rounds in its database and not by the calendar alone. The
 * test asks for the rounds, renames the first one directly in the table, and then asks again and
 * sends a score to see that the renamed round has taken its place.
 */
using Microsoft.Data.Sqlite;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

/// <summary>The server remembers which rounds it has told of, whatever its next version has in their place.</summary>
public sealed class ToldRoundsTests : ServerTest
{
    [Fact]
    public async Task A_round_that_has_gone_from_the_calendar_still_runs_and_counts_scores()
    {
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        var planned = (await Ask())[0];

        // As if an older version had announced another one.
        using (var data = new SqliteConnection($"Data Source={DatabaseFile};Pooling=False"))
        {
            data.Open();
            using var command = data.CreateCommand();
            command.CommandText = $"UPDATE rounds SET id = 'EndlessMode-2001-01-01', event = 'EndlessMode' WHERE id = '{planned}'";
            // One changed row proves that the server had stored the round; with none, the rest
            // would test nothing.
            Assert.Equal(1, command.ExecuteNonQuery());
        }

        var told = await Ask();
        Assert.Contains("EndlessMode-2001-01-01", told);
        Assert.DoesNotContain(planned, told);
        // Only the id and the event were changed, so the round still has its old times and takes
        // scores, despite the date in its new id.
        var (code, _) = await caller.Call<SUpdateLeaderboard>(new CUpdateLeaderboard { LeaderboardId = "EndlessMode-2001-01-01", Score = "5" });
        Assert.Equal(ErrorCode.Success, code);

        async Task<List<string>> Ask() =>
            [.. (await caller.Call<SGetResActivities>(new CGetResActivities())).Answer.Activities.Select(static round => round.ActivityId)];
    }
}
