/*
 * Takes one caller through the leaderboard of a single round: the list before any score, the place
 * that a score earns, the refusal of a bad one and the end of the round. List and Update share the
 * caller and the round, and ClockShift moves the server's clock past the end.
 */
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class RankTests : ServerTest
{
    [Fact]
    public async Task A_player_stands_where_the_best_score_belongs()
    {
        var round = Server.Calendar.Open("EndlessMode", Now.AddDays(-1)).Id;
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        var before = await List();
        Assert.Null(before.Me);
        Assert.InRange(before.LeaderboardEntries.Count, 30, 100);
        Assert.Equal(before.LeaderboardEntries.Select(entry => entry.Score), before.LeaderboardEntries.Select(entry => entry.Score).OrderDescending());

        var third = before.LeaderboardEntries[2];
        // If the third has 900, 901 takes the third place and pushes that entry down to index 3.
        await Update($"{third.Score + 1}");
        // A lower score must not replace the better one, which is still expected below.
        await Update("5");
        var after = await List();
        Assert.Equal((3ul, third.Score + 1), (after.Me.Rank, after.Me.Score));
        Assert.Equal(after.Me, after.LeaderboardEntries[2]);
        Assert.Equal(third.LeaderboardEntryId, after.LeaderboardEntries[3].LeaderboardEntryId);

        Assert.Equal(ErrorCode.ParameterError, await Update("-5"));

        // An evening that began in time ends a little later.
        ClockShift = TimeSpan.FromDays(2) + TimeSpan.FromMinutes(50);
        await caller.Login("device");
        await Update($"{third.Score + 2}");
        Assert.Equal(third.Score + 2, (await List()).Me.Score);
        ClockShift = TimeSpan.FromDays(2) + TimeSpan.FromMinutes(70);
        // 50 minutes past the two days a score still counts; at 70 it is refused and changes
        // nothing.
        Assert.Equal(ErrorCode.LeaderboardWrongTimeError, await Update("9999"));
        Assert.Equal(third.Score + 2, (await List()).Me.Score);

        async Task<SListLeaderboard> List() => (await caller.Call<SListLeaderboard>(new CListLeaderboard { LeaderboardId = round, Count = 100 })).Answer;

        async Task<ErrorCode> Update(string score) =>
            (await caller.Call<SUpdateLeaderboard>(new CUpdateLeaderboard { LeaderboardId = round, Score = score })).Code;
    }
}
