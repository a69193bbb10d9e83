/*
 * Lets Bob and Ada sign in by turns on one device and checks that neither gets the other's save or
 * loses their own, even when the server is offline, refuses a request or loses its state. MaxLevel
 * tells whose save is loaded. Faults and ClockShift act on the server, while a shared
 * PreferenceStore carries an installation over to its next start. SignIn settles a question in
 * favour of the server's save, so tests that allow none count them separately.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Storage;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

/// <summary>Two players share a device, and each goes on with a save of their own.</summary>
public sealed class TwoPlayersTests : ServerTest
{
    /// <summary>Both have come just as far, counted in changes.</summary>
    [Fact]
    public void A_lost_upload_of_one_is_not_taken_for_the_save_of_the_other()
    {
        var device = StartGame();
        var storage = device.Get<StorageManager>();
        var exchange = device.Get<ProfileExchange>();
        SignIn(device, "bob");
        device.Cook.MaxLevel = 7;
        device.Upload();
        // The version of Bob's save that the server has confirmed.
        var version = storage.Versions.RemoteVersionACK;

        SignIn(device, "ada");
        device.Cook.MaxLevel = 3;
        Server.Faults.IsOffline = true;
        // Gives Ada's save the same number as Bob's, so the version alone cannot tell the two
        // apart.
        storage.Versions = storage.Versions with { LocalVersion = version };
        exchange.UploadProfile();
        // The upload has to have failed before the server is back, or it would not be lost.
        device.Until(() => !exchange.IsBusy);
        Server.Faults.IsOffline = false;

        SignIn(device, "bob");
        Assert.Equal(7, device.Cook.MaxLevel);
    }

    /// <summary>It happens once a day. Ada's kitchen gets to the server all the same.</summary>
    [Theory]
    [InlineData(nameof(CUpdateProfile))]
    [InlineData(null)]
    public void Nobody_is_asked_about_a_kitchen_that_is_sent_while_the_login_is_renewed(string? refused)
    {
        var device = StartGame();
        var questions = 0;
        device.Get<EventManager>().Subscribe<ProfileConflictEvent>(_ => questions++);
        SignIn(device, "bob");
        device.Cook.MaxLevel = 7;
        device.Upload();
        SignIn(device, "ada");
        device.Cook.MaxLevel = 3;
        // The login runs out either on the device itself or by the server's refusal of the upload.
        // Both times Ada's level 3 is not yet uploaded when Bob signs in.
        if (refused is null)
            device.Get<AccountManager>().OnTokenExpire();
        else
            Server.Faults.Refuse(refused, ErrorCode.TokenExpireError);
        SignIn(device, "bob");
        Assert.Equal((7, 0), (device.Cook.MaxLevel, questions));
    }

    /// <summary>Her login had run out meanwhile.</summary>
    [Fact]
    public void What_somebody_has_played_without_the_server_gets_there_before_the_next_one()
    {
        var device = StartGame();
        SignIn(device, "ada");
        device.Cook.MaxLevel = 7;
        device.Upload();
        Server.Faults.IsOffline = true;
        device.Get<AccountManager>().OnTokenExpire();
        // Offline, the login cannot be renewed, so the game ends up logged out before Ada plays
        // on.
        device.Until(() => device.Get<AccountManager>().LoginStatus == LoginStatus.LOGOUT);
        device.Get<StorageManager>().IsPlayed = true;
        device.Get<ProfileExchange>().BeginLevel();
        // The press within a level makes the step from 7 to 8 count as played.
        device.Stage.Pointer.Report(default, down: true);
        device.Run(seconds: 1);
        device.Cook.MaxLevel = 8;
        device.Get<ProfileExchange>().EndLevel();
        Server.Faults.IsOffline = false;

        SignIn(device, "bob");
        // Bob is new to the server and must start from 0, not from Ada's 8.
        Assert.Equal(0, device.Cook.MaxLevel);
        SignIn(device, "ada");
        Assert.Equal(8, device.Cook.MaxLevel);
    }

    /// <summary>It gives both other numbers, and has neither kitchen any more.</summary>
    [Fact]
    public void Both_keep_their_kitchens_when_the_server_has_lost_its_state()
    {
        // One store for all starts, so each game below is the same installation and finds what the
        // earlier ones have left.
        var preferences = new PreferenceStore();
        foreach (var (name, level) in new[] { ("bob", 7), ("ada", 3) })
        {
            var device = ComeBack(name);
            device.Cook.MaxLevel = level;
            device.Upload();
        }

        LoseServerState();
        ClockShift = TimeSpan.FromHours(1);
        // The server's copies are deleted, so both levels can come only from what the device has
        // kept for each player.
        Assert.Equal(7, ComeBack("bob").Cook.MaxLevel);
        Assert.Equal(3, ComeBack("ada").Cook.MaxLevel);

        // Whoever was there has signed out.
        TestDevice ComeBack(string name)
        {
            preferences.SetInt("SignedOut", 1);
            var device = StartGame(preferences);
            SignIn(device, name);
            return device;
        }
    }

    /// <summary>Ada's last level is only here.</summary>
    [Fact]
    public void A_kitchen_that_waits_here_is_found_after_the_loss_of_another_one()
    {
        var preferences = new PreferenceStore();
        var device = StartGame(preferences);
        SignIn(device, "ada");
        device.Cook.MaxLevel = 7;
        device.Upload();
        Server.Faults.IsOffline = true;
        device.Cook.MaxLevel = 8;
        device.Get<StorageManager>().CountAllAsPlay();
        // Puts level 8 away under Ada's id while the server is out of reach, which leaves the
        // server at 7.
        device.Get<StorageManager>().PutAway(device.Common.FacebookId);
        device.Dispose();
        Server.Faults.IsOffline = false;

        // Spoils the current save but not the one that was put away.
        preferences.SetString("StorageData", "AAAA");
        device = StartGame(preferences);
        // A player id of 0 shows that the game has started with a fresh save.
        Assert.Equal(0ul, device.Common.PlayerId);
        SignIn(device, "ada");
        // The server has only 7, so 8 proves that the copy put away was found.
        Assert.Equal(8, device.Cook.MaxLevel);
    }

    private static void SignIn(TestDevice device, string name)
    {
        var exchange = device.Get<ProfileExchange>();
        bool? isSignedIn = null;
        device.Get<AccountManager>().LoginWithFacebook(SignIn(name), result => isSignedIn = result);
        // The sign-in either reports its end or stops at a question; without the second condition
        // a conflict would keep this waiting.
        device.Until(() => isSignedIn is not null || exchange.InConflict);
        if (exchange.InConflict)
            exchange.ResolveProfileConfictWithServer();
        // Only success ends this wait, so a failed sign-in does not pass unnoticed.
        device.Until(() => isSignedIn == true);
    }
}
