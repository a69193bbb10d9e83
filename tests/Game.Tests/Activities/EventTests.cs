/*
 * Sends records of events as the server would and checks when an event opens, what a won level
 * adds and how its rounds end. Tell passes Samples to ActivityModel; Ride is then asked what it
 * made of them, and Save shows what was stored for the current round. Tests about other events use
 * EventRounds.Tell, which takes the event's folder. The level reached by script matters as much as
 * the record, since events stay closed below their opening level. Telling the same id again
 * changes a round, while a new id begins another one.
 */
using Quillo.Engine.Driving;
using Quillo.Game.Activities;
using Quillo.Game.Activities.LuckyDraw;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Net;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Activities;

/// <summary>How events come, count won levels and go, by the example of the teacup ride.</summary>
public sealed class EventTests : HomeTest
{
    private const long Hour = 3_600_000;

    private static LuckyDrawActivityModel Ride => Manager<LuckyDrawActivityModel>.Instance;

    /// <summary>
    /// Looked up at each use by the key of the current round, so it changes when another round is
    /// told. It is null while nothing has been stored for that round.
    /// </summary>
    private static StorageCookLuckyDrawActivity? Save =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityLuckyDrawActivity.GetValueOrDefault(Ride.StorageKey);

    private static string Table
    {
        get
        {
            using var file = typeof(ActivityModel).Assembly.GetManifestResourceStream("Quillo.Game.Events.LuckyDraw.json")!;
            using var json = System.Text.Json.JsonDocument.Parse(file, new() { CommentHandling = System.Text.Json.JsonCommentHandling.Skip });
            return System.Text.Json.JsonSerializer.Serialize(json.RootElement.GetProperty("Config"));
        }
    }

    [Fact]
    public void A_record_that_can_not_be_read_leaves_the_others_alone_and_gets_another_chance()
    {
        ExpectsProblems = true;
        Play("reach 2011");
        // The records from here on are wrong in a single field each: an unknown type, one in small
        // letters, a broken or empty table, files that are not there, and path parts in the id,
        // file or subtype. None may open the event, and none may keep the next from being read.
        Tell(Record("a") with { Type = "31" }, Record("b") with { Type = "ops_event_type_lucky_draw" });
        Tell(Record("c") with { Config = "{ broken" }, Record("d") with { Config = "{}" });
        Tell(Record("e") with { File = "a_.._.._.._.._evil_1_00.ab" }, Record("f") with { File = "nothing.ab" });
        Tell(Record("../g"), Record("h") with { SubType = "/../Common" });
        Assert.False(Ride.IsActivityOpened);
        Assert.Equal("", Ride.ActivityId);

        // Round c was refused for its broken table and comes again with a good one. It has to
        // open, so a refusal must not be remembered by id. The record of another type beside it
        // does no harm.
        Tell(Record("a") with { Type = "OPS_EVENT_TYPE_SPRING" }, Record("c"));
        Assert.True(Ride.IsActivityOpened);
        Assert.Equal("c", Ride.ActivityId);
    }

    /// <summary>It does not go on with the time in which prizes are fetched, and offers no level of an event that is over.</summary>
    [Fact]
    public void A_window_whose_event_ends_before_the_player_says_so_and_closes()
    {
        Play("reach 2011");
        foreach (var (folder, window) in new[]
        {
            ("CollectionRank", "CollectChallenge/CollectChallengeLeaderboard"),
            ("CookingMasterCup", "CookingMasterCup/CookingMasterCupLevelProperty"),
            ("ThanksGiving", "ThanksGiving/ThanksGivingMainUI"),
            ("MysteryBox", "MysteryBox/MysteryBoxNotice"),
        })
        {
            // The event ends in one hour but prizes can be fetched for 24 more. The clock below
            // moves by exactly that hour, into the time where only prizes are left.
            EventRounds.Tell(folder, end: 1, rewards: 24);
            // The part of the path after the slash is the window's name, so CollectionRank waits
            // for CollectChallengeLeaderboard(Clone) to go. The notice with the retry button has
            // to show before that.
            Play($"open {window} own\nwait 60\nclock +3600\nuntil ButtonObject/RetryButton 300\ngone {window[(window.IndexOf('/', StringComparison.Ordinal) + 1)..]}(Clone)\nwait 40\ntap RetryButton\nwait 60");
        }
    }

    [Theory]
    [InlineData("LuckyDraw")]
    [InlineData("MysteryBox")]
    [InlineData("ComboMaster")]
    [InlineData("WinStreak")]
    [InlineData("HalloweenCandy")]
    [InlineData("ThanksGiving")]
    [InlineData("NoDieChallenge")]
    [InlineData("EndlessMode")]
    [InlineData("CollectionRank")]
    [InlineData("CookingMasterCup")]
    public void An_event_announces_itself(string folder)
    {
        Play("reach 2011");
        EventRounds.Tell(folder, end: 99);
        // Single makes sure that the folder's event has opened and no other. Its notice must then
        // report that it has something to show.
        Assert.True(Assert.Single(Manager<ActivityList>.Instance.All, static activity => activity.IsActivityOpened).CheckActivityNoticePop(closed: null));
    }

    /// <summary>
    /// Both ends are shut: an event that starts or ends at this very moment counts as closed.
    /// </summary>
    [Theory]
    [InlineData(-2, -1, false, "")]
    [InlineData(-1, 1, false, "open")]
    [InlineData(0, 1, false, "")]
    [InlineData(-1, 0, false, "")]
    [InlineData(1, 2, false, "")]
    [InlineData(-1, 1, true, "")]
    public void It_is_open_between_its_times_unless_it_was_ended(int start, int end, bool isEnded, string expected)
    {
        Play("reach 2011");
        Tell(Record("a") with { Start = start, End = end, IsEnded = isEnded });
        Assert.Equal(expected, Ride.IsActivityOpened ? "open" : "");
        // The time left runs to the end even while the event is closed. For 1 and 2 it is two
        // hours before the start, and ending an event early does not change it either.
        Assert.Equal(Math.Max(0, end * Hour), Ride.GetActivityLeftTime());
    }

    [Fact]
    public void It_waits_for_its_files_and_for_the_first_ten_levels()
    {
        Tell(Record("a"));
        Assert.False(Ride.IsActivityOpened);
        // The record is not sent again: reaching the level is enough to open an event that was
        // told of earlier.
        Play("reach 2011");
        Assert.True(Ride.IsActivityOpened);
        Tell(Record("b") with { File = "pictures_of_the_ride_1_00.ab" });
        Assert.False(Ride.IsActivityOpened);
    }

    /// <summary>Whoever has begun a round stays in it. Playing beside it begins none.</summary>
    [Fact]
    public void Events_stay_closed_for_whoever_plays_before_their_levels()
    {
        // EventRounds lowers later opening levels in the tables to 1101, so 1061 lies before them,
        // even after one more level is won.
        Play("reach 1061");
        string[] folders = ["LuckyDraw", "MysteryBox", "ComboMaster", "WinStreak", "HalloweenCandy", "ThanksGiving", "LevelRush", "NoDieChallenge", "EndlessMode", "CollectionRank", "CookingMasterCup", "FiveOffers", "FoodFestival", "PiggyBank", "WeeklyBundle"];
        // The folder serves as id too, so a failure at the end names the events that opened.
        foreach (var folder in folders)
            EventRounds.Tell(folder, folder, end: 99);
        Play("level 1061\nuntil GameUI\nwait 100\nend won\nuntil LevelCompletedUI\nwait 200\ntap NextButton\nuntil UIDecorationMain/PlayButton\nwait 70");
        // Checks that the records were taken in. Otherwise the empty list below would only show
        // that no event was known.
        Assert.Equal(folders.Length, Manager<ActivityList>.Instance.All.Count(static activity => activity.Told is not null));
        Assert.Empty(Manager<ActivityList>.Instance.All.Where(static activity => activity.IsActivityOpened).Select(static activity => activity.ActivityId));
    }

    [Fact]
    public void It_tells_that_it_has_come()
    {
        Play("reach 2011");
        Tell(Record("a"));
        var isOver = false;
        // The callback stands for the end of the whole popup. It must not run when the notice
        // gives way to the main window, only when that one is closed.
        Assert.True(Ride.CheckActivityNoticePop(() => isOver = true));
        Play("""
            until LuckyDrawNotice/Root/Button
            wait 60
            tap LuckyDrawNotice/Root/Button
            until LuckyDrawMainUI/Root/Close
            wait 60
            """);
        Assert.False(isOver);
        Play("tap LuckyDrawMainUI/Root/Close\ngone LuckyDrawMainUI");
        Assert.True(isOver);
    }

    /// <summary>The server's clock may be hours ahead of the device's.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(-5)]
    public void It_is_new_until_the_player_has_heard_of_it(int hoursAhead)
    {
        var step = new PopStep("CheckLuckyDraw", PopKind.News, Ride.Popups["CheckLuckyDraw"]);
        foreach (var round in new[] { "a", "b" })
        {
            // A day later the round told before, which lasts an hour, is over, and the next one is
            // really new.
            Stage.Time.Shift += TimeSpan.FromDays(1);
            // Worked out from the device's time, so it has to come after the shift. With -5 the
            // server is five hours behind the device.
            Manager<APIManager>.Instance.SaveServerTime((ulong)(Clock.DeviceNow + (hoursAhead * Hour)));
            Tell(Record(round));
            Assert.True(step.IsNew);
            step.Remember();
            Assert.False(step.IsNew);
        }
    }

    [Fact]
    public void A_won_level_pays_for_a_ride_and_the_next_round_begins_anew()
    {
        Play("reach 2011");
        Tell(Record("a"));
        Play("""
            wait 70
            until ActivityUI/LuckyDrawButton
            level 2011
            until GameUI
            wait 100
            end won
            until LuckyDrawMainUI/Root/Button 900
            """);

        // Where its button comes, the player was about to tap on.
        var place = Stage.UiCamera.ToScreen(new ObjectFinder(Stage).FindShown("LuckyDrawMainUI/Root/Button")!.Transform.Middle);
        Play(FormattableString.Invariant($"tap {place.X:0} {place.Y:0}\nwait 10"));
        // The ride is still to be taken, so the early tap did not use it up.
        Assert.True(Ride.CanRecive);
        Play("""
            gone TapShield
            tap LuckyDrawMainUI/Root/Button
            until LuckyDrawReward 900
            wait 30
            tap LuckyDrawReward/Root
            gone LuckyDrawReward
            wait 30
            tap LuckyDrawMainUI/Root/Button
            gone LuckyDrawMainUI
            until EventStrip
            wait 30
            """);
        // Taking the ride has moved the stage on and used up the won level.
        Assert.Equal((1, 0), (Save!.CurStage, Save.LevelCnt));
        Assert.True(Ride.IsReceived(Save.DrawIndex));

        Tell(Record("a") with { End = -1 });
        Tell(Record("b"));
        // The stages of round a do not carry over: b has no record or one at zero, and its first
        // ride costs a single won level again.
        Assert.Equal((0, 1), (Save?.CurStage ?? 0, Ride.Tickets!.Value.Needed));
    }

    [Fact]
    public void An_event_that_ends_while_a_level_runs_counts_it_no_more()
    {
        Play("reach 2011");
        Tell(Record("a"));
        Play("level 2011\nuntil GameUI\nwait 100");
        Tell(Record("a") with { End = -1 });
        Play("end won\nuntil LevelCompletedUI\nwait 200\ntap NextButton\nuntil UIDecorationMain/PlayButton\nwait 70\ngone ActivityUI/LuckyDrawButton");
        // Either no record was made or it counts no levels; both mean that the win came too late.
        Assert.Equal(0, Save?.LevelCnt ?? 0);
    }

    [Fact]
    public void Eight_rides_win_eight_cups_and_end_the_event_for_the_player()
    {
        Play("reach 2011");
        Tell(Record("a"));
        var won = new HashSet<int>();
        while (Ride.IsActivityOpened)
        {
            var cup = Ride.RandReceiveIndex();
            // Asked before any payment for this cup, so a refusal must leave the cup to be won
            // below.
            Assert.False(Ride.Receive(cup), "The ride is not paid for yet.");
            // Wins levels until the ride is paid for, however many this stage asks for.
            while (!Ride.CanRecive)
                Ride.OnLevelWon(null!);
            Assert.True(Ride.Receive(cup));
            // Add returns false for a cup that was won before, so no cup may come twice. The loop
            // ends because the event closes itself with the last one.
            Assert.True(won.Add(cup));
        }

        Assert.Equal(8, won.Count);
        Assert.True(Ride.AllRecived);
    }

    [Fact]
    public void A_ride_that_is_paid_for_can_be_taken_after_the_end()
    {
        Play("reach 2011");
        Tell(Record("a"));
        // One won level pays for the first ride. The same id is told again below, so the payment
        // stays with the round.
        Ride.OnLevelWon(null!);
        Tell(Record("a") with { End = -1, RewardEnd = 1 });
        Assert.Equal((false, true), (Ride.IsActivityOpened, Ride.IsActivityInReward));
        Assert.True(Ride.Receive(Ride.RandReceiveIndex()));
        // With the paid ride taken there is nothing left to fetch, and the time for prizes is over
        // for this player.
        Assert.False(Ride.IsActivityInReward);
    }

    /// <summary>Saves of earlier versions know the wins of an ended round, but nothing of its table.</summary>
    [Fact]
    public void A_ride_of_a_round_that_was_not_kept_is_the_first_of_the_next_round()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew;
        Play("reach 2011");
        // A round that is in the save but was never told in this test, with nine levels won and
        // not used.
        save.ActivityLuckyDrawActivity["Activity_old"] = new StorageCookLuckyDrawActivity { CurStage = 1, LevelCnt = 9 };
        Tell(Record("b"));
        // Round b lets the player ride without a win, on account of the old round. In round c that
        // is used up and must not count again.
        Assert.True(Ride.Receive(Ride.RandReceiveIndex()));
        Tell(Record("c"));
        Assert.False(Ride.CanRecive);
    }

    /// <summary>
    /// The records of one call share the same now, so their times fit together exactly.
    /// </summary>
    private static void Tell(params IEnumerable<Sample> records)
    {
        var now = Clock.ServerNow;
        Manager<ActivityModel>.Instance.ParseActivityServerData(new SGetResActivities
        {
            Activities = { records.Select(record => record.Make(now)) },
        });
    }

    private static Sample Record(string id) => new(id, Table);

    /// <summary>
    /// A record with usable defaults: a round that began an hour ago and ends in an hour. Tests
    /// change single fields with a with expression, so that what differs is what is tested.
    /// </summary>
    private sealed record Sample(string Id, string Config)
    {
        public string Type { get; init; } = "OPS_EVENT_TYPE_LUCKY_DRAW";

        public string SubType { get; init; } = "";

        public string? File { get; init; }

        /// <summary>In hours from now, like the end.</summary>
        public int Start { get; init; } = -1;

        public int End { get; init; } = 1;

        /// <summary>The end, when left out.</summary>
        public int? RewardEnd { get; init; }

        public bool IsEnded { get; init; }

        /// <summary>
        /// Turns hours into the milliseconds of the server's record. With End at -1 and no
        /// RewardEnd both ends lie an hour back and the round is wholly over; a RewardEnd of 1
        /// leaves an hour to fetch prizes.
        /// </summary>
        public ResActivity Make(long now) => new()
        {
            ActivityId = Id,
            ActivityType = Type,
            ActivitySubType = SubType,
            Config = Config,
            StartTime = (ulong)(now + (Start * Hour)),
            EndTime = (ulong)(now + (End * Hour)),
            RewardEndTime = (ulong)(now + ((RewardEnd ?? End) * Hour)),
            ManualEnd = IsEnded,
            ResourcePath = { File is null ? [] : [File] },
        };
    }
}
