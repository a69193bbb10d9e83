/*
 * Plays several computers against one local server in a single process and checks which level goes
 * on after sign-ins, sign-outs, faults and sudden ends. A computer is a name with a folder of its
 * own, and StartAnew opens a game on that folder, so what was saved there carries over. Tests
 * script the games, change the server's faults between steps, and compare LevelOf and the count of
 * conflict questions with what they expect. A game has to be opened before it is played, and a
 * fault lasts until the test lifts it.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Social;
using Quillo.Game.Store;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Start;

/// <summary>The tables in the README of src/Game/Net, played line by line on some computers with one server.</summary>
public sealed class WhoseKitchenTests : IAsyncLifetime
{
    /// <summary>
    /// A fixed moment, to which _started adds minutes for the server and for new games alike, so no
    /// test depends on the day it runs.
    /// </summary>
    private static readonly DateTimeOffset Now = new(2026, 5, 1, 9, 0, 0, TimeSpan.Zero);

    private const int Pack = 3;

    /// <summary>In minutes.</summary>
    private const int TenDays = 14_400;

    /// <summary>What greets the player lies open then.</summary>
    private const string WayHome = "until UIDecorationMain/PlayButton 3000\nwait 90";

    private const string WayToQuestion = "until Login/PlayButton\nwait 60\ntap Login/PlayButton\nuntil ChooseProgress/Choose/Panel/NewButton 3000";

    private const string ReadNotice = "until Notice/notice 3000\nwait 30\ntap notice/ButtonObject/RetryButton\ngone Notice/notice";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("whose-kitchen");
    private readonly LocalServer _server;
    /// <summary>
    /// The open games by computer. StartAnew puts them in, Close takes them out, and what is left
    /// at the end is disposed of with the test.
    /// </summary>
    private readonly Dictionary<string, ServedGame> _games = [];
    /// <summary>
    /// Counts ProfileConflictEvent over all computers of a test and is never set back, so an
    /// expected 0 means that nobody was asked from the beginning on.
    /// </summary>
    private int _questions;
    /// <summary>
    /// Minutes since Now. StartAnew adds one, so a later start is also later by the clock, and a
    /// test can add more to let days go by.
    /// </summary>
    private int _started;
    /// <summary>
    /// Runs inside the LoginEvent of whichever game signs in, which lets a test break the server
    /// between the login and what follows it. It stays set until somebody clears it.
    /// </summary>
    private Action? _atLogin;

    /// <summary>
    /// The clock is a function that reads _started at each call, so the server's time moves along
    /// with the games although the server is made once.
    /// </summary>
    public WhoseKitchenTests() => _server = new LocalServer(
        files: null, new ApiSetup(Path.Combine(_folder.FullName, "game.db"), static () => "secret", () => Now.AddMinutes(_started)));

    public Task InitializeAsync() => _server.StartAsync();

    public async Task DisposeAsync()
    {
        // Games go first, while their server is still there, then the server, and last the folder,
        // which holds the saves and the database.
        foreach (var game in _games.Values)
            game.Dispose();
        await _server.DisposeAsync();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void Whoever_signs_in_or_out_keeps_what_was_there()
    {
        const int adas = 1031, brunos = 2031, guests = 3021;
        Begin("first", adas);
        Begin("second", brunos);
        Assert.Equal(adas, SignIn("first", "ada"));
        Assert.Equal(brunos, SignIn("second", "bruno"));
        Close("second");

        // The level stays Ada's 1031 after she signs out. Bruno then gets his 2031 from the
        // server, and when she comes back she gets 1031 again, all without a question.
        Assert.Equal(adas, SignOut("first"));
        Assert.Equal(brunos, SignIn("first", "bruno"));
        Assert.Equal(brunos, SignOut("first"));
        Assert.Equal(adas, SignIn("first", "ada"));
        Assert.Equal(brunos, Restart("second"));

        Assert.Equal(adas, SignOut("first"));
        // Chidi has no kitchen yet, so a notice comes before the home and the level is 0 rather
        // than the 1031 that lay here.
        Assert.Equal(0, SignIn("first", "chidi", $"{ReadNotice}\n{WayHome}"));
        Assert.Equal(0, Restart("first"));
        Assert.Equal(0, SignOut("first"));
        Assert.Equal(adas, SignIn("first", "ada"));
        Assert.Equal(0, _questions);

        // Nothing but this computer leads to what a guest has played.
        Begin("third", guests);
        // The guest's 3021 and Ada's 1031 have nothing in common, so the script stops at the
        // question and leaves it unanswered.
        SignIn("third", "ada", "until ChooseProgress/Choose/Panel/OldButton 3000");
        Assert.Equal(1, _questions);
    }

    /// <summary>The guest's kitchen or the other one goes on: what was paid comes there.</summary>
    [Theory]
    [InlineData("NewButton", 2031)]
    [InlineData("OldButton", 1031)]
    public void What_a_guest_has_paid_comes_to_whoever_signs_in(string kept, int level)
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        Close("first");

        // This computer has never seen Ada's account, so its 2031 belongs to a guest when Pay
        // takes the money. NewButton keeps that 2031 and OldButton brings Ada's 1031, and the
        // purchase has to be served in both cases.
        Begin("second", 2031);
        Pay("second");
        Assert.Equal(level, SignIn("second", "ada", $"""
            until ChooseProgress/Choose/Panel/{kept} 3000
            wait 60
            tap ChooseProgress/Choose/Panel/{kept}
            until ChooseProgress/Sure/Panel/SureButton
            wait 60
            tap ChooseProgress/Sure/Panel/SureButton
            {WayHome}
            """));
        TakeServed("second");
    }

    /// <summary>Ada has signed out meanwhile, and somebody else plays.</summary>
    [Fact]
    public void What_somebody_with_an_account_has_paid_waits_for_them()
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        Pay("first");
        // Pay has put the server back online, so it is taken away again here. Otherwise the
        // restart could deliver the purchase to Ada before she signs out.
        _server.Faults.IsOffline = true;
        Restart("first");
        SignOut("first");
        _server.Faults.IsOffline = false;
        // The extra 300 frames give a purchase handed to the wrong person time to show up. Ada can
        // only be served at the end if Bruno has not used it up.
        Assert.Equal(0, SignIn("first", "bruno", $"{ReadNotice}\n{WayHome}\nwait 300"));
        SignOut("first");
        Assert.Equal(1031, SignIn("first", "ada"));
        TakeServed("first");
    }

    /// <summary>Tomorrow, "Sign in" asks who it is.</summary>
    [Theory]
    [InlineData(ServerFault.Offline, "until SaveProgress/Root/Buttons/FBSignButton 3000\nwait 60")]
    [InlineData(ServerFault.Hung, "wait 60")]
    public void A_sign_in_that_failed_or_never_ended_is_forgotten(ServerFault fault, string then)
    {
        Begin("first", 1031);
        _server.Faults.Set(fault);
        // The level returned here is of no interest. The next SignIn closes this game and opens
        // another on the same folder, which must ask again who it is instead of going on with
        // Bruno.
        SignIn("first", "bruno", then);
        _server.Faults.Set(ServerFault.None);
        Assert.Equal(1031, SignIn("first", "ada"));
    }

    /// <summary>Nobody gets the kitchen of whoever was here before because one answer was lost.</summary>
    [Theory]
    [InlineData("bruno", 2031, "")]
    [InlineData("chidi", 0, ReadNotice)]
    public void A_sign_in_that_fails_half_way_can_be_tried_again(string person, int level, string first)
    {
        BeginWithBothKnown();
        // The refusal is set up once the login has succeeded, so it hits the profile request and
        // not the login. The action then clears itself, and the second tap on the sign-in button
        // gets through.
        _atLogin = () =>
        {
            _server.Faults.Refuse(nameof(CGetProfile), ErrorCode.UnknownError);
            _atLogin = null;
        };
        SignIn("first", person, $"""
            until SaveProgress/Root/Buttons/FBSignButton 3000
            wait 60
            {first}
            tap Buttons/FBSignButton
            {WayHome}
            """);
        Assert.Equal((level, 0), (LevelOf("first"), _questions));
    }

    /// <summary>Ada's game ends while the server gets her kitchen, for the first time or once more.</summary>
    [Theory]
    [InlineData("bruno", 2031, "")]
    [InlineData("chidi", 0, ReadNotice)]
    public void Whoever_comes_after_a_sudden_end_does_not_get_the_kitchen_that_lies_there(string person, int level, string first)
    {
        BeginWithBothKnown();
        // Leaves an upload without an answer in Ada's kitchen, so the next person signs in over a
        // save that this computer can't know to be on the server.
        EndWhileUploading("first");
        Assert.Equal(level, SignIn("first", person, $"{first}\n{WayHome}"));
        Close("first");
        Assert.Equal((1031, 0), (SignIn("third", "ada"), _questions));
    }

    /// <summary>The server lets people sign in, but takes no kitchen.</summary>
    [Theory]
    [InlineData("bruno", 2031, "")]
    [InlineData("chidi", 0, ReadNotice)]
    public void What_the_server_does_not_take_waits_for_whoever_has_played_it(string person, int level, string first)
    {
        const int last = 3021;
        BeginWithBothKnown();
        _server.Faults.IsOffline = true;
        Reach("first", last);
        Restart("first");
        _server.Faults.IsOffline = false;
        // An empty script returns right after the person is tapped, so the loop below can begin to
        // refuse before the sign-in has gone far.
        SignIn("first", person, "");
        // The refusal is renewed before each of the 300 frames, so that uploads tried again in
        // this time are turned down as well.
        for (var frame = 0; frame < 300; frame++)
        {
            _server.Faults.Refuse(nameof(CUpdateProfile), ErrorCode.UnknownError);
            _games["first"].Play("wait 1");
        }

        _games["first"].Play($"{first}\n{WayHome}");
        Assert.Equal(level, Restart("first"));
        SignOut("first");
        // 3021 was played offline and refused afterwards, so this computer alone had it. It must
        // come back here without a question, and the third computer then proves that it has
        // reached the server at last.
        Assert.Equal((last, 0), (SignIn("first", "ada"), _questions));
        Close("first");
        Assert.Equal(last, SignIn("third", "ada"));
    }

    /// <summary>The first computer does not know that the server has got its last upload.</summary>
    [Fact]
    public void Nobody_chooses_when_the_other_kitchen_has_all_that_this_one_has()
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        EndWhileUploading("first");
        SignIn("second", "ada");
        Reach("second", 2031);
        Close("second");
        // The second computer went on from the very save whose upload was never confirmed here.
        // Its 2031 therefore contains all that lies on this disk, and it can take over without a
        // question.
        Assert.Equal((2031, 0), (Restart("first"), _questions));
    }

    /// <summary>
    /// The home notes much by itself after a tap, also where the game was only opened without the server, or left open overnight. Energy
    /// comes back, and what yesterday's orders and ended events still owe is paid.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_chooses_who_has_only_looked_at_the_home(bool isClosed)
    {
        Begin("first", 2031);
        SignIn("first", "ada");
        _games["first"].Play("set 1003 1\nset 1006 1\ntasks done\nleaves 60");
        _games["first"].WaitForUpload();
        if (isClosed)
        {
            _server.Faults.IsOffline = true;
            // Moves the server and the next start by ten days together, so yesterday's orders and
            // ended events are due although the clocks agree.
            _started += TenDays;
            Restart("first");
            _games["first"].Play("tap 660 300\nwait 60\nkey Escape\nwait 120");
            Close("first");
            _server.Faults.IsOffline = false;
        }

        SignIn("second", "ada");
        Reach("second", 2061);
        _games["second"].WaitForUpload();
        Close("second");
        if (isClosed)
            Restart("first");
        else
            _games["first"].Play($"clock 90000\n{ReadNotice}\nuntil Notice/notice 3000\nkey Escape\nwait 30\n{ReadNotice}\nwait 1500"); // the key was meant for another window
        Assert.Equal((2061, 0), (LevelOf("first"), _questions));
    }

    /// <summary>The other computer has brought nothing, whether the server had got the level so far or not.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_looks_at_the_home_elsewhere_during_a_level_wins_it_and_has_nothing_to_choose(bool isUploaded)
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        _games["first"].WaitForUpload();
        _games["first"].Play("level 1031\nwait 300\ntap 3 3\nwait 60\nkey Escape\nwait 900");
        // Without this wait the server may lack the level begun here. The outcome has to be the
        // same in both cases.
        if (isUploaded)
            _games["first"].WaitForUpload();
        SignIn("second", "ada");
        _games["second"].WaitForUpload();
        Close("second");
        _games["first"].Play($"""
            until Notice/notice 3000
            wait 120
            {ReadNotice}
            wait 60
            tap Pause/close
            wait 300
            end won
            until MiddleBG/close
            wait 120
            tap MiddleBG/close
            {WayHome}
            wait 600
            """);
        // Winning 1031 leads on to 1041. The second computer only opened the home, so its upload
        // must neither undo the win nor lead to a question, and at its restart it gets 1041 too.
        Assert.Equal((1041, 0), (LevelOf("first"), _questions));
        Close("first");
        Assert.Equal((1041, 0), (Restart("second"), _questions));
    }

    /// <summary>There is no time left to send anything.</summary>
    [Theory]
    [InlineData("wait 1")]
    [InlineData("travel 1\nuntil UIDecorationMain/PlayButton 3000")]
    public void Whoever_shuts_the_laptop_after_a_level_has_won_it_elsewhere_too(string last)
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        _games["first"].WaitForUpload();
        // There is no wait for the upload after the win, and the first game is not played again.
        // The second computer finds 1041 only if the result was sent within these few commands.
        _games["first"].Play($"level 1031\nwait 300\nend won\nuntil LevelCompletedUI/Button/NextButton\n{last}");
        Assert.Equal(1041, SignIn("second", "ada"));
    }

    /// <summary>Frames stop in a minimised window, and somebody plays on elsewhere until they are back. Then energy comes, also in a level.</summary>
    [Theory]
    [InlineData("wait 1")]
    [InlineData("level 1031\nwait 300\ntap 3 3\nwait 60\nkey Escape\nwait 60")]
    public void Whoever_minimises_a_game_finds_everything_elsewhere_and_when_they_are_back(string last)
    {
        const string read = $"until Notice/notice 120\nwait 120\n{ReadNotice}";
        Begin("first", 1031);
        SignIn("first", "ada");
        _games["first"].WaitForUpload();
        Reach("first", 1041);
        _games["first"].Play($"set 1003 1\n{last}");
        _games["first"].Stage.Pause(true);
        // No frames run while the game is paused, so this waits in real time, for a minute at
        // most, until the request under way has ended. Only then may another game be opened and
        // played.
        SpinWait.SpinUntil(static () => !Manager<APIManager>.Instance.IsAsking, TimeSpan.FromMinutes(1));
        Assert.Equal(1041, SignIn("second", "ada"));
        Reach("second", 2031);
        _games["second"].WaitForUpload();
        Close("second");

        // The second computer was played last, so one frame passes in this game before it is told
        // that the pause is over.
        _games["first"].Step();
        _games["first"].Stage.Pause(false);
        // Two notices are read before the front appears, and the game then goes on with the 2031
        // that was played elsewhere.
        _games["first"].Play($"clock 3600\n{read}\n{read}\nuntil Login/PlayButton 3000");
        Assert.Equal((2031, 0), (LevelOf("first"), _questions));
    }

    /// <summary>Its result is on the server, and to close its window is no play.</summary>
    [Theory]
    [InlineData("won", "MiddleBG/close")]
    [InlineData("far", "LevelFailedUI/ui/close")]
    public void Whoever_has_played_elsewhere_since_a_level_ended_here_has_nothing_to_choose(string end, string close)
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().NotFirstPlay = true;
        _games["first"].Play($"level 1031\nwait 300\nend {end}\nuntil {close}\nwait 200");
        // The result must be on the server before the second computer signs in. That one then
        // builds on it, and closing the window here afterwards adds nothing that could compete
        // with 2031.
        _games["first"].WaitForUpload();
        SignIn("second", "ada");
        Reach("second", 2031);
        _games["second"].WaitForUpload();
        _games["first"].Play($"tap {close}\nuntil UIDecorationMain/PlayButton 3000\n{ReadNotice}\n{ReadNotice}\nuntil Login/PlayButton 3000");
        Assert.Equal((2031, 0), (LevelOf("first"), _questions));
    }

    /// <summary>The energy that has come back meanwhile is no play, though they had tapped a moment before.</summary>
    [Fact]
    public void Whoever_shuts_the_laptop_in_a_level_has_nothing_to_choose_when_they_are_back()
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        _games["first"].Play("set 1003 1\nlevel 1031\nwait 300\ntap 3 3\nwait 60\nkey Escape\nwait 60");
        _games["first"].WaitForUpload();
        SignIn("second", "ada");
        Reach("second", 2031);
        _games["second"].WaitForUpload();
        Close("second");
        _games["first"].Play($"clock 3600\nuntil Notice/notice 120\nwait 120\n{ReadNotice}\nwait 300");
        // Only the questions are checked, since the script ends while the level may still be open
        // and no result has been played.
        Assert.Equal(0, _questions);
    }

    /// <summary>The server has what was played later by the clock, but not what was played last.</summary>
    [Fact]
    public void What_was_won_after_the_clock_was_set_back_is_not_lost()
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        // 1041 is won and uploaded with the clock 7200 ahead, and 2031 is won offline after it was
        // set back. By the clock alone, the later win looks older than the save the server already
        // has.
        _games["first"].Play("clock 7200");
        Reach("first", 1041);
        _games["first"].WaitForUpload();
        _games["first"].Play("clock -7200");
        _server.Faults.IsOffline = true;
        Reach("first", 2031);
        Close("first");
        _server.Faults.IsOffline = false;
        SignIn("second", "ada");
        Reach("second", 1051);
        _games["second"].WaitForUpload();
        Close("second");
        // The script succeeds only if the question appears. Neither the 2031 here nor the 1051 on
        // the server may quietly replace the other, and until somebody answers, 2031 stays.
        StartAnew("first").Play(WayToQuestion);
        Assert.Equal(2031, LevelOf("first"));
    }

    /// <summary>What both saves have in common makes neither newer. When the clock was wrong after that, nobody knows.</summary>
    [Theory]
    [InlineData(86400, 0, 0, true)]
    [InlineData(0, 86400, 0, false)]
    [InlineData(0, 86400, 86400, false)]
    public void A_save_is_not_called_newer_for_a_clock_that_was_ahead(int before, int after, int now, bool isKnown)
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        // The clock is ahead by "before" up to the save both sides share, by "after" while 2031 is
        // played offline, and by "now" when the question is shown. Only an error in the first of
        // these leaves the order of the later plays known.
        _games["first"].Play($"clock {before}");
        Reach("first", 1041);
        _games["first"].WaitForUpload();
        Close("first");
        SignIn("second", "ada");
        Reach("second", 1051);
        _games["second"].WaitForUpload();
        Close("second");
        _server.Faults.IsOffline = true;
        Restart("first");
        _games["first"].Play($"clock {after}");
        Reach("first", 2031);
        Close("first");
        _server.Faults.IsOffline = false;
        StartAnew("first").Play($"clock {now}\n{WayToQuestion}");
        var question = new ObjectFinder(_games["first"].Stage);
        // With a known order the sash and a time are shown. Otherwise the sash is missing and the
        // time is there but empty, so the player isn't told something that may be wrong.
        Assert.Equal(isKnown, question.FindShown("Choose/Panel/Newer") is not null);
        Assert.Equal(isKnown, question.FindShown("Choose/Panel/New/Time")!.Get<Label>()!.Text.Length > 0);
        Assert.Equal(2031, ChooseFirst("first"));
    }

    /// <summary>The server had told the time there.</summary>
    [Theory]
    [InlineData(-86400)]
    [InlineData(86400)]
    public void What_was_played_last_is_newer_also_where_the_clock_was_wrong(int error)
    {
        Begin("first", 1031);
        SignIn("first", "ada");
        _games["first"].WaitForUpload();
        _server.Faults.IsOffline = true;
        Restart("first");
        Reach("first", 2031);
        Close("first");
        _server.Faults.IsOffline = false;
        SignIn("second", "ada");
        // The clock is put wrong before the sign-in is used, so 1051 is played under the error but
        // with the server at hand. It was played after the offline 2031, so it must be the one
        // called newer, whether the clock is a day behind or ahead.
        StartAnew("second").Play($"clock {error}\nuntil Login/PlayButton\nwait 60\ntap Login/PlayButton\n{WayHome}");
        Reach("second", 1051);
        _games["second"].WaitForUpload();
        Close("second");
        StartAnew("first").Play($"{WayToQuestion}\nuntil Choose/Panel/Newer");
        Assert.Equal(1051, ChooseFirst("first"));
    }

    /// <summary>The disk took nothing, but the server did. "Play" waits for that, however fast it is tapped.</summary>
    [Theory]
    [InlineData(ServerFault.None)]
    [InlineData(ServerFault.Slow)]
    public void What_only_the_server_has_got_goes_on_at_the_next_start(ServerFault fault)
    {
        LeaveOnServer("first", 2031);
        _server.Faults.Set(fault);
        var game = StartAnew("first");
        var front = new ObjectFinder(game.Stage);
        // Steps frame by frame instead of using a script, so the button can be clicked in the very
        // frame it is first found, without the usual wait of 60.
        for (var frames = 0; front.FindShown("Login/PlayButton") is null; frames++)
        {
            Assert.True(frames < 9000, "The front never shows.");
            game.Step();
        }

        front.FindShown("Login/PlayButton")!.Get<Button>()!.Click();
        for (var frame = 0; frame < 200; frame++)
            game.Step();
        game.Play($"{WayHome}\nwait 300\ngone Notice/notice");
        Assert.Equal((2031, 0), (LevelOf("first"), _questions));
    }

    /// <summary>Coming home is no play: nobody chooses between that and what they have won.</summary>
    [Fact]
    public void What_only_the_server_has_got_goes_on_when_it_is_back()
    {
        LeaveOnServer("first", 2031);
        _server.Faults.IsOffline = true;
        // Offline, the game can only go on from its disk, which still has 1031. The 2031 shows up
        // when the server is back, as a notice that leads to the front and from there to the home.
        Assert.Equal(1031, Restart("first"));
        _server.Faults.IsOffline = false;
        _games["first"].Play("until Notice/notice 9000\nwait 30");
        Assert.Equal("&key.UI_save_copy_found", NoticeController.Opened!.Data.DescString);
        _games["first"].Play("tap notice/ButtonObject/RetryButton\nuntil Login/PlayButton 3000\nwait 60\ntap Login/PlayButton\n" + WayHome);
        Assert.Equal((2031, 0), (LevelOf("first"), _questions));
    }

    /// <summary>The server goes away in the middle of the sign-in, and is back while they cook.</summary>
    [Theory]
    [InlineData("bruno", 2031)]
    [InlineData("chidi", 0)]
    public void Whoever_plays_on_before_the_server_has_answered_does_so_in_a_kitchen_of_their_own(string person, int level)
    {
        BeginWithBothKnown();
        _atLogin = () => _server.Faults.IsOffline = true;
        SignIn("first", person, "wait 60");
        // Cleared before anything else is played, or a later login would take the server away once
        // more.
        _atLogin = null;
        _games["first"].Play("tap Buttons/close\nwait 60\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 9000\nlevel 1011\nwait 300");
        _server.Faults.IsOffline = false;
        _games["first"].Play("wait 2000");
        // Bruno's 2031 may not replace the kitchen in the middle of a level, so the one begun
        // without the server is still at 0 here. His own level comes with the restart below.
        Assert.Equal(0, LevelOf("first"));
        _games["first"].Play("travel 1\nwait 300");
        Assert.Equal((level, 0), (Restart("first"), _questions));
        Close("first");
        Assert.Equal(1031, SignIn("third", "ada"));
    }

    /// <summary>The save on the left goes on, which has the sash if any has it.</summary>
    private int ChooseFirst(string computer)
    {
        _games[computer].Play($"""
            wait 60
            tap Choose/Panel/NewButton
            until Sure/Panel/SureButton
            wait 60
            tap Sure/Panel/SureButton
            {WayHome}
            """);
        return LevelOf(computer);
    }

    /// <summary>The server has the kitchen, but its answer never comes.</summary>
    private void EndWhileUploading(string computer)
    {
        // Manager<T>.Instance is static while several games share the process, so a frame of this
        // game is played before its storage is touched.
        _games[computer].Play("wait 1");
        _server.Faults.Set(ServerFault.Spoilt);
        Manager<StorageManager>.Instance.SyncForceRemote = true;
        // Gives the upload something new to carry. Callers still expect the same result from
        // LevelOf, such as 1031.
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().MaxLevel++;
        _games[computer].Play("wait 300");
        // The server goes away before the game is closed, so nothing sent at the end can get the
        // answer that was held back.
        _server.Faults.Set(ServerFault.Offline);
        Close(computer);
        _server.Faults.Set(ServerFault.None);
    }

    /// <summary>The disk refuses all that comes after the first levels.</summary>
    private void LeaveOnServer(string computer, int level)
    {
        Begin(computer, 1031);
        _games[computer].Play("wait 120");
        // A directory with this name stands where the game would write a file, so saving fails
        // from here on. The wait before it lets 1031 reach the disk, and deleting it after the
        // close lets the next start save again.
        var refusal = Directory.CreateDirectory(Path.Combine(FolderOf(computer), "preferences.part"));
        Reach(computer, level);
        Close(computer);
        refusal.Delete();
    }

    /// <summary>The money is taken, and then the server can't be reached any more until the game is closed.</summary>
    private void Pay(string computer)
    {
        _games[computer].Play("wait 1");
        Manager<StoreUIModel>.Instance.Purchase(Pack);
        _games[computer].Play("until Till/Panel/Sale/PayButton\nwait 60\ntap Till/Panel/Sale/PayButton");
        // Comes after the tap on the pay button, so the payment goes through but the game can't
        // finish the purchase before it is closed.
        _server.Faults.IsOffline = true;
        _games[computer].Play("wait 60");
        Close(computer);
        _server.Faults.IsOffline = false;
    }

    private void TakeServed(string computer) => _games[computer].Play("until shopPurchase/Main/Button 3000");

    /// <summary>Bruno has a kitchen elsewhere, and Ada has just signed out here, where hers lies.</summary>
    private void BeginWithBothKnown()
    {
        // The second game is closed and the first stays open at the home, with nobody signed in.
        // Callers may go on with either one by name.
        Begin("second", 2031);
        SignIn("second", "bruno");
        Close("second");
        Begin("first", 1031);
        SignIn("first", "ada");
        SignOut("first");
    }

    private void Begin(string computer, int level)
    {
        Directory.CreateDirectory(FolderOf(computer));
        Restart(computer);
        Reach(computer, level);
    }

    /// <summary>What changes without a tap is no play.</summary>
    private void Reach(string computer, int level) => _games[computer].Play($"tap 3 3\nreach {level}");

    private int Restart(string computer)
    {
        StartAnew(computer).Play("until Login/PlayButton\nwait 60\ntap Login/PlayButton\n" + WayHome);
        return LevelOf(computer);
    }

    /// <summary>On the front, after a break.</summary>
    private int SignIn(string computer, string person, string then = WayHome)
    {
        StartAnew(computer).Play($"""
            until Login/SaveProgressButton
            wait 60
            tap Login/SaveProgressButton
            until SaveProgress/Root/Buttons/FBSignButton
            wait 60
            tap Buttons/FBSignButton
            until People/{person}
            wait 60
            tap People/{person}
            {then}
            """);
        return LevelOf(computer);
    }

    private int SignOut(string computer)
    {
        _games[computer].Play("wait 1");
        // Logs out directly instead of through the settings, then confirms and goes home again.
        // The game must be open already, unlike for SignIn, which starts a new one.
        GlobalSystem<FaceBookSubSystem>.Instance.Logout();
        _games[computer].Play("until ButtonGroup/ButtonOK\nwait 30\ntap ButtonGroup/ButtonOK\nuntil Login/PlayButton\nwait 60\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 3000");
        return LevelOf(computer);
    }

    private void Close(string computer)
    {
        if (_games.Remove(computer, out var game))
            game.Dispose();
    }

    private ServedGame StartAnew(string computer)
    {
        Close(computer);
        // Close has disposed of the old game by now, so two games never use one folder. The new
        // one begins a minute later than the last start.
        var game = _games[computer] = new ServedGame(_server, FolderOf(computer), Now.AddMinutes(++_started));
        // Subscribes anew for each game, right after it is made and before a script can sign
        // anybody in.
        Manager<EventManager>.Instance.Subscribe<ProfileConflictEvent>(_ => _questions++);
        Manager<EventManager>.Instance.Subscribe<LoginEvent>(_ => _atLogin?.Invoke());
        return game;
    }

    private string FolderOf(string computer) => Path.Combine(_folder.FullName, computer);

    /// <summary>The cell that comes after the last one that was won.</summary>
    private int LevelOf(string computer)
    {
        _games[computer].Play("wait 1");
        var highest = Manager<StorageManager>.Instance.GetStorage<StorageCook>().MaxLevel;
        // MaxLevel is the last level won, so the next one on the main road is given, and 0 stands
        // for a kitchen where nothing has been won.
        return highest == 0 ? 0 : CommonUtils.GetNextLevelOnMainRoad(highest);
    }
}
