/*
 * Puts load on one server with fifty games, each on a thread of its own for sixty steps of a
 * second. Play runs a single game and returns what it counted, and the test compares these results
 * once all have ended. The counters and the list of granted gifts are local to each game, so games
 * meet only in the server.
 */
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class ManyGamesTests : ServerTest
{
    private const int Games = 50;
    private const int Seconds = 60;

    [Fact]
    public async Task Fifty_games_play_for_a_minute_and_nothing_is_lost_or_granted_twice()
    {
        var devices = Enumerable.Range(0, Games).Select(_ => StartGame()).ToArray();
        // Each game blocks its thread for the whole run. LongRunning keeps them off the thread
        // pool, which the server in the same process needs for its answers.
        var results = await Task.WhenAll(devices.Select((device, number) => Task.Factory.StartNew(
            () => Play(device, $"facebook-{number}"), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default)));

        Assert.All(results, static result => Assert.Equal((Seconds, 0), (result.Answers, result.Errors)));
        Assert.All(results, static result => Assert.NotEmpty(result.Granted));
        // Distinct keeps the order, so the two are equal only if no gift id was granted twice.
        Assert.All(results, static result => Assert.Equal(result.Granted.Distinct(), result.Granted));
        Assert.Equal(Games, devices.Select(static device => device.Common.PlayerId).Distinct().Count());
    }

    /// <summary>Each game saves its progress, asks every second for the time, and takes all energy that friends send, twice.</summary>
    private static (int Answers, int Errors, List<string> Granted) Play(TestDevice device, string person)
    {
        var (answers, errors) = (0, 0);
        var granted = new List<string>();
        Assert.True(device.Login());
        Assert.True(device.Ends(result => device.Get<AccountManager>().BindFacebookWithServer(SignIn(person), result)));

        var server = device.Get<APIManager>();
        server.Send<CListGifts, SListGifts>(new CListGifts(), list =>
        {
            var claim = new CClaimGifts { GiftIds = { list.Gifts.Where(static gift => gift.GiftStatus == GiftStatus.Sent).Select(static gift => gift.GiftId) } };
            // The same claim goes out twice without waiting for the first answer, so the two may
            // overlap in the server.
            for (var time = 0; time < 2; time++)
                server.Send<CClaimGifts, SClaimGifts>(claim, answer => granted.AddRange(answer.GiftIds), (_, _, _) => errors++);
        });
        for (var second = 0; second < Seconds; second++)
        {
            // A new value every second, so there is always progress to save.
            device.Cook.MaxLevel = second;
            server.Send<CHeartBeat, SHeartBeat>(new CHeartBeat(), _ => answers++, (_, _, _) => errors++);
            device.Run(seconds: 1);
        }

        device.Upload();
        // Errors count too, so a failed request ends the wait and shows up in the result.
        device.Until(() => answers + errors >= Seconds);
        return (answers, errors, granted);
    }
}
