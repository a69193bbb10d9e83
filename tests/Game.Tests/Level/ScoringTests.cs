/*
 * Checks what served dishes, combos, tips and boosts add to the goal, the coins, the achievements,
 * the cookers' experience and the report of a try. Tests enter a level, may start it over with
 * chosen boosts through StartOver, and hand over a dish through Serve, which needs no cooking and
 * no plate. A goal has to be set before the level starts over, and a guest must have ordered
 * before being served.
 */
using Quillo.Engine.UI;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Events;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Level.Windows;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Level;

public sealed class ScoringTests : PlayedLevelTest
{
    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>A burger is worth 11 coins, and 3 more as a tip at full patience.</summary>
    [Theory]
    [InlineData(GamePassTypeEnum.E_Coin, 0f, false, 14, 14)]
    [InlineData(GamePassTypeEnum.E_Coin, 0f, true, 28, 28)]
    [InlineData(GamePassTypeEnum.E_Coin, 0.6f, false, 12, 12)]
    [InlineData(GamePassTypeEnum.E_Dish, 0f, false, 1, 14)]
    [InlineData(GamePassTypeEnum.E_Happy, 0f, false, 1, 14)]
    [InlineData(GamePassTypeEnum.E_Happy, 0.5f, false, 0, 13)]
    [InlineData(GamePassTypeEnum.E_ComboCoin, 0f, true, 0, 28)]
    public void A_served_guest_counts_for_the_goal_and_pays(GamePassTypeEnum goal, float lostPatience, bool isDouble, int score, int coins)
    {
        Enter(1012);
        Level.CopyConfig.LevelPassType = (int)goal;
        GiveBoost(BoostTypeEnum.E_DoubleProfit, 1);
        StartOver(isDouble ? [BoostTypeEnum.E_DoubleProfit] : []);
        // Starting with the boost uses it up, so the one that was given remains only where it was
        // not chosen.
        Assert.Equal(isDouble ? 0 : 1, GameHelper.GetBoostCount(BoostTypeEnum.E_DoubleProfit));
        WaitForGuests(1);
        // The value is the patience already lost. With 0.6 of it gone the tip of 3 shrinks to 1,
        // which makes 11 + 1 = 12 coins; with half gone it is 2, which makes 13.
        Seated[0].ResetPatience(Seated[0].MaxPatientTime * lostPatience);
        Serve(Seated[0]);
        Result.OnGameEnd();
        // For the coin goal the score is the pay itself, so doubling lifts both to 28. The dish
        // and happy goals count 1 instead, and a guest at half patience is no longer a happy one.
        // A single dish makes no combo, so the combo goal stays at 0 although 28 coins are paid.
        Assert.Equal((score, coins, false), (Result.CurrentScore, Result.RewardCoins, Result.IsSuccess));
    }

    /// <summary>Combos pay 2, 3 and 4 coins from the third dish on.</summary>
    [Fact]
    public void Dishes_in_quick_succession_make_a_combo_that_pays_and_breaks()
    {
        Enter(1012);
        WaitForGuests(1);
        var guest = Seated[0];
        for (var dish = 0; dish < 6; dish++)
        {
            Level.ComboMgr.AddCombo(guest);
            Wait(1);
        }

        // The third to sixth dishes pay 2, 3, 4 and 4, together 13, so the pay stops growing at 4.
        // The score is the same 13 because this level counts coins.
        Assert.Equal((13, 13, 6, 0u), (Result.ComboCoin, Result.CurrentScore, Level.ComboMgr.MaxComboRecord, Level.ComboBreakTimes));
        Assert.Equal("x6", Shown("GameUI/TopGameUI/Image/Combo/ComboSlider_5/ComboTimeGroup/BgImage/ComboTimeText"));
        // With the last second of the loop, five seconds have passed since the sixth dish, which
        // is enough to end the combo. The next dish then starts a new one: it pays nothing, the
        // record stays at 6, and one break is counted.
        Wait(4);
        Assert.All(Bars(), static bar => Assert.Equal(0, bar.Value));
        Level.ComboMgr.AddCombo(guest);
        Assert.Equal((13, 6, 1u), (Result.ComboCoin, Level.ComboMgr.MaxComboRecord, Level.ComboBreakTimes));

        // The boost doubles the five seconds until the second dish.
        Result.UseAddComboTimeBoost = true;
        Wait(6);
        Level.ComboMgr.AddCombo(guest);
        Wait(9);
        // Five seconds ended the combo above, while this one has outlasted waits of 6 and 9
        // seconds, both below the doubled ten.
        Assert.True(Level.ComboMgr.IsRunning);
    }

    private IEnumerable<ProgressBar> Bars()
    {
        var combo = new Engine.Driving.ObjectFinder(Stage).FindShown("GameUI/TopGameUI/Image/Combo")!;
        // A step without a bar gives null here, and OfType drops it.
        return combo.Children.Where(static step => step.ActiveSelf).Select(static step => step.Get<ProgressBar>()).OfType<ProgressBar>();
    }

    /// <summary>Orders of the day say "Make 8 guests smile" and "Use 2 boosts", and name no goal, outcome or price.</summary>
    [Fact]
    public void Smiles_tips_and_free_boosts_count_in_a_lost_level_with_another_goal()
    {
        var (tips, smiles) = (0, 0);
        // Both listeners are added before the level is entered, so that the sums cover the whole
        // evening.
        Manager<EventDispatcher>.Instance.AddEventListener(AddTipCoinEvent.EventType, raised => tips += ((AddTipCoinEvent)raised).CoinValue);
        Manager<EventDispatcher>.Instance.AddEventListener(LikeReceivedEvent.EventType, raised => smiles += ((LikeReceivedEvent)raised).LikeCount);
        Enter(1042);
        StartOver([], [BoostTypeEnum.E_SupperCook, BoostTypeEnum.E_InfinityMagicCandy]);
        WaitForGuests(2);
        Serve(Seated[0]);
        Seated[^1].ResetPatience(Seated[^1].MaxPatientTime * 0.7f);
        Wait(1);
        Assert.False(Result.OnGameEnd());
        Result.SendEvent(isFromQuit: false);
        Wait(1);
        // Only the first guest is served, at nearly full patience, so the whole tip of 3 and the
        // single smile come from that one dish.
        Assert.Equal((3, 1), (tips, smiles));
        // The name stands on both sides only so that a failure tells which achievement was meant.
        Assert.Equal(("No Burning", 1), ("No Burning", ProgressOf("9")));
        Assert.Equal(("Cupcakes", 1), ("Cupcakes", ProgressOf("7")));

        static int ProgressOf(string award) => Manager<AchievementModel>.Instance.GetProgress(award).Progress;
    }

    [Fact]
    public void A_won_level_teaches_the_cookers_that_are_open_and_can_still_rise()
    {
        var kitchen = new StorageCookUpgradeData();
        // This must be stored before the level is entered. Level 2 leaves cooker 102 nothing to
        // rise to, while 103 at level 1 can still gain.
        kitchen.UpgradeLevels["102"] = 2;
        kitchen.UpgradeLevels["103"] = 1;
        Save.UpgradeData.MapUpgradeData["1"] = kitchen;
        Enter(1021);
        Result.DebugForceSuccess();
        Result.SendEvent(isFromQuit: false);
        Assert.Equal([("101", 2), ("103", 2), ("104", 2)], kitchen.CookerExps.Select(item => (item.Key, item.Value)).Order());
        // Experience alone raises no level: 103 keeps its 1, and 101, which was not set above,
        // stands at 0.
        Assert.Equal((0, 1), (kitchen.UpgradeLevels["101"], kitchen.UpgradeLevels["103"]));
    }

    [Fact]
    public void Each_try_is_reported_with_its_outcome()
    {
        Enter(1012);
        WaitForGuests(1);
        Serve(Seated[0]);
        Result.SendEvent(isFromQuit: true);
        var report = Manager<GameEventLog>.Instance.Levels.Last();
        // The served guest is counted, but a try that was quit reports 0 coins.
        Assert.Equal(("entry", "quit", "quit", "E_Coin", 1, 1, 0), (report.EnterMode, report.LevelResult, report.FailReason, report.LevelMode, report.CustomerComplete, report.EnterTime, report.Coin));
        // Patience is reported as a share of the maximum, and a guest served right after ordering
        // has lost hardly any.
        Assert.InRange(report.CustomerPatience, 0.9f, 1);
    }

    [Theory]
    [InlineData(false, false, "Word Bolt Energy")]
    [InlineData(true, false, "Word Bolt Energy Coin Coins")]
    [InlineData(true, true, "Word Coin Coins")]
    [InlineData(false, true, "")]
    public void Who_leaves_is_told_only_of_what_is_lost(bool hasEarned, bool isEnergyEndless, string named)
    {
        if (isEnergyEndless)
            EnergyUtils.Current.SetEnergyUnlimitedTime(600_000, new ItemChangeReasonArgs(ItemChangeReason.Debug));
        Enter(1012);
        WaitForGuests(1);
        if (hasEarned)
            Serve(Seated[0]);
        ExitController.Open(Level);
        var loss = Manager<UIManager>.Instance.GetOpenedWindowByPath<ExitController>("Common/Exit")!.Object.Find("Exit/Words/Loss")!;
        // The names of the visible parts tell what the window says. Energy is named unless it is
        // endless, and coins only once a guest has paid. Where neither is lost, the whole Loss
        // node is hidden.
        Assert.Equal(named, loss.ActiveSelf ? string.Join(' ', loss.Find("Row")!.Children.Where(static part => part.ActiveSelf).Select(static part => part.Name)) : "");
    }

    /// <summary>
    /// The first list holds the boosts chosen for the new try, the second those that come free.
    /// </summary>
    private static void StartOver(IReadOnlyList<BoostTypeEnum> boosts, IReadOnlyList<BoostTypeEnum>? free = null) =>
        Events.Dispatch<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>(GameEventConst.C_GameReset, boosts, free ?? []);

    private static void Serve(Customer guest)
    {
        // Index 0 is marked as taken and then passed on with the food, so this serves the guest's
        // first dish only. The guest's order must not be empty.
        guest.OrderController.FreezedOrderFoodIndexList.Add(0);
        guest.ProvideFood(guest.TimelineInfo.Foods[0], 0);
    }
}
