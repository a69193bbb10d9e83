/*
 * Runs whole game devices against the test server to check what a login gives them: a player
 * number, the server's time and word of a login elsewhere. Devices that share a PreferenceStore
 * stand for one device started again. The last test wipes the server and has the devices log in
 * once more.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Net.Accounts;

namespace Quillo.Game.Tests.Net;

public sealed class LoginTests : ServerTest
{
    [Fact]
    public void A_new_player_gets_an_account_and_the_servers_time()
    {
        ClockShift = TimeSpan.FromHours(3);
        var device = StartGame();
        Assert.True(device.Login());
        Assert.NotEqual(0u, device.Common.PlayerId);
        device.Until(() => Clock.ServerNow >= (Now + ClockShift).ToUnixTimeMilliseconds());
    }

    [Fact]
    public void Whoever_was_on_another_device_meanwhile_learns_it_at_the_start()
    {
        var preferences = new PreferenceStore();
        // The first run must have ended before the other device signs in, so that it can learn of
        // this only at its next start.
        using (var home = StartGame(preferences))
            SignInAsAda(home);
        SignInAsAda(StartGame());

        var again = StartGame(preferences);
        again.Until(static () => Manager<AccountManager>.Instance.IsLoggedInElsewhere);
        Assert.True(again.Stage.Time.RealNow < 30, "The player is in the middle of a level by now.");
    }

    /// <summary>It stands in the receipts of what they have paid for. Somebody new comes first.</summary>
    [Fact]
    public void Players_keep_their_numbers_when_the_server_has_lost_its_state()
    {
        var (first, second) = (StartGame(), StartGame());
        Assert.True(first.Login() && second.Login());
        var numbers = (first.Common.PlayerId, second.Common.PlayerId);
        LoseServerState();
        ClockShift = TimeSpan.FromHours(1);
        var newcomer = StartGame();
        // The newcomer comes first and the old players in reverse. Numbers dealt out in order of
        // login would therefore end up with the wrong players.
        foreach (var device in new[] { newcomer, second, first })
        {
            // Forgets the old login, so that Login has to ask the server again.
            device.Get<AccountManager>().Clear();
            Assert.True(device.Login());
        }

        Assert.Equal(numbers, (first.Common.PlayerId, second.Common.PlayerId));
    }

    private static void SignInAsAda(TestDevice device)
    {
        device.Get<AccountManager>().LoginWithFacebook(SignIn("ada"), null);
        device.Until(static () => Manager<AccountManager>.Instance.HasLogin);
    }
}
