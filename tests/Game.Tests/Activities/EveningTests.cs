/*
 * Plays the endless evening event through its windows, from the street into a level and back, and
 * checks its scores, free games and prizes. Begin has to come first in a test: it announces a
 * running round to ActivityModel, and without it there is no event to enter. After that a test
 * either drives the windows with scripts or calls the model behind Evening directly, and reads the
 * results from the model, its save or the labels on screen.
 */
using System.Text.Json;
using Quillo.Engine.Driving;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Start.Languages;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Activities;

public sealed class EveningTests : HomeTest
{
    /// <summary>
    /// Milliseconds, unsigned like the times in the server's record.
    /// </summary>
    private const ulong Hour = 3_600_000;

    /// <summary>
    /// Leads from the street into a running level: two taps go through the talk, then come the
    /// board and the start window. The robot is switched on before the last tap, so that it plays
    /// from the first guest on.
    /// </summary>
    private const string WayIn = """
        until EndlessTalk 3000
        wait 30
        tap EndlessTalk/Root
        wait 10
        tap EndlessTalk/Root
        until EndlessMainUI
        wait 30
        tap EndlessMainUI/Root/Button
        until EndlessStartUI/Root
        wait 30
        robot on
        tap EndlessStartUI/Root/Button
        until GameUI/TopGameUI 3000
        """;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    [Fact]
    public void Another_language_leaves_the_player_on_the_street()
    {
        Begin();
        Evening.GoToStreet(showRanks: false);
        Play("""
            until EndlessTalk 3000
            wait 30
            tap EndlessTalk/Root
            wait 10
            tap EndlessTalk/Root
            until EndlessMainUI
            wait 30
            tap EndlessMainUI/SetButton
            until Set/Rows/Language
            wait 30
            tap Set/Rows/Language
            until Content/Language(Clone)
            wait 30
            """);
        // The entries are clones with the same name, so a path can not pick one of them. They are
        // collected from the tree and told apart by their language key; Single fails if German is
        // missing or listed twice.
        var languages = new List<LanguageItemController>();
        Windows.Root.Object.CollectInTree(languages);
        languages.Single(static item => item.ItemData.LKey == "de").Object.Get<Button>()!.Click();
        // The board has to come up again by itself, and the scene must still be the event's, not
        // the home screen.
        Play("tap ChooseLanguage/OKtButton\nwait 60\nuntil EndlessMainUI 3000");
        Assert.Equal(("de", SceneType.Activity), (Manager<LocalizationManager>.Instance.GetCurrentLocale(), SceneFsm.Instance.GetCurrSceneType()));
    }

    [Fact]
    public void An_evening_goes_on_wave_by_wave_until_a_slip_and_fills_the_tins_of_the_day()
    {
        Begin();
        Evening.GoToStreet(showRanks: false);
        Play(WayIn + "\nuntil Evening/Coming 9000\nwait 200");
        var level = Main.Game.GetTinyGame().LvCollection!;
        // While the next wave is being announced, no guest may be left from the one before.
        Assert.Equal(0, level.CustomerMgr.GetCustomerCountOnScreen());
        // The gone comes first, as the until would otherwise be met at once by the announcement
        // that is still showing.
        Play("gone Evening/Coming\nuntil Evening/Coming 9000");
        Assert.Equal(2, ((EndlessGameUIController)level.GameUICtr).Waves);
        // Three games are free, and entering the level has used one.
        Assert.Equal(2, Evening.Save.FreeGameCount);

        // The reason has to be set before the event that ends the game, so that the level ends as
        // a loss through burnt food.
        level.LevelResult.TriggeredFailedType = GameFailedTypeEnum.E_Burnt;
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameEnd);
        // Declines the offer to go on and leaves, which is what brings up the final score.
        Play("""
            until Moreguest
            gone TapShield
            tap Moreguest/Main/close
            until EndlessQuit
            wait 30
            tap EndlessQuit/Root/LeaveButton
            until EndlessLevelCompletedUI
            gone TapShield
            """);
        var score = level.LevelResult.CurrentScore;
        Assert.True(score > 0);
        Assert.Equal(score, Evening.TodayScore);

        ExpectsProblems = true;
        Play("tap EndlessLevelCompletedUI/Root/Buttons/Button\nuntil Loading/Kitchen\nwait 6");
        // Six steps after the tap the kitchen picture of the loading screen must be visible
        // already.
        Assert.NotEqual(0, Windows.Root.UILoading.Find("Kitchen")!.Alpha);
        Play("until EndlessStreet 3000\nuntil EndlessMainUI");
        Assert.False(Manager<ClientMgr>.Instance.IsAfterDefeat);
        // Returns true only for a new best of the day. 1 does not beat the score just played, the
        // first box's score does, and after that 1 fails again.
        Assert.False(Evening.SavaBestScore(1));
        Assert.True(Evening.SavaBestScore(Evening.Config!.DailyReward1Score));
        Assert.False(Evening.SavaBestScore(1));
        Assert.False(Evening.CanClaimDailyBox(2));
        // The score saved above reaches the first box but not the second. Fetching the box empties
        // it, so the same call brings nothing the next time.
        Assert.NotEmpty(Evening.GetDailyBoxReward(1));
        Assert.Empty(Evening.GetDailyBoxReward(1));
    }

    [Fact]
    public void A_board_that_stays_open_over_night_shows_the_new_day()
    {
        Begin();
        Evening.SavaBestScore(50);
        // Ends the talk in advance, so that the board opens without any taps.
        Evening.EndTalk();
        Evening.GoToStreet(showRanks: false);
        Play("until EndlessMainUI 3000\nwait 60");
        Assert.Equal("50", Today());
        // A whole day passes while the board stays open. The round lasts 30 hours from Begin, so
        // the event still runs and only the day's score goes back to zero.
        Play("clock +86400\nwait 130");
        Assert.Equal("0", Today());
        Play("tap EndlessMainUI/Root/Close\nuntil UIDecorationMain/PlayButton 3000");

        // Looks the label up anew at each call, so it reads what is shown at that moment.
        string Today() => new ObjectFinder(Stage).FindShown("EndlessMainUI/Root/Today/Score")!.Get<Label>()!.Text;
    }

    [Fact]
    public void Free_evenings_come_back_one_by_one_and_then_it_costs_gems()
    {
        Begin();
        var tickets = Manager<EndlessActivityEnergyModel>.Instance;
        Assert.True(tickets.CostEnergy(3));
        Assert.False(tickets.CostEnergy(1));
        // With no free game left an evening has to be paid for, and nine gems are not enough.
        Manager<DiamondModel>.Instance.SetDiamondNumber(9);
        Assert.False(Evening.Play([]));

        // 3,700 seconds are one hour and 100 seconds: one game is back, and at most 3,500 of the
        // next 3,600 seconds are left, hence the upper limit.
        Play("clock +3700\nwait 2");
        Assert.Equal(1, Evening.Save.FreeGameCount);
        Assert.InRange(EndlessActivityEnergyModel.LeftAutoAddEnergyTime, 1, 3_500_000);
        // Ten more hours would bring ten games, but the stock stops at three.
        Play("clock +36000\nwait 2");
        Assert.Equal(3, Evening.Save.FreeGameCount);
    }

    [Fact]
    public void The_final_place_pays_once_down_to_the_hundredth()
    {
        Begin();
        Evening.SetMyRankNumCache("evening", 101);
        Assert.Empty(Evening.GetRankReward());

        // Cleared so that the reward is worked out again for the other place. Place 100 is the
        // last to be paid; the 101 in the pair below belongs to the reward and is no place.
        Evening.Save.IsGetFinalReward = false;
        Evening.SetMyRankNumCache("evening", 100);
        Assert.Equal([(101, 20), (102, 1000)], Evening.GetRankReward());
        Assert.Empty(Evening.GetRankReward());
    }

    /// <summary>
    /// Makes the event run, with the table that is embedded in the game's assembly. That table may
    /// hold comments, which the JSON parser refuses unless it is told to skip them.
    /// </summary>
    private void Begin()
    {
        Play("reach 2041");
        using var file = typeof(ActivityModel).Assembly.GetManifestResourceStream("Quillo.Game.Events.EndlessMode.json")!;
        using var table = JsonDocument.Parse(file, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip });
        var now = (ulong)Clock.ServerNow;
        Manager<ActivityModel>.Instance.ParseActivityServerData(new SGetResActivities
        {
            Activities =
            {
                new ResActivity
                {
                    // SetMyRankNumCache is called with this same id, so the two have to be changed
                    // together.
                    ActivityId = "evening",
                    ActivityType = "OPS_EVENT_TYPE_ENDLESS",
                    StartTime = now - 1,
                    EndTime = now + (30 * Hour),
                    RewardEndTime = now + (40 * Hour),
                    Config = JsonSerializer.Serialize(table.RootElement.GetProperty("Config")),
                },
            },
        });
    }
}
