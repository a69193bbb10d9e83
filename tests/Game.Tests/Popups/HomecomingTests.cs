/*
 * Checks which windows greet a player at home, in which order, and how they give way to guides,
 * gifts and open levels. Most tests prepare the save, the clock and the letters, and then cause a
 * homecoming in one of three ways: ComeHome runs the sequence of windows and closes each,
 * ComeAgain starts the home world anew, and WinAndPutOffGift plays a real level. The constructor
 * provides letters for all tests, so those about other windows empty the list first.
 */
using Quillo.Engine.Driving;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Popups.Announcements;
using Quillo.Game.Popups.Promotions;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Social;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Popups;

/// <summary>Which of the game's own windows greet a player who comes home.</summary>
public sealed class HomecomingTests : HomeTest
{
    private const string Letter = "Common/Announcement";
    private const string Rating = "Common/RateUs";
    private const string SignIn = "Common/FBLoginFirst";
    private const string Heart = "Common/FBLike";

    public HomecomingTests()
    {
        Play("reach 1081");
        // The first letter is for players who have paid and must be passed over for this one, who
        // gets the second. That one rests for 432,000 seconds, which is five days.
        Manager<NewEventModel>.Instance.Announcements =
        [
            new Announcement { AnnouncementId = "paid", PlayerCondition = """{"isPaid": true}""" },
            new Announcement { AnnouncementId = "all", MsgTitle = "Hello", MsgText = "Hello again", CdSeconds = 5 * 86_400 },
        ];
    }

    [Fact]
    public void A_week_of_homecomings()
    {
        // The rating is asked for only after a won level, so this homecoming shows the letter
        // alone and the next one the rating.
        Assert.Equal([Letter], ComeHome(won: false));
        Assert.Equal([Rating], ComeHome(won: true));
        Assert.Equal([], ComeHome(won: true));

        Pass(days: 1);
        // Without a network the sign-in is not shown, and that homecoming does not use it up: it
        // comes as soon as there is Wi-Fi.
        Manager<Reachability>.Instance.Status = NetworkStatus.NoNetwork;
        Assert.Equal([], ComeHome(won: true));
        Manager<Reachability>.Instance.Status = NetworkStatus.Wifi;
        Assert.Equal([SignIn], ComeHome(won: true));

        Pass(days: 1);
        // A player who is signed in is asked for a like instead of the sign-in.
        Set(static save => save.FacebookId = "somebody");
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().CommonData.ConnectFacebook = true;
        Assert.Equal([Heart], ComeHome(won: true));

        // Seven days have now passed since the first homecoming, so the letter's rest of five days
        // is over and both windows may come again.
        Pass(days: 5);
        Assert.Equal([Letter], ComeHome(won: true));
        Assert.Equal([Rating], ComeHome(won: true));
    }

    [Fact]
    public void The_present_for_signing_in_comes_once_and_leaves_the_player_where_they_were()
    {
        Set(static save => save.FacebookId = "somebody");
        var gems = Manager<DiamondModel>.Instance.DiamondNumber;
        CookingDataUtils.OpenCookingStart(-1);
        Play("until LevelProperty/ROOT 600\nwait 30");

        // The present opens over the level window, which must be there again once the reward is
        // confirmed. The second call at the end returns false because the present has been given.
        Assert.True(FaceBookSubSystem.TryGivePresent(closed: null));
        Play("""
            until UIPublicRewardBest/BtnGroup/ConfirmButton 300
            wait 90
            tap UIPublicRewardBest/BtnGroup/ConfirmButton
            gone UIPublicRewardBest/BtnGroup
            until LevelProperty/ROOT
            """);
        Assert.Equal(gems + 20, Manager<DiamondModel>.Instance.DiamondNumber);
        Assert.False(FaceBookSubSystem.TryGivePresent(closed: null));
    }

    [Fact]
    public void Whoever_has_opened_a_window_is_shown_around_another_time()
    {
        Manager<NewEventModel>.Instance.Announcements = [];
        Play("guides on\nopen Common/DailyTask\nwait 30");
        // The open window keeps the guide from starting. It must only be put off, so the same
        // homecoming without the window brings the arrow.
        ComeAgain();
        Play("wait 200");
        Assert.False(Manager<WorldGuideManager>.Instance.IsRunning);

        Play("key Escape\nwait 60");
        ComeAgain();
        Play("until GuideOverlay/Arrow 200");
    }

    [Fact]
    public void Whoever_has_just_heard_of_the_album_gets_no_letter_behind_it()
    {
        var (letters, guides) = (Manager<NewEventModel>.Instance, Manager<WorldGuideManager>.Instance);
        var written = letters.Announcements;
        // The letters are taken away until the guide is on screen, so that none can come before
        // it. The two saved steps count as done, which leaves the album as the next guide.
        letters.Announcements = [];
        guides.SaveStep(GuideStepEnum.E_BoostStore);
        guides.SaveStep(GuideStepEnum.E_HourlyBonus);
        GlobalSystem<LevelManager>.Instance.CurrentRoomLevel!.Clean();
        Play("reach 1091\nwait 120\nguides on");
        ComeAgain();
        Play("until GuideOverlay/Arrow 300");
        Assert.Equal(GuideStepEnum.E_Gallery, guides.CurrentStep);

        // Now there is a letter to show, and ending the guide must still not bring it during this
        // stay.
        letters.Announcements = written;
        Play("wait 30\nkey Escape\ngone GuideOverlay/Arrow\nwait 200");
        Assert.Null(new ObjectFinder(Stage).FindShown("Announcement"));
    }

    /// <summary>A guide ends the stay's own steps, the last of which would show a clip.</summary>
    [Fact]
    public void The_clip_of_a_won_level_does_not_wait_for_another_homecoming()
    {
        Manager<NewEventModel>.Instance.Announcements = [];
        Play("wait 90\nguides on\nwait 30");
        var client = Manager<ClientMgr>.Instance;
        // Set by hand, as if a level had just been won. The guide takes over this homecoming, and
        // the mark must be gone all the same, or the clip would play after some later one.
        client.IsLastLevelSuccess = true;
        ComeAgain();
        Play("until GuideOverlay/Arrow 200");
        Assert.False(client.IsLastLevelSuccess);
    }

    /// <summary>After the gift of the day and the next level, there is room for a question.</summary>
    [Fact]
    public void A_level_that_the_player_has_asked_for_takes_no_room_from_the_news()
    {
        Manager<NewEventModel>.Instance.Announcements = [];
        Pass(days: 1);
        FurnishRoom();
        // The gift has been put off and the next level opened by the player's own wish. Closing
        // that level must still bring the question for a rating.
        WinAndPutOffGift(1081);
        Play("until LevelProperty/ROOT 600\nwait 60\nkey Escape\nuntil RateUs 300");
    }

    /// <summary>Whoever has gone back for the last stars of the first town has heard there what there was to hear.</summary>
    [Fact]
    public void The_next_level_in_another_town_begins_no_new_visit()
    {
        Manager<NewEventModel>.Instance.Announcements = [];
        Play("reach 4011\nwait 70\ntravel 1\nwait 200");
        Pass(days: 1);
        // The next level lies in world 2, so the player changes towns on the way. The gift was put
        // off before that and must not greet them a second time there.
        WinAndPutOffGift(3103);
        Play("until LevelProperty/ROOT 900");
        Assert.Equal(2, Manager<ClientMgr>.Instance.CurrWorldId);
        Play("wait 60\nkey Escape\nwait 300\ngone DailyBounsUI 1");
    }

    [Fact]
    public void A_new_button_has_landed_before_the_first_window_opens()
    {
        Pass(days: 1);
        Play("until LeftUI/ShopButton/New");
        ComeAgain();
        // After a wait of 50 there must still be no window, since the new button is on its way,
        // and then the gift has to follow within 60.
        Play("wait 50\ngone DailyBounsUI 1\nuntil DailyBounsUI 60");
    }

    /// <summary>The player goes on from a won level, and puts off the gift of the day that greets them at home.</summary>
    private void WinAndPutOffGift(int level) => Play($"""
        {WonLevel(level, "NextButton")}
        until DailyBounsUI 900
        wait 60
        key Escape
        """);

    /// <summary>
    /// Starts the home world again with the model it already has and begins the homecoming on it,
    /// without a level played in between.
    /// </summary>
    private static void ComeAgain()
    {
        var home = Manager<ClientMgr>.Instance.WorldController!;
        home.Init(home.WorldModel, new EnterWorldParm());
        home.Object.Get<Homecoming>()!.Begin(home, pointsAtCleaning: false);
    }

    [Fact]
    public void Whoever_has_given_stars_is_not_asked_again()
    {
        Pass(days: 1);
        Manager<NewEventModel>.Instance.Announcements = [];
        Begin(won: true);
        // The player changes from two stars to five, sends them and then taps the button for
        // later. Having sent the stars is what counts: thirty days on, the sign-in comes and the
        // rating does not.
        Play("""
            until RateUs/Stars/2
            gone TapShield
            tap RateUs/Stars/2
            until Faces/2
            tap RateUs/Stars/5
            until Faces/5
            tap RateUs/Send
            until RateUs/Party
            wait 5
            tap RateUs/Answers/LaterButton
            gone RateUs
            """);
        Pass(days: 30);
        Assert.Equal([SignIn], ComeHome(won: true));
    }

    [Fact]
    public void Another_game_is_told_of_a_few_times_with_days_between()
    {
        var promotions = Manager<PromotionManager>.Instance;
        Assert.False(promotions.TryPopPromotion());
        // A cooldown of 2,880 minutes is two days, and each of the two games may be told of once.
        // So one comes on day 0, the other on day 2, and from day 4 on none is left although the
        // cooldown is over.
        promotions.Read("""{"popUpLevel": 1, "cooldownMinutes": 2880, "maxPopTimes": 1, "apps": [{"announcementId": "one"}, {"announcementId": "other"}]}""");
        List<bool> told = [];
        for (var day = 0; day < 6; day++)
        {
            told.Add(promotions.TryPopPromotion());
            Pass(days: 1);
        }

        Assert.Equal([true, false, true, false, false, false], told);
    }

    /// <summary>There is a network, but nobody answers.</summary>
    protected override void AddServices() => Stage.Services.Set(new ServerAccess("http://127.0.0.1:9", "secret"));

    private static void Set(Action<StorageCommon> change) => change(Manager<StorageManager>.Instance.GetStorage<StorageCommon>());

    /// <summary>
    /// Counts from where the clock stands, so several calls add up.
    /// </summary>
    private void Pass(int days) => Stage.Time.StartWallClockAt(Stage.Time.UtcNow.AddDays(days));

    private static void Begin(bool won)
    {
        // The daily gift is taken first, or it would greet the player too and appear among the
        // windows the tests expect. The result of the last level has to be set before BindUiPop
        // starts the sequence that depends on it.
        TakeDailyGift();
        Manager<ClientMgr>.Instance.LastLevelSuccess = won;
        Manager<PopUIManager>.Instance.BindUiPop();
    }

    /// <summary>The windows that open one after another while the player closes each.</summary>
    private List<string> ComeHome(bool won)
    {
        Begin(won);
        List<string> seen = [];
        // The limit of 1,000 frames ends the loop if a window never lets the sequence finish.
        for (var frame = 0; frame < 1000 && Manager<PopUIManager>.Instance.IsShowing; frame++)
        {
            Host.Step();
            // Looks at the top window alone, and not while it is leaving, or one window would be
            // noted again in each frame of its closing.
            if (Windows.Stack is [.., { IsLeaving: false } window])
            {
                seen.Add(window.WindowName);
                window.OnBack();
            }
        }

        return seen;
    }
}
