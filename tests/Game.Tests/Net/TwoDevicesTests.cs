/*
 * Plays one Facebook account on several devices against one server, and checks when the player is
 * asked which save to keep and whether the choice lasts. MaxLevel is the mark by which a save is
 * recognised. The helpers at the end sign in, set a level and upload, and Choose answers the
 * question. A device gets on only while its frames are stepped, which Until, Run and Get do, so
 * the order of these calls decides what each device has seen.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Social;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

/// <summary>One player with a game at home and one on the road.</summary>
public sealed class TwoDevicesTests : ServerTest
{
    private const string Ada = "ada";

    private readonly TestDevice _home;
    private readonly TestDevice _road;
    /// <summary>
    /// Counts the questions on _home and _road together. A device that is started within a test has
    /// to be subscribed there.
    /// </summary>
    private int _questions;

    public TwoDevicesTests()
    {
        _home = StartGame();
        _road = StartGame();
        foreach (var device in new[] { _home, _road })
            device.Get<EventManager>().Subscribe<ProfileConflictEvent>(_ => _questions++);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_chooses_a_save_once_and_goes_on_with_it_on_both_devices(bool takesServer)
    {
        // Ada's save on the server has level 30, while the road reaches 5 as a player of its own.
        // Signing in there brings the two together.
        PlayAtHome(level: 30);
        _road.Cook.MaxLevel = 5;
        Assert.True(_road.Login());
        SignInOnRoad(takesServer);

        var level = takesServer ? 30 : 5;
        Assert.Equal(level, _road.Cook.MaxLevel);
        // Whichever save is chosen, the road takes over the player of the home device but keeps
        // its own device id.
        Assert.Equal((Ada, _home.Common.PlayerId), (_road.Common.FacebookId, _road.Common.PlayerId));
        Assert.NotEqual(_home.Common.DeviceId, _road.Common.DeviceId);

        // One more than the chosen level, 31 or 6, is in neither of the first two saves, so it can
        // later come only from this upload.
        _road.Cook.MaxLevel = level + 1;
        _road.Upload();
        Assert.Equal(1, _questions);

        // At home the game is logged out, and stays so until the player wants it back.
        var isToldSo = false;
        _home.Get<EventManager>().Subscribe<AccountLoginOtherDeviceEvent>(_ => isToldSo = true);
        // Steps 12,001 frames, in which the home device has to find out by itself that the account
        // is in use elsewhere.
        _home.Run(seconds: 200);
        Assert.True(isToldSo);
        Assert.False(_home.Get<AccountManager>().HasLogin);
        Assert.True(_road.Get<AccountManager>().HasLogin);

        // The server knows all that was played there.
        Assert.True(SignIn(_home));
        // With the road's save this is 6, although home had reached 30: the later save wins, not
        // the higher level.
        Assert.Equal(level + 1, _home.Cook.MaxLevel);
        _home.Upload();
        Assert.True(_home.Login());
        Assert.Equal(1, _questions);
    }

    /// <summary>The game was closed over the question. The token of the last run still holds.</summary>
    [Fact]
    public void An_open_choice_is_asked_again_before_the_next_game()
    {
        PlayAtHome(level: 30);
        _road.Cook.MaxLevel = 5;
        Assert.True(_road.Login());
        _road.Get<AccountManager>().BindFacebookWithServer(SignIn(Ada), static _ => { });
        _road.Until(() => _road.Get<ProfileExchange>().InConflict);

        // The same preferences make this the next start of the same installation, with the
        // question still open.
        var next = StartGame(_road.Get<PreferenceStore>());
        var questions = 0;
        next.Get<EventManager>().Subscribe<ProfileConflictEvent>(_ => questions++);
        Assert.True(next.Get<AccountManager>().HasLogin);
        bool? result = null;
        // The Login of TestDevice would wait for the end, which comes only after the choice, so
        // the call is made directly.
        next.Get<AccountManager>().Login(success => result = success);
        Choose(next, takesServer: true);
        next.Until(() => result == true);
        // 30 is the server's save; the road itself had 5.
        Assert.Equal((1, 30), (questions, next.Cook.MaxLevel));
        Assert.True(next.Login());
        Assert.Equal(1, questions);
    }

    /// <summary>A game that was left open notes things by itself. Nobody misses them, then or at the next start.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_what_was_played_is_asked_about(bool isStartedAnew)
    {
        _home.Get<StorageManager>().IsPlayed = true;
        PlayAtHome(level: 30);
        PlayOnRoad(level: 31);
        // A change without any tap, made while the server already has the newer level 31.
        _home.Common.InviteCode = "noted by itself";
        _home.Run(seconds: 2);

        var home = isStartedAnew ? StartGame(_home.Get<PreferenceStore>()) : _home;
        // If the game was not started anew, it is now subscribed twice and would count a question
        // double. Only zero is checked after this.
        home.Get<EventManager>().Subscribe<ProfileConflictEvent>(_ => _questions++);
        Assert.True(SignIn(home));
        Assert.Equal((31, 0), (home.Cook.MaxLevel, _questions));

        PlayOnRoad(level: 32);
        home.Get<StorageManager>().IsPlayed = true;
        home.Get<ProfileExchange>().BeginLevel();
        // A press within a level makes what follows count as played, so level 33 now stands
        // against the server's 32 and the player has to be asked.
        home.Stage.Pointer.Report(default, down: true);
        home.Run(seconds: 1);
        home.Cook.MaxLevel = 33;
        home.Get<ProfileExchange>().EndLevel();
        home.Get<AccountManager>().LoginWithFacebook(SignIn(Ada), null);
        Choose(home, takesServer: false);
        Assert.Equal(33, home.Cook.MaxLevel);
    }

    /// <summary>The server gives it only once, and no tap need have led to it.</summary>
    [Fact]
    public void A_gift_that_was_taken_here_is_asked_about()
    {
        _home.Get<StorageManager>().IsPlayed = true;
        PlayAtHome(level: 30);
        PlayOnRoad(level: 31);
        // OpenClaims is given no device and works in the game that was entered last, so a frame of
        // _home has to come before it.
        _home.Run(seconds: 2);
        var claims = new OpenClaims("gift");
        claims.Replace("1", "gems");
        claims.Take("1");
        _home.Get<AccountManager>().LoginWithFacebook(SignIn(Ada), null);
        Choose(_home, takesServer: false);
        Assert.Equal(1, _questions);
    }

    /// <summary>The player has not taken it yet. What the server has not given yet is asked for again.</summary>
    [Theory]
    [InlineData("gems", true)]
    [InlineData("", false)]
    public void A_present_that_came_here_without_a_tap_is_asked_about(string content, bool isAsked)
    {
        _home.Get<StorageManager>().IsPlayed = true;
        PlayAtHome(level: 30);
        PlayOnRoad(level: 31);
        _home.Run(seconds: 2);
        new OpenClaims("coupon").Keep("1", content);
        bool? isSignedIn = null;
        _home.Get<AccountManager>().LoginWithFacebook(SignIn(Ada), success => isSignedIn = success);
        // Waits for either outcome, as the sign-in does not report success while a question is
        // open.
        _home.Until(() => _home.Get<ProfileExchange>().InConflict || isSignedIn == true);
        Assert.Equal(isAsked, _home.Get<ProfileExchange>().InConflict);
    }

    /// <summary>The game was killed when the server had just stored its first copy.</summary>
    [Fact]
    public void Nobody_is_asked_about_a_first_copy_whose_answer_never_came()
    {
        Server.Faults.Refuse(nameof(CGetProfile), ErrorCode.UnknownError);
        _home.Login();
        var server = _home.Get<APIManager>();
        _home.Get<ProfileExchange>().CreateProfile(null);
        // Waits without stepping a frame: the server gets the request, but the game never deals
        // with the answer, just as if it had been killed.
        SpinWait.SpinUntil(() => !server.IsAsking);
        Server.Faults.Refuse(nameof(CCreateProfile), ErrorCode.ProfileExistsError);

        var next = StartGame(_home.Get<PreferenceStore>());
        next.Get<EventManager>().Subscribe<ProfileConflictEvent>(_ => _questions++);
        // The game has moved on since the copy on the server, which must still be known as its
        // own: level 5 stays, and nobody is asked.
        next.Cook.MaxLevel = 5;
        Assert.True(next.Ends(next.Get<ProfileExchange>().GetOrCreateProfile));
        Assert.Equal((5, 0), (next.Cook.MaxLevel, _questions));
    }

    /// <summary>The server has lost its state, and the game on the road was the first to bring a copy, and to go on with it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void Nobody_goes_back_to_an_older_copy_without_a_question(int changes)
    {
        PlayOnRoad(level: 30);
        // Home takes over level 30 from the road and plays on to 31, so the road is left with the
        // older copy.
        Assert.True(SignIn(_home));
        _home.Cook.MaxLevel = 31;
        _home.Get<StorageManager>().CountAllAsPlay();
        _home.Upload();
        LoseServerState();
        Assert.True(SignIn(_road));
        // With 100 changes the older copy has been changed more often than the one at home, so the
        // number of changes alone must not decide.
        for (var change = 1; change <= changes; change++)
            _road.Cook.LastLevel = change;
        _road.Upload();
        _home.Get<AccountManager>().LoginWithFacebook(SignIn(Ada), null);
        Choose(_home, takesServer: false);
        Assert.Equal(31, _home.Cook.MaxLevel);
    }

    /// <summary>The computer on which that was played is gone, too. On another one, somebody has only looked at it since.</summary>
    [Fact]
    public void Whoever_has_the_last_copy_of_what_was_played_elsewhere_keeps_it()
    {
        var desk = StartGame();
        // Each device signs in before it plays and so goes on from the one before: 29, 30, 31.
        Play(desk, level: 29);
        Play(_road, level: 30);
        Play(_home, level: 31);
        // The desk takes level 31 from the server without having played it. After the loss it
        // brings the only copy of it that this test still uses.
        Assert.True(SignIn(desk));
        LoseServerState();
        // The road is first at the empty server and brings its older level 30.
        Assert.True(SignIn(_road));
        desk.Get<AccountManager>().LoginWithFacebook(SignIn(Ada), null);
        Choose(desk, takesServer: false);
        Assert.Equal(31, desk.Cook.MaxLevel);
    }

    [Fact]
    public void What_was_played_last_is_on_the_server_when_the_game_has_been_closed()
    {
        PlayAtHome(level: 30);
        _home.Cook.MaxLevel = 31;
        // Nothing has uploaded level 31 explicitly, so closing the game has to do it.
        _home.Dispose();
        Assert.True(SignIn(_road));
        Assert.Equal((31, 0), (_road.Cook.MaxLevel, _questions));
    }

    /// <summary>
    /// Logs in by device first and then binds the account, which makes the home player Ada's. It
    /// fits only while the server has no other save of hers, since a question would keep Ends
    /// waiting.
    /// </summary>
    private void PlayAtHome(int level)
    {
        Assert.True(_home.Login());
        _home.Cook.MaxLevel = level;
        Assert.True(_home.Ends(result => _home.Get<AccountManager>().BindFacebookWithServer(SignIn(Ada), result)));
        _home.Upload();
    }

    /// <summary>
    /// Signs in before setting the level, so that the change builds on the server's latest save and
    /// raises no question.
    /// </summary>
    private void PlayOnRoad(int level)
    {
        Assert.True(SignIn(_road));
        _road.Cook.MaxLevel = level;
        _road.Upload();
    }

    /// <summary>
    /// Unlike PlayOnRoad, this counts the change as played, though no tap was made.
    /// </summary>
    private static void Play(TestDevice device, int level)
    {
        Assert.True(SignIn(device));
        device.Cook.MaxLevel = level;
        device.Get<StorageManager>().CountAllAsPlay();
        device.Upload();
    }

    /// <summary>
    /// The sign-in reports success only after the choice, so the result is awaited last.
    /// </summary>
    private void SignInOnRoad(bool takesServer)
    {
        bool? result = null;
        _road.Get<AccountManager>().BindFacebookWithServer(SignIn(Ada), success => result = success);
        Choose(_road, takesServer);
        _road.Until(() => result == true);
    }

    /// <summary>
    /// Waits until the sign-in reports its end. Where a question is expected, start it directly and
    /// call Choose instead.
    /// </summary>
    private static bool SignIn(TestDevice device) =>
        device.Ends(result => device.Get<AccountManager>().LoginWithFacebook(SignIn(Ada), result));

    /// <summary>
    /// Waiting for the conflict is a check in itself, as the test cannot go on without one. With
    /// takesServer the server's save is kept, otherwise the device's own.
    /// </summary>
    private static void Choose(TestDevice device, bool takesServer)
    {
        var exchange = device.Get<ProfileExchange>();
        device.Until(() => exchange.InConflict);
        exchange.ResolveProfileConfict(exchange.InConflictProfile!, takesServer);
    }
}
