/*
 * Plays the game as a newcomer, from the first play button through film, story and first level to
 * the room and its guides. Scripts given to Play do most of the work, and the tests then look at
 * the saved guide states, the running level and the overlay on the stage. GameGuideManager leads
 * through levels, while WorldGuideManager and GuideSubSystem keep the guides outside them. Many
 * tests switch guides off to reach a certain point undisturbed and on again just before the moment
 * they are about, so the place of these lines in a script matters.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Devices.Places;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Rules;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.Home;

/// <summary>The first minutes of a new player, with film, stories and guides.</summary>
public sealed class NewcomerTests : WholeGameTest
{
    /// <summary>
    /// Taps three times in a corner, away from what the hand shows, and then expects the mask to be
    /// gone.
    /// </summary>
    private const string CloseGuide = "tap 40 40\ntap 40 40\ntap 40 40\nwait 10\ngone GuideOverlay/Mask";

    /// <summary>
    /// Leads to the first lesson of the first level. The film takes Escape twice: the first brings
    /// up its skip button, the second ends it. The story after it is left with a third.
    /// </summary>
    private const string WayToFirstLevel = """
        until PlayButton
        wait 60
        tap PlayButton
        until UICGVideo
        key Escape
        until UICGVideo/SkipButton
        key Escape
        until UIStory
        wait 30
        key Escape
        until GameUI/TopGameUI 2000
        gone UITransitionToCar
        until GuideOverlay/Mask 2000
        """;

    private static StorySubSystem Stories => GlobalSystem<StorySubSystem>.Instance;

    protected override bool IsNewcomer => true;

    [Fact]
    public void Whoever_taps_what_the_hand_shows_serves_the_first_guest()
    {
        Play(WayToFirstLevel);
        var guides = Manager<GameGuideManager>.Instance;
        var level = guides.LevelCollection!;
        // Taps wherever the arrow points and gives the game 60 frames to react. The limit of 40
        // taps ends the loop if the guide never does, and the assertions below then fail.
        for (var tap = 0; tap < 40 && guides.IsRunning; tap++)
        {
            if (Stage.Scene.FindFirst<GuideOverlay>() is { HasMask: true } overlay)
                Tap(overlay.Object.Find("Arrow")!.Transform.Position);
            for (var i = 0; i < 60; i++)
                Host.Step();
        }

        // When the lesson ends, what it held back must be released: the desk takes taps again and
        // no guest has their patience paused.
        Assert.True(GameHelper.GetGameGuideState(1));
        Assert.True(level.LevelResult.CurrentScore > 0);
        Assert.True(level.DeskCtr.Taps.AllowClickDesk);
        Assert.DoesNotContain(level.CustomerMgr.Customers, static guest => guest.PausePatienceNow);

        // Whoever loses the level all the same is not led through it again.
        Play("level 1011\nuntil GameUI/TopGameUI 3000\nwait 100");
        Assert.True(GameHelper.GetGameGuideState(1));
    }

    [Fact]
    public void Whoever_does_only_what_is_shown_wins_the_first_level_and_furnishes_the_first_place()
    {
        // Only the film is cut short here. After that the script follows what is shown, through
        // the level and on to the room.
        Play("until PlayButton\nwait 60\ntap PlayButton\nuntil UICGVideo\nwait 240\nkey Escape\nfollow 180");
        var room = GlobalSystem<LevelManager>.Instance.GetRoomLevel(10001)!;
        Assert.True(room.IsCleaned);
        Assert.True(room.IsNodeFinished(10101));
    }

    [Fact]
    public void The_broom_comes_first_for_players_who_can_pay_it()
    {
        ComeHomeWithoutGuides();
        // The first tap on the play button brings the hand to the broom instead of a level, and
        // the taps on the other buttons must open nothing. With the coins set to 0 the same play
        // button opens the level window, since the player could no longer pay.
        Play("""
            reach 1012
            room 10001
            until DiamondBackground/TopDiamondsBT
            guides on
            wait 30
            tap UIDecorationMain/PlayButton
            until CleanButton/PlaceBg/Hand
            tap DiamondBackground/TopDiamondsBT
            tap TopUI/IntegrationButton
            tap MsgUI/BtnQuilloMapList
            tap MsgUI/FS_BtnSteakRestaurant
            tap MsgUI/BtnRoomList
            wait 10
            gone LevelProperty
            gone Store
            gone IntegrationUI
            gone QuilloRestaurantList
            gone FS_PopUp
            set 1001 0
            tap UIDecorationMain/PlayButton
            until LevelProperty
            """);
    }

    [Fact]
    public void All_ways_are_there_before_the_first_win_and_lead_back()
    {
        ComeHomeWithoutGuides();
        // Each button is tried in turn, and its window is left by Escape or its back button before
        // the next one, so a window that stays open fails the script at once.
        Play("""
            wait 70
            tap EnergyBackground/TopEnergyBT
            until Notice
            wait 60
            key Escape
            gone Notice
            wait 30
            tap MsgUI/BtnQuilloMapList
            until QuilloRestaurantList
            wait 60
            key Escape
            gone QuilloRestaurantList
            wait 30
            tap MsgUI/FS_BtnSteakRestaurant
            until FS_PopUp
            wait 60
            key Escape
            gone FS_PopUp
            wait 30
            tap MsgUI/BtnRoomList
            until GameLevelSelectionMain/BackButton
            gone UITransitionToBrush
            tap GameLevelSelectionMain/BackButton
            until UIDecorationMain/PlayButton
            gone UITransitionToBrush
            tap UIDecorationMain/PlayButton
            until LevelProperty
            """);
    }

    /// <summary>Its handle and bristles stand out of the button that the guide lights up.</summary>
    [Fact]
    public void Whoever_is_told_to_tap_the_broom_may_tap_all_of_it()
    {
        ComeHomeWithoutGuides();
        Play("reach 1012\nguides on\nroom 10001\nuntil UIGuidePortrait/Arrow\nwait 60");
        // Aims at a point 60 units above or below the middle of the icon in its own coordinates,
        // and not at the middle, where a tap would prove nothing.
        Tap(UIGuidePortraitController.Target!.Find("PlaceIcon")!.Transform.ToWorld(new Vector2(0, 60)));
        Play("until BuildPanel/CloseBuild 120");
    }

    [Fact]
    public void The_room_keeps_its_reminders_back_while_a_guide_speaks()
    {
        ComeHomeWithoutGuides();
        // The guide is left standing for 2100 frames, in which the reminder must not appear. Two
        // taps beside it leave it there and the third closes it; only then may the reminder come,
        // within another 2100 frames.
        Play("""
            reach 1021
            room 10001 1 0
            guides on
            until UIGuidePortrait/Arrow
            wait 2100
            until UIGuidePortrait/Arrow
            gone PlaceBg/UI_Guide 1
            tap 40 300
            wait 30
            tap 40 300
            wait 30
            until UIGuidePortrait/Arrow 1
            tap 40 300
            gone UIGuidePortrait/Arrow
            until PlaceBg/UI_Guide 2100
            """);

        // Whoever does not want that lamp is not led there at each homecoming.
        Play("room 10001\nwait 200\ngone UIGuidePortrait/Arrow 1");
    }

    [Fact]
    public void Whoever_leaves_for_the_map_before_the_lamp_is_explained_hears_of_it_when_they_are_back()
    {
        ComeHomeWithoutGuides();
        // The player leaves five frames after guides come on, before the lamp is explained. The
        // way back runs without guides, so the arrow at the end can only come from the room
        // itself.
        Play("""
            reach 1012
            room 10001 1 0
            guides on
            wait 5
            tap MsgUI/BtnRoomList
            until GameLevelSelectionMain/BackButton
            gone UITransitionToBrush
            guides off
            tap GameLevelSelectionMain/BackButton
            until UIDecorationMain/PlayButton
            guides on
            until UIGuidePortrait/Arrow
            """);
        // Pins carry the number of their place behind this name, so only the beginning is
        // compared.
        Assert.StartsWith("FurniturePointButton", UIGuidePortraitController.Target!.Name);
    }

    [Fact]
    public void Nobody_talks_over_a_window_that_was_opened_while_the_broom_swept()
    {
        ComeHomeWithoutGuides();
        // The store is opened ten frames into the sweeping and stays open for 400 more, time
        // enough for the story to intrude if nothing held it back. Closing the store must then
        // bring it.
        Play($"""
            reach 1012
            set 1001 300
            room 10001
            wait 30
            tap CleanButton
            {Furnishing.Agree}
            guides on
            wait 10
            tap DiamondBackground/TopDiamondsBT
            until StoreUI/close
            wait 400
            gone UIStory 1
            tap StoreUI/close
            until UIStory
            """);
    }

    /// <summary>
    /// The level window is reached through two retry buttons after a lost level. No arrow may lie
    /// over it, although guides are on again by then; the one for the room waits until the window
    /// is closed.
    /// </summary>
    [Fact]
    public void Whoever_asks_for_upgrades_after_a_defeat_sees_them_before_the_broom() => Play($"""
        {WayToFirstLevel}
        guides off
        level 1011
        until GameUI
        wait 100
        end far
        until Retry/RetryButton 900
        wait 100
        tap Retry/RetryButton
        until ROOT/__RetryButton
        wait 60
        guides on
        tap ROOT/__RetryButton
        until LevelProperty/ROOT 1500
        wait 60
        gone UIGuidePortrait/Arrow 1
        tap LevelProperty/ROOT/close
        until UIGuidePortrait/Arrow
        """);

    /// <summary>
    /// Wins two levels by following the hand, leaves the story, and opens the level window only ten
    /// frames after the play button is back. The 200 frames that follow give a late guide the
    /// chance to show itself over the window.
    /// </summary>
    [Fact]
    public void Whoever_opens_a_window_while_the_rewards_fly_sees_no_guide_over_it() => Play("""
        until PlayButton
        wait 60
        tap PlayButton
        follow 300 LevelCompletedUI
        wait 200
        tap NextButton
        gone LevelCompletedUI
        follow 300 LevelCompletedUI
        wait 200
        tap NextButton
        until UIStory 900
        wait 30
        key Escape
        until UIDecorationMain/PlayButton
        wait 10
        tap UIDecorationMain/PlayButton
        until LevelProperty
        wait 200
        gone UIGuidePortrait 1
        """);

    [Fact]
    public void Whoever_taps_beside_every_hand_plays_on_all_the_same()
    {
        // The first lesson is followed as shown for a while before the stubborn taps begin. Level
        // 1021 lies beyond the first cell, so passing it shows that no lesson blocked the way.
        Play(WayToFirstLevel + "\nfollow 40\nfollow 240 stubborn");
        Assert.True(CommonUtils.IsPassedLevel(1021));
    }

    [Theory]
    [InlineData(1021)]
    [InlineData(1041)]
    [InlineData(1023)]
    [InlineData(2011)]
    public void What_a_level_brings_is_shown_where_it_stands(int level)
    {
        Play($"until PlayButton\nguides off\nlevel {level}\nuntil GameUI/TopGameUI 3000\nguides on");
        // These two levels open with a story, which has to be left before the lesson can come.
        if (level is 1041 or 2011)
            Play("until UIStory\nwait 60\nkey Escape");
        Play("until GuideOverlay/Mask 1500\nwait 2");
        var overlay = Stage.Scene.FindFirst<GuideOverlay>()!.Object;
        var mask = overlay.Find("Mask")!.Get<HoleMask>()!;
        // A hole in the mask means that the lesson points at something, which the comparisons
        // below rely on.
        Assert.True(mask.HoleRadius > 0);

        // Whoever speaks covers neither that nor the desk.
        var words = overlay.Find("Words")!.Transform;
        // The position is the middle of the words, so half their size is taken off to get the
        // corner: a middle of (100, 50) and a size of (80, 40) give the corner (60, 30).
        Assert.False(Rect.FromSize(words.LocalPosition - (words.Size / 2), words.Size).Overlaps(mask.FindSubject()));
        // Level 1023 is left out of the comparison with the desk.
        Assert.False(level != 1023 && Rect.Around(words).Overlaps(GGTarget.FindDesk(Manager<GameGuideManager>.Instance.LevelCollection!)));
    }

    /// <summary>
    /// In the third cell cheese is new: it is explained as soon as a guest wants some. Who goes on without it fills both plates with
    /// what nobody wants, so the lesson stays.
    /// </summary>
    [Fact]
    public void A_topping_is_explained_when_there_is_something_to_put_it_on()
    {
        // A patty goes into the pan and a bun onto a plate; after 240 frames the patty is taken
        // from the pan. No arrow may show before this, as there is nothing yet to put a topping
        // on.
        Play("until PlayButton\nguides off\nlevel 1031\nuntil GameUI/TopGameUI 3000\nguides on\nwait 120\ngone GuideOverlay/Arrow\npress PattyTray\npress BunTray\nwait 240\npress Pan1");
        var guides = Manager<GameGuideManager>.Instance;
        Play("until GuideOverlay/Arrow 3000\nwait 30");
        // The arrow is right only if some guest has food 132 in their order.
        Assert.Contains(guides.LevelCollection!.CustomerMgr.Customers, static guest => guest.TimelineInfo.Foods.Contains(132));
        // Escape and four taps beside the hand do not end this lesson. Doing what it shows does,
        // and it is saved as number 3.
        Play("key Escape\ntap 40 40\ntap 40 40\ntap 40 40\ntap 40 40\nwait 10\nobey\nwait 30");
        Assert.Equal((false, true), (guides.IsRunning, GameHelper.GetGameGuideState(3)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Combos_are_explained_in_each_try_of_their_level_until_the_player_has_heard_it(bool isHeard)
    {
        Play("until PlayButton\nguides off");
        // Guide 2 is saved as heard so that it cannot be the one found running. Whether guide 27
        // runs then depends on isHeard alone: false gives a running guide and an unset state, true
        // the reverse.
        GameHelper.SaveGameGuide(2, value: true);
        GameHelper.SaveGameGuide(27, isHeard);
        Play("level 1021\nuntil GameUI/TopGameUI 3000\nguides on\nwait 60");
        Assert.Equal((!isHeard, isHeard), (Manager<GameGuideManager>.Instance.IsRunning, GameHelper.GetGameGuideState(27)));
    }

    /// <summary>The words come while somebody cooks, whose next taps are still meant for the kitchen.</summary>
    [Fact]
    public void The_words_about_combos_are_not_tapped_away_by_whoever_cooks_on()
    {
        Play("until PlayButton\nguides off\nlevel 1021\nuntil GameUI/TopGameUI 3000\nguides on");
        Play("until GuideOverlay/Arrow 2000\nwait 30\nobey\ngone GuideOverlay/Mask\nwait 200\npress Cola1\nuntil GuideOverlay/Mask 600");
        // Six taps, 12 frames apart, fall while the words are up, and none of them may close the
        // words.
        Play(string.Concat(Enumerable.Repeat("tap 680 600\nwait 12\n", 6)));
        Assert.Equal("&key.Lesson_4107", Stage.Scene.FindFirst<GuideOverlay>()!.Object.GetInTree<Label>()!.Term);
        Assert.True(Manager<GameGuideManager>.Instance.IsRunning);

        // After a pause of 60 frames a single tap in the same place closes the words, and only
        // then are they saved as heard.
        Play("wait 60\ntap 680 600\ngone GuideOverlay/Mask");
        Assert.True(GameHelper.GetGameGuideState(27));
    }

    /// <summary>Whoever has learned that before cupcakes were explained hears of them in the next level.</summary>
    [Fact]
    public void Cupcakes_are_explained_behind_the_fries()
    {
        Play("until PlayButton\nguides off\nlevel 1042\nuntil GameUI/TopGameUI 3000\nwait 300\nguides on");
        // Saved as heard, so that the next lesson is one behind these two.
        foreach (var known in new[] { 4, 15 })
            GameHelper.SaveGameGuide(known, value: true);
        // The level began while guides were off, so its start is reported once more for the guides
        // to take notice.
        Manager<GameGuideManager>.Instance.OnGameEvent(new GuideGameEvent(GGEventTypeEnum.LevelStart, 1042));
        Play("until GuideOverlay/Arrow 2400");
        Assert.Equal("&key.Lesson_1105", Stage.Scene.FindFirst<GuideOverlay>()!.Object.GetInTree<Label>()!.Term);
    }

    /// <summary>One fish lay on the grate a moment before the other.</summary>
    [Fact]
    public void The_helm_is_explained_when_it_turns_the_whole_row()
    {
        // The second fish follows 18 frames after the first, so the two are not equally far along
        // when the helm is explained.
        Play("until PlayButton\nguides off\nlevel 6011\nuntil GameUI/TopGameUI 3000\nwait 300\nguides on\npress FishBox\nwait 18\npress FishBox");
        Play("until GuideOverlay/Arrow 1200\nwait 30\nobey\nwait 10");
        var desk = Manager<GameGuideManager>.Instance.LevelCollection!.DeskCtr.Object;
        // One turn must bring both grates to phase 1, the later fish included.
        Assert.All(["Grate1", "Grate2"], (string name) => Assert.Equal(1, desk.Find(name)!.Get<CookComponent>()!.PhaseIndex));
    }

    [Fact]
    public void A_dish_that_was_thrown_away_by_accident_comes_back_the_first_time()
    {
        Play("until PlayButton\nguides off\nlevel 1051\nuntil GameUI/TopGameUI 3000\nwait 300\nguides on");
        var plate = Manager<GameGuideManager>.Instance.LevelCollection!.DeskCtr.Object.Find("Plate1")!.Get<PlateComponent>()!;
        // Two presses on the plate throw the dish away. The first time a guide steps in, and
        // closing it leaves the plate filled again.
        Play("press BunTray\nwait 30\npress Plate1 2\nuntil GuideOverlay/Mask\nwait 60\ntap 680 400\ngone GuideOverlay/Mask");
        Assert.NotEqual(0, plate.CurrentFoodId);
        Play("wait 60\npress Plate1 2\nwait 30");
        // The second time the dish is gone for good: food 0 is the empty plate, and no guide
        // comes.
        Assert.Equal((0, false), (plate.CurrentFoodId, Manager<GameGuideManager>.Instance.IsRunning));
    }

    [Fact]
    public void The_hand_taps_twice_on_burnt_food_until_the_player_does_the_same()
    {
        Play("until PlayButton\nguides off\nlevel 1011\nuntil GameUI/TopGameUI 3000\nwait 300\nguides on\npress PattyTray\nuntil GuideOverlay/Arrow 1200\nwait 30");
        var guides = Manager<GameGuideManager>.Instance;
        var pan = guides.LevelCollection!.DeskCtr.Object.Find("Pan1")!.Get<CookComponent>()!;
        var hand = Stage.Scene.FindFirst<GuideOverlay>()!.Object.Find("Arrow")!;
        // One tap on the burnt food is not enough. The hand keeps showing its double tap, the
        // guide runs on and the pan stays full.
        Tap(hand.Transform.Position);
        Play("wait 60");
        Assert.Equal(("twice", true, true), (hand.Get<Animator>()!.State, guides.IsRunning, pan.IsOverCooked));

        Play("obey\nwait 10");
        Assert.Equal((false, true), (guides.IsRunning, pan.IsIdle));
    }

    [Fact]
    public void A_level_is_lost_by_its_rule_while_a_guide_waits_for_its_moment()
    {
        Play("until PlayButton\nguides off\nlevel 1053\nuntil GameUI/TopGameUI 3000\nwait 300\nguides on");
        var guides = Manager<GameGuideManager>.Instance;
        // Reports guide 4 as finished, which sets a following guide running. It waits for its
        // moment, so it counts as running while no mask is shown.
        guides.OnGameEvent(new GuideGameEvent(GGEventTypeEnum.GuideFinished, 4));
        Play("wait 10");
        Assert.True(guides.IsRunning);
        Assert.False(Stage.Scene.FindFirst<GuideOverlay>() is { HasMask: true });

        Play("press BunTray\nwait 30\npress Plate1 2\nuntil GuideOverlay/Mask 30\nwait 60\ntap 680 400\ngone GuideOverlay/Mask\nwait 30");
        // Throwing the dish away ends this level, and the waiting guide must not keep the game
        // from stopping. That guide was never shown, so number 11 stays unsaved.
        Assert.True(guides.LevelCollection!.SceneFsmGame.IsPause);
        Assert.False(GameHelper.GetGameGuideState(11));
    }

    [Fact]
    public void Whoever_has_found_the_cupcakes_is_not_led_to_them()
    {
        // The player taps the bonus unaided, after guides have come on but before any has led
        // there. Using it must count as having finished its guide.
        Play("""
            until PlayButton
            guides off
            tap PlayButton
            until UIDecorationMain/PlayButton
            gift
            reach 1051
            set 6 0
            until LeftUI/HourlyBonus 120
            wait 120
            guides on
            wait 60
            tap LeftUI/HourlyBonus
            until Notice4/Button
            wait 60
            tap Notice4/Button
            gone Notice4
            """);
        Assert.True(Manager<WorldGuideManager>.Instance.IsFinished(GuideStepEnum.E_HourlyBonus));
    }

    [Fact]
    public void A_guide_about_nothing_in_particular_ends_with_any_tap()
    {
        Play("until PlayButton\nwait 60");
        var guides = Manager<WorldGuideManager>.Instance;
        var taps = 0;
        var guide = new WorldGuideData(GuideStepEnum.E_HourlyBonus, Target: null, () => taps++) { HasArrow = false };
        // Without a target there is nothing to tap, so the guide is refused unless a touch
        // anywhere may end it.
        Assert.False(guides.TryShowGuide(guide));
        Assert.True(guides.TryShowGuide(guide with { Look = new GuideLook { CanTouchAnywhere = true } }));
        Play("wait 30\ntap 40 40");
        // The tap in the corner calls the action once, ends the guide and saves it as finished.
        Assert.Equal((1, false, true), (taps, guides.IsRunning, guides.IsFinished(GuideStepEnum.E_HourlyBonus)));
    }

    [Fact]
    public void The_first_lesson_stays_until_a_burger_is_served()
    {
        // Escape and five taps beside the hand, then 3600 frames of waiting, must neither end the
        // lesson nor let time go on.
        Play(WayToFirstLevel + "\nkey Escape\nwait 60\ntap 40 40\nwait 10\ntap 40 40\ntap 40 40\ntap 40 40\ntap 40 40\nwait 3600");
        var guides = Manager<GameGuideManager>.Instance;
        var level = guides.LevelCollection!;
        Assert.True(guides.StopsTime);

        // The meat is in the pan, and the player reads on for a minute.
        Play("obey\nwait 3600");
        Assert.DoesNotContain(level.DeskCtr.CookComponents, static cooker => cooker.IsOverCooked);
        var meat = new List<Animator>();
        // Single also checks that exactly one cooker is at work, the pan with the meat.
        level.DeskCtr.CookComponents.Single(static cooker => cooker.IsWork).Object.CollectInTree(meat, includeHidden: false);
        // A check of all elements passes on an empty list, so the list has to be tested first.
        Assert.NotEmpty(meat);
        Assert.All(meat, static motion => Assert.Equal(0, motion.Speed));
        Assert.Equal(0, level.LevelResult.CurrentScore);
        // A process of 1 means that no guest has lost patience while the lesson stood still.
        Assert.All(level.CustomerMgr.Customers, static guest => Assert.Equal(1, guest.CurrentProcess));
        Play("obey\nuntil GuideOverlay/Arrow\nwait 600\nobey\nwait 600\nobey\nwait 60");
        Assert.True(GameHelper.GetGameGuideState(1) || level.LevelResult.CurrentScore > 0);
    }

    [Fact]
    public void Whoever_has_not_won_the_first_level_is_led_from_the_start_again()
    {
        // Goes two steps into the lesson, as far as a step with an arrow, before the level is
        // started anew.
        Play(WayToFirstLevel + "\nwait 30\nobey\nwait 30\nobey\nwait 30\nuntil GuideOverlay/Arrow");
        Play("level 1011\ngone GuideOverlay/Mask 600\nuntil GuideOverlay/Mask 2000\nwait 30");
        // The lesson opens with words and no hand. A hidden arrow therefore shows that it began at
        // its first step and did not resume at the one that was left.
        Assert.False(Stage.Scene.FindFirst<GuideOverlay>()!.Object.Find("Arrow")!.ActiveSelf);
        Play("obey\nuntil GuideOverlay/Arrow");
    }

    [Fact]
    public void Whoever_has_used_up_their_energy_in_the_first_level_may_still_learn_to_cook()
    {
        // The first level is lost with the energy at 0, and guides are off on the way. The retry
        // must still start the level and bring its lesson, without asking for energy.
        Play(WayToFirstLevel + "\nset 1003 0\nguides off\nlevel 1011\nuntil GameUI\nwait 200\nend far\nuntil Retry/RetryButton 900");
        Play("wait 100\ntap Retry/RetryButton\nuntil Start/PlayButton\nwait 100\nguides on\ntap Start/PlayButton");
        Play("until GuideOverlay/Mask 2000");
    }

    [Theory]
    [InlineData("obey\nwait 30")]
    [InlineData(CloseGuide)]
    public void A_lesson_that_was_closed_comes_back_once(string answer)
    {
        Play("until PlayButton\nguides off\nlevel 1021\nuntil GameUI/TopGameUI 3000\nguides on\nuntil GuideOverlay/Arrow 1500\nwait 30\n" + CloseGuide);
        // Closing the lesson the first time does not count as having heard it, so it remains due.
        Assert.False(GameHelper.GetGameGuideState(2));

        // The next level explains its goal first.
        Play("level 1022\nuntil GameUI/TopGameUI 3000\nuntil GuideOverlay/Mask 2000\nwait 60\ntap 40 40\nuntil GuideOverlay/Arrow 2500\nwait 30\n" + answer);
        // The second time settles it, whether the player obeys or closes the lesson again.
        Assert.True(GameHelper.GetGameGuideState(2));
    }

    [Fact]
    public void The_game_goes_on_after_a_story_whether_it_plays_or_not()
    {
        Play("until PlayButton\nwait 60\nguides off\ntap PlayButton\nuntil UIDecorationMain\nguides on");
        var ends = 0;
        // The action must run once for each call, whatever the result. The story that plays makes
        // ends 1 when it is left, the repeated one is refused and makes it 2, and the unknown
        // number 999 makes it 3.
        Assert.True(Stories.StartDialog(1000501, () => ends++));
        Play("wait 30\ntap UIStory/MaskButton\nwait 60\nkey Escape\ngone UIStory");
        Assert.Equal(1, ends);
        Assert.False(Stories.StartDialog(1000501, () => ends++));
        ExpectsProblems = true;
        Assert.False(Stories.StartDialog(999, () => ends++));
        Assert.Equal(3, ends);
    }

    [Fact]
    public void A_guide_with_a_save_point_is_finished_with_it()
    {
        Play("until PlayButton");
        var guides = GlobalSystem<GuideSubSystem>.Instance;
        // Finishing this guide alone is not kept. It counts only when FirstSelectItem, its save
        // point, is finished as well.
        guides.SetFinished(GuideId.FirstClickBubble);
        Assert.False(guides.IsFinished(GuideId.FirstClickBubble));
        guides.SetFinished(GuideId.FirstSelectItem);
        Assert.True(guides.IsFinished(GuideId.FirstClickBubble));
    }

    private void ComeHomeWithoutGuides()
    {
        // Guides go off before the first tap on the play button, so the way home has no lesson in
        // it. The daily gift is taken here, or it could lie over the room in the scripts that
        // follow.
        Play("until PlayButton\nguides off\ntap PlayButton\nuntil UIDecorationMain/PlayButton");
        TakeDailyGift();
    }

    private void Tap(System.Numerics.Vector2 place)
    {
        var screen = Stage.UiCamera.ToScreen(place);
        // Press and release are reported in separate frames, so that the game sees the pointer go
        // down before it comes up.
        Stage.Pointer.Report(screen, down: true);
        Host.Step();
        Stage.Pointer.Report(screen, down: false);
        Host.Step();
    }
}
