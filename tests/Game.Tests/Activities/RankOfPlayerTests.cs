/*
 * Signs two players in to one StoreGame against a test server and checks that each sees a rank of
 * their own. The clock is moved into a round of the endless mode before the server is asked, since
 * scores belong to a round. Scores are saved on the model first and only then sent and compared by
 * Ask, which must come before a rank is read.
 */
using Quillo.Game.Activities.Endless;
using Quillo.Game.Activities.Ranks;
using Quillo.Game.Tests.Net;
using Quillo.Game.Tests.Store;
using Quillo.Server.Api.Calendar;

namespace Quillo.Game.Tests.Activities;

/// <summary>Two players share an installation, and each has a place of their own on the board.</summary>
public sealed class RankOfPlayerTests : ServerTest, IDisposable
{
    /// <summary>
    /// Looks up to 100 days ahead for a round that has yet to start, and fails if there is none. As
    /// its start lies ahead, the shift in the constructor moves the clock forwards, to one day
    /// after that start.
    /// </summary>
    private static readonly Round Round = Enumerable.Range(0, 100)
        .SelectMany(static day => new EventCalendar().Find("Activities", Now.AddDays(day)))
        .First(static round => round.Event == "EndlessMode" && round.Start > Now);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("ranks");

    public RankOfPlayerTests() => ClockShift = Round.Start.AddDays(1) - Now;

    /// <summary>Only a game that has ended writes no more.</summary>
    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void Who_signs_in_later_does_not_stand_where_the_first_one_stood()
    {
        using var game = new StoreGame(new(Server.Address.TrimEnd('/'), Secret), _folder.FullName, new StepRecord());
        game.SignIn(SignIn("bob"));
        game.SignIn(SignIn("ada"));
        EventRounds.Tell("EndlessMode", Round.Id);
        var evening = game.Get<EndlessActivityModel>();
        evening.SavaBestScore(1_000_000);
        Ask();
        Assert.Equal(1, evening.GetMyRankNum());

        game.SignIn(SignIn("bob"));
        // The model is the same object as before, so it must have dropped Ada's first place when
        // Bob signed in.
        Assert.True(evening.GetMyRankNum() > 100);
        evening.SavaBestScore(900_000);
        Ask();
        // Bob's 900,000 stand behind Ada's 1,000,000, which the server still holds.
        Assert.Equal(2, evening.GetMyRankNum());

        var ranks = game.Get<RankingModel>();
        Assert.Equal(0, ranks.GetBeatenShare(evening.ActivityId, 0));
        Assert.InRange(ranks.GetBeatenShare(evening.ActivityId, 950_000), 95, 98);

        void Ask()
        {
            // Null means that no answer has come yet, which keeps a failed request (false) apart
            // from one still under way.
            bool? isAnswered = null;
            evening.RequestRanks(result => isAnswered = result);
            game.Until(() => isAnswered is not null);
            Assert.True(isAnswered);
        }
    }
}
