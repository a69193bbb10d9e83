/*
 * Plays levels through their windows and checks what follows when they end, or are paused: pay,
 * saving, second chances, retries and boosts. Most tests bring the save to a certain level with
 * "reach", enter a level and hand Play a script whose steps run in order, such as "end won",
 * "until" and "tap". They then compare shown objects, wallets, the log of item changes and the
 * level's Result. Script steps and direct calls to the managers work on the same running game, so
 * a test may mix both, but a window has to stand before it is tapped.
 */
using Quillo.Engine.Driving;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Events;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Store;
using Quillo.Game.Systems;
using Quillo.Game.Tests.Activities;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Services;
using Quillo.Services.Ads;

namespace Quillo.Game.Tests.Level;

/// <summary>What a player does when a level is over, or before.</summary>
public sealed class LevelEndTests : PlayedLevelTest
{
    /// <summary>
    /// Read anew at each use, so it includes what the latest step has logged. Tests pick their own
    /// entries by reason.
    /// </summary>
    private static IEnumerable<ItemChange> Changes => Manager<GameEventLog>.Instance.ItemChanges;

    [Fact]
    public void A_won_level_pays_once_and_double_after_a_video()
    {
        Play("reach 1061");
        Enter(1061);
        Play("""
            wait 180
            end won
            until LevelCompletedUI/Button/DoubleButton
            wait 50
            """);
        // The button is already shown here while the wait still covers the window, so a script
        // that taps must first see the wait go.
        Assert.NotNull(new ObjectFinder(Stage).FindShown("LevelCompletedUI/Wait"));
        Play("gone LevelCompletedUI/Wait");
        var coins = Result.RewardCoins;
        // The single pay is in the wallet before the player chooses anything. The wallet was empty
        // until then, or the two numbers would differ.
        Assert.Equal(coins, Manager<CoinModel>.Instance.CoinNumber);

        Play("""
            tap LevelCompletedUI/Button/DoubleButton
            wait 1180
            """);
        Assert.Equal($"{2 * coins}", Shown("TargetCoin/Text"));
        Play("""
            tap LevelCompletedUI/Button/NextButton
            until UIDecorationMain/PlayButton
            """);
        // Going on to the next screen must not pay a third time: the wallet holds the single pay
        // and the same again for the video.
        Assert.Equal(2 * coins, Manager<CoinModel>.Instance.CoinNumber);
        // Only the doubling is logged with the reason Ads, and it carries the number of the level
        // that was played.
        Assert.Single(Changes, static change => change is { Item: Item.Coin, Reason: { Reason: ItemChangeReason.Ads, Data2: "1061" } });
    }

    /// <summary>What is left over of its money is only a souvenir.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void Once_the_lanterns_are_out_a_video_doubles_street_money_as_long_as_that_buys_something(int missing, bool isOffered)
    {
        Play("""
            reach 3011
            travel street
            until UIDecorationMain/MsgUI/FS_BtnExit 600
            street-lock on
            """);
        var level = CommonUtils.GetLevelCfgByLevelId(201011)!;
        var pay = Manager<FSModel>.Instance.PayOf(level);
        // The bonus of the level is twice its plain pay, so pay is also what a video would add.
        Assert.Equal(level.BonusFsStar, 2 * pay);
        // After the win the purse holds the cost of the rest less what is missing. With 1 missing,
        // the player is one short and the video still buys something, so it is offered. With 0,
        // the plain pay already covers the rest, and the button stays away.
        FSCurrencyUtils.SetCurrencyNumber(GlobalSystem<LevelManager>.Instance.GetRoomLevel(20001)!.CostOfRest - pay - missing);
        Enter(201011);
        Play("wait 180\nend won\nuntil LevelCompletedUI/Button/NextButton");
        Assert.Equal(isOffered, new ObjectFinder(Stage).FindShown("LevelCompletedUI/Button/DoubleButton") is not null);
    }

    /// <summary>The program may be killed at any moment after the level.</summary>
    [Fact]
    public void A_win_is_saved_before_the_player_sees_it()
    {
        Enter(1011);
        Manager<StorageManager>.Instance.UploadEnable = false;
        // The script does not wait for the window, so the win has to be stored by the time this
        // step returns.
        Play("end won");
        // A second manager with empty records reads what was stored, as a newly started program
        // would. A win that lived only in the memory of the running game would be missing here.
        var saved = new StorageManager();
        saved.Init(new StorageCommon(), new StorageMain(), new StorageColor(), new StorageCook());
        var save = saved.GetStorage<StorageCook>();
        Assert.Equal((1011, 1, 2), (save.MaxLevel, save.FragmentCount, save.StarCount));
        Assert.True(save.UpgradeData.MapUpgradeData["1"].LevelResults["1011"].Success);
    }

    /// <summary>Buttons appear where plates lay, and the player goes on tapping there three times a second.</summary>
    [Theory]
    [InlineData("end won", "LevelCompletedUI", "LevelCompletedUI/Button/DoubleButton", 1.3f)]
    [InlineData("end won", "LevelCompletedUI", "LevelCompletedUI/Button/NextButton", 1.3f)]
    [InlineData("end lost", "Moreguest", "Moreguest/Main/Buttons/VideoButton", 0.3f)]
    public void Taps_that_were_meant_for_the_kitchen_press_nothing(string end, string window, string button, float secondsUntilItStands)
    {
        Play("reach 1102\nset 4 0");
        Enter(1102);
        Play($"wait 180\n{end}\nuntil {button}");
        // The taps aim at the middle of the button itself, where a stray tap would do the most.
        var place = Stage.UiCamera.ToScreen(new ObjectFinder(Stage).FindShown(button)!.Transform.Middle);
        // Each turn runs 4 and 16 steps, which make up the third of a second that the loop counts.
        // For 1.3 seconds it goes on below 2.5, which gives 8 taps. For 0.3 it goes on below 1.5,
        // which gives 5.
        for (var seconds = 0f; seconds < secondsUntilItStands + 1.2f; seconds += 1 / 3f)
        {
            Stage.Pointer.Report(place, down: true);
            Host.Run(4);
            Stage.Pointer.Report(place, down: false);
            Host.Run(16);
            // The back key comes with every tap, so it must not close the window early either.
            Stage.Keys.Press("Escape");
        }

        Play($"until {button}\ngone {window}/TapShield 40");
        // A win must have paid exactly once, so a pressed double button would show as a surplus.
        // After a loss the factor is 0, and the wallet must still be empty.
        Assert.Equal(0, Manager<CoinModel>.Instance.CoinNumber - Result.RewardCoins * (Result.IsSuccess ? 1 : 0));
    }

    [Fact]
    public void Each_kind_of_reward_is_named_once()
    {
        Enter(1011);
        Play("end won\nuntil LevelCompletedUI\nwait 90");
        Assert.Equal(("Coins", "Stars"), (Shown("TargetCoin/Word"), Shown("TargetStar/Word")));
        Enter(1012);
        Play("end won\nuntil LevelCompletedUI\nwait 90");
        // The second win shows the same two rewards, but their words stay empty because the first
        // window has already named them.
        Assert.Equal(("", ""), (Shown("TargetCoin/Word"), Shown("TargetStar/Word")));
    }

    [Fact]
    public void Help_is_offered_only_where_it_can_win()
    {
        Play("reach 1102\nwait 180");
        Enter(1102);
        // So far from the goal no number of guests on offer would do, so the level goes straight
        // to the lost window, with a word of comfort.
        Play("end far\nuntil LevelFailedUI/Button");
        Assert.Null(new ObjectFinder(Stage).FindShown("Moreguest"));
        Assert.Equal("What a crowd! Once more, together.", Shown("Comfort/Text"));

        // A clip brings one guest, a boost three.
        Enter(1102);
        // The largest single order is the most that one guest can bring. The loop serves until one
        // food more than that is missing: with a largest order of 3 it stops at 4, too many for
        // the clip's guest but not for the three of a boost.
        var most = Level.TimelineConfig.Infos.Max(static order => order.Foods.Count);
        while (Result.NeedScore - Result.CurrentScore > most + 1)
            Result.OnProvideFood(Level.TimelineConfig.Infos[0].Foods[0]);
        Play("end far\nuntil Buttons/ButtonBuy");
        Assert.Null(new ObjectFinder(Stage).FindShown("Buttons/VideoButton"));
        Enter(1102);
        // A plain "end lost" leaves the goal near enough for one guest, so the video is offered
        // again.
        Play("end lost\nuntil Buttons/VideoButton");
    }

    /// <summary>In the first level of a cell, guests come in a fixed order, and more of them are its first ones, who want little.</summary>
    [Fact]
    public void More_guests_are_sold_only_for_what_those_who_come_will_order()
    {
        Play("reach 2071");
        Enter(2071);
        // The three guests of a boost would be the first three of the fixed order, so their foods
        // together are the limit. If they want 1, 1 and 2, the limit is 4: with 5 foods missing
        // there is no chance, and the one food served between the two checks opens it.
        var most = Level.TimelineConfig.Infos.Take(3).Sum(static order => order.Foods.Count);
        while (Result.NeedScore - Result.CurrentScore > most + 1)
            Result.OnProvideFood(Level.TimelineConfig.Infos[0].Foods[0]);
        Assert.False(SecondChance.CanWin(Level));
        Result.OnProvideFood(Level.TimelineConfig.Infos[0].Foods[0]);
        Assert.True(SecondChance.CanWin(Level));
    }

    /// <summary>They are enough, but nobody is served after the first.</summary>
    [Fact]
    public void Whoever_has_several_boosts_reads_how_many_it_takes_and_is_offered_one_after_another()
    {
        Play("reach 1102\nset 4 1");
        Enter(1102);
        // With a single boost the goal stays out of reach, so the level is simply lost. Only the
        // second try, with five at hand, gets the offer.
        Play("end far\nuntil LevelFailedUI/Button\nset 4 5");
        Enter(1102);
        Play("end far\nuntil Buttons/ButtonOK\ngone TapShield");
        Assert.Equal("You'll need about: More Guests ×5", Shown("Moreguest/Main/Reason"));
        Play("tap Buttons/ButtonOK\ngone Moreguest");
        Assert.Equal((4, false), (GameHelper.GetBoostCount(BoostTypeEnum.E_AddCustomer), Game.IsPause));
        // One boost of five is used and the level runs on. When it ends again, the remaining four
        // are offered once more.
        Play("end far\nuntil Buttons/ButtonOK");
    }

    /// <summary>The window stands after 1.3 seconds. The piggy bank and the dragon share 2.5 more.</summary>
    [Fact]
    public void Events_do_not_keep_the_player_from_going_on()
    {
        Play("reach 2011");
        // Both events are told before the level begins, so that each has something to show when it
        // is won.
        EventRounds.Tell("PiggyBank", "a");
        EventRounds.Tell("ComboMaster", "b");
        Play("level 2011\nuntil GameUI/TopGameUI\nwait 300");
        // The numbers limit how long each step may take. If one of the two rewards lingers, the
        // next step fails, and so does the last one if the window is still held back.
        Play("end won\nuntil PiggyBankRewardAni 120\nuntil ComboMasterReward 90\ngone LevelCompletedUI/Wait 90");
    }

    [Fact]
    public void The_back_key_takes_what_is_served_and_touches_nothing_behind_it()
    {
        Play("reach 1102\nset 4 0");
        Enter(1102);
        // Three windows come to lie on each other: the second chance, the store and the purchase.
        // Each press of the back key may close only the topmost, and in the end the offer must be
        // there again.
        Play("end lost\nuntil Buttons/ButtonBuy\ngone TapShield\nwait 30\ntap Buttons/ButtonBuy\nuntil StoreUI\nwait 30\nopen Common/shopPurchase\nwait 30\nkey Escape\ngone shopPurchase");
        Assert.NotNull(new ObjectFinder(Stage).FindShown("StoreUI"));
        Play("key Escape\ngone StoreUI\nuntil Moreguest/Main");
    }

    /// <summary>The last guest breaks the rule, and nobody or no time is left: the explanation comes first, and one chance is offered.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_level_ends_once_when_its_last_guest_leaves_angry(int secondsOfLevel)
    {
        Play("reach 1032");
        EnterWithOneGuest();
        Result.DebugMissGoal();
        // The explanation of a loss comes from the guides for newcomers, so they are switched on
        // before the guest gives up.
        Manager<NewcomerSwitch>.Instance.IsOn = true;
        var ends = 0;
        Events.AddListener(GameEventConst.C_GameEnd, (Action)(() => ends++));
        Assert.True(Host.RunUntil(static () => Manager<GameGuideManager>.Instance.ExplainsLoss, 60 * 150));
        // With 1, the time of the level is over as well while the explanation is still open. In
        // neither case may the level end during these two seconds.
        Level.CopyConfig.TimeOut = secondsOfLevel;
        Wait(2);
        Assert.Equal(0, ends);
        Level.CopyConfig.TimeOut = 0;
        // The loss goes on only when the guide reports its end. After that, one end and one second
        // chance must have been counted, though there were two causes to lose.
        Manager<GameGuideManager>.Instance.OnGuideEnded();
        Play("until Moreguest/Main\nwait 30");
        Assert.Equal((1, 1), (ends, Manager<GameStaticMemberManager>.Instance.SecondChanceBoostTime));
    }

    /// <summary>Nobody may leave hungry in this level. The last guest does, and a single coin is missing.</summary>
    [Fact]
    public void A_second_chance_brings_back_the_guest_who_has_given_up()
    {
        Play("reach 1032\nset 8 1");
        EnterWithOneGuest();
        Result.DebugMissGoal();
        Play("until Moreguest/Main 9000\ngone TapShield\nwait 30\ntap Buttons/ButtonOK\ngone Moreguest");
        Wait(5);
        // After five more seconds the same single guest must still be waiting with the order in
        // view, and the level must be running. A guest who came back only to leave again would
        // fail here.
        var guest = Assert.Single(Level.CustomerMgr.Customers);
        Assert.Equal((CustomerStateEnum.E_WaitFinishing, true, false), (guest.State, guest.OrderController.IsShow, Game.IsPause));
    }

    [Fact]
    public void A_mistake_is_not_undone_for_a_goal_that_is_out_of_reach()
    {
        Play("reach 1032");
        EnterWithOneGuest();
        // Here DebugMissGoal is not called, so much more than one coin is missing. Forgiving the
        // angry guest would not win the level, and no chance is offered.
        Play("until LevelFailedUI/Button 9000");

        // More guests could still bring it.
        Play("set 4 99");
        EnterWithOneGuest();
        Play("until Moreguest/Main 9000");
        Assert.StartsWith("You'll need about: More Guests ×", Shown("Moreguest/Main/Hint"), StringComparison.Ordinal);
    }

    [Fact]
    public void A_video_that_never_comes_takes_no_chance_away()
    {
        Play("reach 1102\nwait 180");
        Enter(1102);
        ((StreetVideos)Stage.Services.Find<IAdMediation>()!).Fault = AdFault.Failing;
        // The first video and its retry both fail. The offer must still stand afterwards, since
        // only a video that was seen may use up a chance.
        Play("""
            end lost
            until Buttons/VideoButton
            gone TapShield
            tap Buttons/VideoButton
            until notice/ButtonObject/RetryButton
            wait 30
            tap notice/ButtonObject/RetryButton
            wait 120
            until Moreguest/Main
            """);
    }

    [Fact]
    public void The_back_key_pauses_a_level_that_was_begun_from_another_one()
    {
        Play("reach 1102");
        Enter(1102);
        // The second level starts straight from the first, without a way home. The back key must
        // then reach the new level and not the one that was left.
        Enter(1101);
        Play("key Escape\nuntil Pause/Boost");
    }

    /// <summary>The third chance of a try is only for gems and boosts.</summary>
    [Fact]
    public void A_lost_level_is_saved_with_a_boost_then_with_gems_and_then_tried_again_in_place()
    {
        // As the checks below show, 1002 stands for gems, 4 for the boost that adds guests and 9
        // for the one that adds combo time.
        Play("reach 1102\nset 1002 40\nset 4 1\nset 9 1");
        Enter(1102);
        var guests = Level.CustomerMgr.GetLeftCustomerCount();
        Play("end lost\nuntil Moreguest/Main\ngone TapShield\nwait 30\ntap Buttons/ButtonOK\ngone Moreguest");
        // The first chance takes the only boost and brings three guests.
        Assert.Equal((guests + 3, 0, false), (Level.CustomerMgr.GetLeftCustomerCount(), GameHelper.GetBoostCount(BoostTypeEnum.E_AddCustomer), Game.IsPause));

        Play("end lost\nuntil Buttons/ButtonBuy\ngone TapShield\nwait 30\ntap Buttons/ButtonBuy\ngone Moreguest");
        // With no boost left, the second chance costs 15 of the 40 gems and brings three more,
        // which makes six over the number at the start.
        Assert.Equal((guests + 6, 40 - 15), (Level.CustomerMgr.GetLeftCustomerCount(), Manager<DiamondModel>.Instance.DiamondNumber));

        Play("wait 180\nend lost\nuntil Buttons/ButtonBuy\ngone TapShield");
        Assert.Null(new ObjectFinder(Stage).FindShown("Buttons/VideoButton"));
        Play("""
            tap Moreguest/Main/close
            until LevelFailedUI/Button
            gone LevelFailedUI/Wait
            tap LevelFailedUI/Button/Retry/RetryButton
            until LevelRetry/ROOT
            wait 30
            tap Start/UsePropsGroup/PropsGroup/Prop4
            tap Start/PlayButton
            gone LevelRetry
            """);
        // The retry starts with the first number of guests again. The level ended three times, but
        // it counts as failed once, because a chance that was taken is no failure.
        Assert.Equal((1102, guests, 1), (Level.LevelId, Level.CustomerMgr.GetLeftCustomerCount(), CommonUtils.LevelFailedTimes(1102)));
        Assert.True(Result.UseAddComboTimeBoost);
        // The boost chosen in the retry window is both at work and paid for.
        Assert.Equal(0, Manager<StoreUIModel>.Instance.BoostCount((int)BoostTypeEnum.E_AddComboTime));
    }

    [Fact]
    public void Boosts_from_a_bag_can_be_used_for_the_second_chance_that_is_on_offer()
    {
        Play("reach 1102\nset 4 0");
        Enter(1102);
        Play("end lost\nuntil Buttons/ButtonBuy");
        // The boosts arrive while the offer is already open with its buy button. The event sent
        // next makes the window look again and show the button for boosts at hand.
        Manager<StoreUIModel>.Instance.AddBoost((int)BoostTypeEnum.E_AddCustomer, 3, new ItemChangeReasonArgs(ItemChangeReason.Iap));
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(StoreUIModel.PurchaseEnded));
        Play("until Buttons/ButtonOK");
        Assert.Equal("3", Shown("Buttons/ButtonOK/Dot/Number"));
    }

    /// <summary>A boost that is switched on and off again costs nothing.</summary>
    [Fact]
    public void Boosts_can_be_switched_on_in_the_middle_of_a_level()
    {
        Play("reach 1102\nset 1 2\nset 2 1\nset 3 1");
        Enter(1102);
        Play("""
            tap GameUI/PauseButton
            until Pause/Boost
            wait 30
            tap PropsGroup/Prop1
            tap PropsGroup/Prop2
            tap PropsGroup/Prop3
            tap PropsGroup/Prop2
            tap Pause/Button/ContinueButton
            gone Pause
            """);
        // The second boost was tapped twice and so is off again. Boosts are used and logged only
        // when the player continues, which leaves the first and the third.
        Assert.Equal([BoostTypeEnum.E_SupperCook, BoostTypeEnum.E_InstantCook], Result.StartBoosts);
        Assert.Equal(["1", "3"], Changes.Where(static change => change.Reason.Reason == ItemChangeReason.PauseLevel).Select(static change => $"{change.Reason.BoostId}"));
        Assert.False(Game.IsPause);

        Play("tap GameUI/PauseButton\nuntil Pause/Boost\nwait 30\ntap PropsGroup/Prop1\ntap Pause/Button/ContinueButton\ngone Pause");
        // The first boost already works in this level, so tapping it in the second pause takes
        // nothing: of the two at the start, one is left.
        Assert.Equal(1, GameHelper.GetBoostCount(BoostTypeEnum.E_SupperCook));
    }

    /// <summary>
    /// Starts level 1033 with only the first order of its timeline, so that a single guest decides
    /// how it ends. The reset has to follow the change, since it makes the guests start over from
    /// the shortened list.
    /// </summary>
    private void EnterWithOneGuest()
    {
        Enter(1033);
        Level.TimelineConfig.Infos = [.. Level.TimelineConfig.Infos.Take(1)];
        Level.CustomerMgr.ResetByGame();
    }

    /// <summary>
    /// Puts the local services on the stage, with the data folder of the test. The test with the
    /// failing video relies on them, as it casts the ad service to StreetVideos.
    /// </summary>
    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);
}
