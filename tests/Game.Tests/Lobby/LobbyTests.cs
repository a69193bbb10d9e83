/*
 * Plays the whole game through short scripts handed to Play and checks what the buttons around the
 * room show, in which order they stand and how they react to taps and the back key. Most tests
 * wait for UIDecorationMain, add a LobbyButton of their own to the shared list in
 * Manager<LobbyButtons>.Instance and wait until the screen has picked it up. What a button shows
 * comes from the delegates it was given, so a test changes a captured variable, waits, and reads
 * the label again. Discs and Window look at the scene as it stands at that moment, so they may be
 * used only once the main window is open.
 */
using System.Numerics;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Tests;
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Lobby.Buttons;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Start.Privacy;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Lobby;

/// <summary>How the buttons around the room share the little room there is.</summary>
public sealed class LobbyTests : WholeGameTest
{
    private SceneObject Window => UIDecorationMain.Object;

    /// <summary>
    /// Asked for at each use and not kept, because a test may go through the start of the game more
    /// than once. A missing window passes the cast as null and fails only at the first access to
    /// it.
    /// </summary>
    private static UIDecorationMainController UIDecorationMain => (UIDecorationMainController)CookingDataUtils.GetMainUI()!;

    [Fact]
    public void The_back_key_closes_the_menu_before_it_asks_whether_to_leave()
    {
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain");
        TakeDailyGift();
        // With the list open, Escape may only close the list; the check after this would find the
        // notice if the same key press had gone further.
        Play("reach 2011\nwait 70\ntap TopUI/IntegrationButton\nuntil IntegrationUI/List\nkey Escape\ngone IntegrationUI/List");
        Assert.Null(new ObjectFinder(Stage).FindShown("Notice/notice"));
        // Nothing is left to close now, so the same key brings up the question.
        Play("key Escape\nuntil Notice/notice");
    }

    [Fact]
    public void What_finds_no_place_folds_up()
    {
        Play("""
            until PlayButton
            tap PlayButton
            until UIDecorationMain
            lobby
            wait 70
            """);
        // Discs leaves out "More", so these are the buttons that found a place of their own.
        // Others, such as Sample_packs, are reached through the tray of More further down.
        Assert.Equal(["ShopButton", "Sample_daily", "Sample_tasks", "Sample_album"], Discs("LeftUI"));
        Assert.Equal(["Sample_ride", "Sample_combo", "Sample_evening", "Sample_cup"], Discs("ActivityUI"));

        // The tray counts as something to close: Escape folds it up and must not bring up the
        // notice as well.
        Play("""
            tap LeftUI/More/Disc
            wait 10
            key Escape
            gone LeftUI/More/Tray
            """);
        Assert.Null(new ObjectFinder(Stage).FindShown("Notice/notice"));

        // A tap on a button inside the tray has to close the tray too, without a key.
        Play("""
            wait 30
            tap LeftUI/More/Disc
            wait 10
            tap Tray/Row/Sample_packs
            gone LeftUI/More/Tray
            """);
    }

    [Fact]
    public void A_button_is_new_until_it_is_tapped()
    {
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain\nwait 10");
        // Two buttons, so that the test can tell the tapped one from its neighbour: tasks loses
        // its New, while album must still have it afterwards.
        foreach (var name in new[] { "tasks", "album" })
            Manager<LobbyButtons>.Instance.All.Add(new LobbyButton(name, LobbyPlace.Yours, "LobbyAtlas/disc-" + name, static () => { }));
        Play("until LeftUI/tasks/New\nwait 120");
        Play("tap LeftUI/tasks\ngone LeftUI/tasks/New\nuntil LeftUI/album/New");
    }

    [Fact]
    public void A_player_with_another_save_has_not_seen_the_buttons_yet()
    {
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain\nwait 10");
        Manager<LobbyButtons>.Instance.All.Add(new LobbyButton("tasks", LobbyPlace.Yours, "LobbyAtlas/disc-tasks", static () => { }));
        Play("until LeftUI/tasks/New\nwait 120\ntap LeftUI/tasks\ngone LeftUI/tasks/New");
        // The added button is not added again after this, so the test relies on the list outliving
        // "clear", while the note that the button was tapped must not.
        Play("clear");
        // The agreement is written back by hand before the game is played on to PlayButton a
        // second time.
        Manager<PreferenceStore>.Instance.SetInt(PrivacyModel.AgreedKey, 1);
        Play("until PlayButton\ntap PlayButton\nuntil LeftUI/tasks/New");
    }

    [Fact]
    public void A_button_is_no_longer_new_when_its_window_has_opened_by_another_way()
    {
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain\nwait 10");
        // The button itself is never tapped here. Its Window names what the script opens directly,
        // and that link alone has to take New away.
        Manager<LobbyButtons>.Instance.All.Add(new LobbyButton("set", LobbyPlace.Yours, "LobbyAtlas/disc-tasks", static () => { }) { Window = "Common/Set" });
        Play("until LeftUI/set/New\nwait 120\nopen Common/Set\nwait 30\nkey Escape\ngone LeftUI/set/New");
    }

    [Fact]
    public void A_count_goes_when_its_event_has_ended_and_a_prize_waits()
    {
        // Both lambdas below capture this variable, so setting it later ends the event for a
        // button that is already on the screen.
        var isOver = false;
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain\nwait 10");
        Manager<LobbyButtons>.Instance.All.Add(new LobbyButton("race", LobbyPlace.Event, "LobbyAtlas/disc-race", static () => { })
        {
            Progress = () => isOver ? null : "0/30",
            CanTake = () => isOver,
            Stock = static () => (3, 5),
        });
        Play("until ActivityUI/race\nwait 70");
        // The ribbon takes the text of Progress as it is, and the pair (3, 5) from Stock is
        // written as "3/5".
        Assert.Equal(("0/30", "3/5"), (Ribbon(), Window.Find("ActivityUI/race/Stock")!.GetInTree<Label>()!.Text));
        isOver = true;
        // The buttons look around only about once a second, so the change needs a wait before it
        // can be read.
        Play("wait 130");
        // Progress now gives null and CanTake true, which turns the ribbon to "Collect". The stock
        // is only switched off: Find still returns it, and ActiveSelf tells the difference.
        Assert.Equal(("Collect", false), (Ribbon(), Window.Find("ActivityUI/race/Stock")!.ActiveSelf));

        string Ribbon() => Window.Find("ActivityUI/race")!.FindDeep("Text")!.Get<Label>()!.Text;
    }

    [Fact]
    public void What_the_last_level_has_brought_rises_only_once()
    {
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain\nwait 10");
        // TakeGain answers 14 however often it is asked, so it is up to the button not to show the
        // same gain twice.
        Manager<LobbyButtons>.Instance.All.Add(new LobbyButton("race", LobbyPlace.Event, "LobbyAtlas/disc-race", static () => { }) { TakeGain = static () => 14 });
        Play("until ActivityUI/race/Gain\ngone ActivityUI/race/Gain");
        // Switching the column off and on again is what could start the rise a second time.
        Window.Find("ActivityUI")!.SetActive(false);
        Play("wait 10");
        Window.Find("ActivityUI")!.SetActive(true);
        Play("wait 10\ngone ActivityUI/race/Gain 0");
    }

    [Fact]
    public void A_button_tells_the_same_time_as_its_window()
    {
        // The button reads this through its lambda, so the loop can set a new time without adding
        // a new button.
        var left = 2 * 86_400;
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain\nwait 10");
        Manager<LobbyButtons>.Instance.All.Add(new LobbyButton("race", LobbyPlace.Event, "LobbyAtlas/disc-race", static () => { }) { SecondsLeft = () => left });
        Play("until ActivityUI/race\nwait 70");
        // The minutes lie on both sides of the half hour and close to both ends of the hour, so a
        // button that rounded differently from the window would be caught. For 59 the time left is
        // 172,800 + 3,540 = 176,340 seconds.
        foreach (var minutes in new[] { 59, 31, 29, 1 })
        {
            left = (2 * 86_400) + (minutes * 60);
            Play("wait 70");
            // SecondsLeft counts in seconds and the formatter takes milliseconds, hence the
            // factor.
            Assert.Equal(CommonUtils.FormatLongToTimeStr(left * 1000L), Window.Find("ActivityUI/race")!.FindDeep("Text")!.Get<Label>()!.Text);
        }
    }

    [Fact]
    public void Nothing_is_thrown_away_while_the_player_looks_at_the_room()
    {
        Play("""
            until PlayButton
            tap PlayButton
            until UIDecorationMain
            """);
        TakeDailyGift();
        // The long wait at the end lets the room and its buttons come to rest, since whatever is
        // still being built would count as an allocation in the measurement.
        Play("""
            reach 1061
            room 10002 1 5
            until UIDecorationMain/PlayButton
            wait 300
            """);

        // More than two seconds: the buttons have a look around every second.
        Assert.Equal(0, Allocations.OfEach(() => Host.Run(130)));
    }

    /// <summary>The attic's ceiling reaches up to where the discs stand, but not below them.</summary>
    [Fact]
    public void Events_stand_beside_what_can_be_furnished()
    {
        Play("until PlayButton\ntap PlayButton\nuntil UIDecorationMain\nreach 1061\nroom 10004 1 3\nuntil UIDecorationMain/PlayButton");
        foreach (var name in new[] { "one", "two", "three", "four" })
            Manager<LobbyButtons>.Instance.All.Add(new LobbyButton(name, LobbyPlace.Event, "LobbyAtlas/disc-race", static () => { }));
        Play("wait 600");
        // The four added events stand in the order in which they were added, with the game's own
        // button below them, and none has been folded away.
        Assert.Equal(["one", "two", "three", "four", "CookingFundButton"], Discs("ActivityUI"));

        // On its way in, the column swings a little too far.
        Window.Find("ActivityUI")!.Transform.AnchoredPosition -= new Vector2(40, 0);
        // Gives the buttons time to look around while the column stands 40 too far to the left;
        // the same five must still have their places.
        Play("wait 70");
        Assert.Equal(["one", "two", "three", "four", "CookingFundButton"], Discs("ActivityUI"));
    }

    /// <summary>From the highest to the lowest.</summary>
    private IEnumerable<string> Discs(string side) => Window.Find(side)!.Children
        .Where(static child => child.ActiveSelf && child.Name != "More")
        .OrderByDescending(static child => child.Transform.Position.Y)
        .Select(static child => child.Name);
}
