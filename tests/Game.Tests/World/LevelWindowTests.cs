/*
 * Drives the window in which a level is chosen, prepared and started, and what leads into and out
 * of it. Most tests set up progress, open the window from the home with a Play script, and compare
 * the cells, the key counter and the wallets with what the player should see. Small helpers build
 * the common situations, such as standing before the last box of the first restaurant. The last
 * two tests need no window: they build a LevelStartModel from a changed level and look at its
 * boosts.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Choice;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Preparation;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.World;

public sealed class LevelWindowTests : HomeTest
{
    private const string Start = "LevelProperty/ROOT/LevelToggleList/InformationGroup/State1";
    /// <summary>
    /// The line break at the end lets the next command follow directly in an interpolated script.
    /// </summary>
    private const string Window = "until LevelProperty/ROOT\nwait 30\n";

    /// <summary>
    /// Looked up anew at each use, because the scripts close and reopen the window. It must be open
    /// when this is read.
    /// </summary>
    private static SceneObject Root => LevelPropertyController.Opened!.Object.Find("ROOT")!;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static IReadOnlyList<SceneObject> List => Root.Find("LevelToggleList/SelectGroup/ScrollView/Viewport/Content")!.Children;

    /// <summary>
    /// The counter belongs to the key box, so this works only while a box is the last cell of the
    /// list.
    /// </summary>
    private static string Counter => List[^1].FindDeep("__NeedKeyNumber")!.Get<Label>()!.Text;

    /// <summary>
    /// A cell shows the level that would be played next there. Once 1011 is won, it reads "1012
    /// Star1".
    /// </summary>
    private static string[] Cells =>
    [
        .. List
            .Select(static cell => cell.Get<LevelCellController>()!.LevelModel)
            .Select(static model => $"{model.StaticData.LevelId} {model.LevelState}"),
    ];

    /// <summary>The first star of each level in the first restaurant is won.</summary>
    private static void ReachLastBox()
    {
        // Only the first sublevel is finished, so each level has one star and keys hidden behind
        // later stars stay unfound.
        foreach (var cell in Client.WorldModel!.LevelsOf(1))
            Client.DebugFinishLevel(cell.SubLevels[0].LevelId);
        // Moving to the last round counts the boxes inside the restaurant as opened, which leaves
        // only the one that leads to the next.
        Client.CurrentMaxRoundId = Client.WorldModel.Restaurants[0].Rounds[^1].StaticData.Id;
        // The progress was changed underneath the world model, so it is brought up to date here.
        // Otherwise the window would list the earlier states.
        Client.ReadStorage();
        Client.WorldModel.UpdateFromStorage();
    }

    /// <summary>The player has just the keys that open the second restaurant.</summary>
    private static void FindLastKey()
    {
        // Both counts are needed: the keys in hand pay for the box, and the total says how many
        // were ever found. Having exactly the cost leaves 0 after the box is opened.
        var next = Client.WorldModel!.Restaurants[1];
        (KeyModel.KeyCount, KeyModel.TotalKeyCount) = (next.Rounds[0].KeysCost, next.AllKeysRecord);
    }

    [Fact]
    public void The_store_leaves_the_counters_as_it_found_them()
    {
        const string visit = "until StoreUI/close\nwait 40\ntap StoreUI/close\ngone StoreUI\nwait 20\n";
        // With none of item 1 left, tapping its boost leads to the store instead of choosing it.
        Play($"""
            reach 1061
            room 10001 1 1
            wait 70
            set 1 0
            tap UIDecorationMain/PlayButton
            {Window}
            tap PropsGroup/Prop1
            {visit}
            """);
        // The level window showed no coin counter before the visit, so the store must not leave
        // its own behind.
        Assert.Null(new ObjectFinder(Stage).FindShown("UICurrencyGroup(Clone)/CoinButton"));

        Play("tap LevelProperty/ROOT/close\ngone LevelProperty/ROOT\nwait 40");
        // ScreenPos counts from the bottom of the screen and tap from the top, so the height has
        // to be turned round: on a screen 1080 high, 300 becomes 780.
        var lamp = GlobalSystem<RoomManager>.Instance.GetCurrentRoom()!.GetNode(10101)!.ScreenPos;
        // Here the coin counter was visible before the store opened, so this time it has to come
        // back.
        Play($"""
            tap {lamp.X:0} {Stage.Screen.Size.Y - lamp.Y:0}
            until SelectUI/DecisionMakingGroup
            wait 40
            tap DiamondBackground/TopDiamondsBT
            {visit}
            until SelectUI/DecisionMakingGroup
            until UICurrencyGroup(Clone)/CoinButton 1
            """);
    }

    /// <summary>
    /// Expects a level that was just started, and ends with the level window open again, ready for
    /// the next tap.
    /// </summary>
    private static string WinAndGoOn => $"""
        until GameUI
        gone UITransitionToCar
        end won
        until LevelCompletedUI/Button/NextButton
        wait 100
        tap LevelCompletedUI/Button/NextButton
        {Window}
        """ + "\n";

    [Fact]
    public void Two_taps_lie_between_levels_and_their_keys_open_the_next_ones()
    {
        FurnishRoom();
        Play($"tap UIDecorationMain/PlayButton\n{Window}tap {Start}/PlayButton\n{WinAndGoOn}");
        Assert.Equal(["1012 Star1", "1021 Normal", "1031 KeyBox"], Cells);
        // The key just won is not counted yet when the window opens. It is added a moment later,
        // so the same counter reads 1/2 after the wait.
        Assert.Equal("0/2", Counter);
        Play("wait 150");
        Assert.Equal("1/2", Counter);

        // The window has already chosen 1021, so the same button plays it and brings the second
        // key.
        Play($"tap {Start}/PlayButton\n{WinAndGoOn}wait 150");
        Assert.Equal(2, KeyModel.PlayerKeys);
        Play("tap LevelProperty/ROOT/LevelToggleList/InformationGroup/State3/OpenButton\nwait 200");
        // The box has turned into level 1031 and the two behind it, and the list now ends with the
        // box after those.
        Assert.Equal(["1012 Star1", "1022 Star1", "1031 Normal", "1041 Locked", "1051 Locked", "1061 KeyBox"], Cells);
        Assert.Equal(0, KeyModel.PlayerKeys);
        Play($"tap {Start}/PlayButton\nuntil GameUI");
        Assert.Equal(1031, Main.Game.GetTinyGame().LvCollection!.LevelId);
    }

    [Fact]
    public void The_next_level_comes_when_asked_for_however_much_was_earned()
    {
        FurnishRoom();
        Play("""
            reach 1021
            clock 90000
            level 1021
            until GameUI
            gone UITransitionToCar
            end won
            until LevelCompletedUI/Button/NextButton
            wait 100
            tap LevelCompletedUI/Button/NextButton
            until DailyBounsUI 900
            """);
        // One more earned popup is counted for this visit. However many there were, closing the
        // bonus must still bring the level window that the player asked for.
        Manager<PopUIManager>.Instance.Visit!.Count(PopKind.Earned);
        Play($"wait 60\nkey Escape\n{Window}");
    }

    [Fact]
    public void Newcomers_read_why_2_1_follows_1_1_until_they_have_played_it()
    {
        FurnishRoom();
        Play($"reach 1021\nguides on\ntap UIDecorationMain/PlayButton\n{Window}");
        Assert.True(IsNoteShown());
        // The guides are off while the level is won, so that they do not get in the way of the
        // script. They are on again before the second look, so the note can be missing only
        // because 2-1 was played.
        Play($"obey\nuntil GameUI\nguides off\n{WinAndGoOn}guides on");
        Assert.False(IsNoteShown());

        // ActiveInTree also takes the parents into account, so a note inside a hidden group does
        // not count as shown.
        static bool IsNoteShown() => Root.Find("LevelToggleList/SelectGroup/Note")!.ActiveInTree;
    }

    [Fact]
    public void Chosen_boosts_go_into_the_level_and_missing_energy_keeps_the_player_out()
    {
        // The player has both boosts but no energy, which is item 1003, so the play button opens
        // the offer instead of the level.
        Play($"""
            reach 1101
            set 1 2
            set 2 1
            set 1003 0
            tap UIDecorationMain/PlayButton
            {Window}
            tap {Start}/UsePropsGroup/PropsGroup/Prop2
            tap {Start}/UsePropsGroup/PropsGroup/Prop1
            tap {Start}/PlayButton
            until BuyEnergy/BuyEnergy
            wait 30
            tap BuyEnergy/close
            gone BuyEnergy/BuyEnergy
            """);
        Assert.True(Main.Game.IsInHome());

        // The pack that brings endless energy is there once a day.
        var pack = Manager<BuyEnergyBundleModel>.Instance;
        // Buying the pack has to close it, so its state is read once before the payment and once
        // after.
        Assert.True(pack.GetOpenState());
        Play("paid 37\nuntil CommonGetReward\nwait 60\nkey Escape\ngone CommonGetReward");
        Assert.False(pack.GetOpenState());

        // The endless energy from the pack is ended and three ordinary units are given, so that
        // this start is a normal one. The boosts are not tapped again: the choice has to survive
        // the offer and the purchase.
        Play($"endless-energy 0\nset 1003 3\ntap {Start}/PlayButton\nuntil GameUI");
        Assert.Equal([BoostTypeEnum.E_DoubleProfit, BoostTypeEnum.E_SupperCook], Main.Game.GetTinyGame().LvCollection!.BoostIds);
        Assert.Contains(Manager<GameEventLog>.Instance.Events, static sent => sent is { Type: GameEventType.GAME_EVENT_LEVEL_ENTRY_PLAY, Data1: "1101" });
    }

    /// <summary>Nor while it is still flying to its counter.</summary>
    [Fact]
    public void Nobody_is_sold_energy_that_has_become_endless()
    {
        // The offer is already open when the energy becomes endless, so its button has to
        // disappear by itself. The last wait is kept short to look while the reward is still on
        // its way.
        Play("""
            reach 1101
            set 1003 0
            open Common/BuyEnergy
            until BuyEnergy/btn3Button
            endless-energy 60
            gone BuyEnergy/btn3Button
            endless-energy 0
            until EnergyBackground/TopEnergyBT
            paid 37
            until CommonGetReward/Button
            wait 60
            key Escape
            gone CommonGetReward/Button
            wait 2
            """);
        // A positive delay means that the counter does not show the endless energy yet. Even then
        // the button for buying more must stay hidden.
        Assert.True(Manager<EnergyModel>.Instance.UnlimitedDelayShowTime > 0);
        Assert.Null(new ObjectFinder(Stage).FindShown("EnergyBackground/TopEnergyBT"));
    }

    [Fact]
    public void The_last_box_of_a_restaurant_opens_the_next_one()
    {
        ReachLastBox();
        FindLastKey();
        Play($"tap UIDecorationMain/PlayButton\n{Window}");
        Assert.True(List[^1].Get<LevelCellController>()!.CanKeyBoxOpen);
        List[^1].Get<LevelCellController>()!.OnClick();
        Play("""
            until NewRestaurant/BonusLayout/Button/Button
            wait 30
            tap NewRestaurant/BonusLayout/Button/Button
            until CommonGetReward/Button
            wait 30
            tap CommonGetReward/Button
            gone CommonGetReward/Button
            wait 5
            """);
        // FindLastKey gave exactly the price of the box, so nothing is left over.
        Assert.Equal((2, 0), (CookingDataUtils.GetNewestRestaurantId(), KeyModel.PlayerKeys));
        Play($"tap UIDecorationMain/PlayButton\n{Window}");
        Assert.Equal(["2011 Normal", "2021 Locked", "2031 Locked", "2041 KeyBox"], Cells);
    }

    /// <summary>Stars are left in the first two levels, but none of them brings a key.</summary>
    [Fact]
    public void With_the_last_key_the_way_on_leads_to_the_box_of_the_next_restaurant()
    {
        ReachLastBox();
        FindLastKey();
        // The first two levels are skipped and keep a star to win, while every star of the others
        // is won. The way on therefore has to prefer the box to the open stars.
        foreach (var level in Client.WorldModel!.LevelsOf(1).Skip(2).SelectMany(static cell => cell.SubLevels))
            Client.DebugFinishLevel(level.LevelId);
        Client.WorldModel.UpdateFromStorage();
        // Asks for the level after 1102 as if that one had just been played.
        CookingDataUtils.OpenCookingStart(OpenLevelUIEvent.Tab.Level, LevelRoad.FindNextAfter(1102)!.LevelId);
        Play(Window);
        Assert.Equal("2011 KeyBox", Cells[^1]);
        Assert.Equal("Seaside Pizzeria", Root.Find("LevelToggleList/InformationGroup/State3/TitleText")!.Get<Label>()!.Text);
        // The window shows the box of the next restaurant, but it counts as reached only after the
        // box is opened.
        Assert.Equal(1, CookingDataUtils.GetNewestRestaurantId());
    }

    [Fact]
    public void Nobody_gets_past_a_level_with_keys_from_elsewhere()
    {
        Play($"reach 1081\nkeys 8\ntap UIDecorationMain/PlayButton\n{Window}");
        List[^1].Get<LevelCellController>()!.OnClick();
        Play("wait 200");
        // The keys open the box, but the level behind it stays locked until 1081 is won.
        Assert.Contains("1091 Locked", Cells);
        // The window still offers 1081, not the newly revealed level.
        Play($"tap {Start}/PlayButton\nuntil GameUI");
        Assert.Equal(1081, Main.Game.GetTinyGame().LvCollection!.LevelId);
    }

    [Fact]
    public void Behind_the_last_level_of_a_town_waits_the_next_town()
    {
        var keys = Client.WorldModel!.KeysProduced;
        Play($"reach 3301\nkeys {keys}\ntap UIDecorationMain/PlayButton\n{Window}");
        // The last cell is now the gate to the next town, which asks for all the keys that this
        // town produces.
        Assert.Equal($"{keys}/{keys}", Counter);
        List[^1].Get<LevelCellController>()!.OnClick();
        Play("""
            until UINewWorld/Root/UnlockButton
            wait 45
            tap UINewWorld/Root/UnlockButton
            """);
        Assert.Equal(2, Client.WorldIdMax);
        // The level window must not remain open beneath the one of the new town.
        Assert.Null(new ObjectFinder(Stage).FindShown("LevelProperty(Clone)"));
    }

    /// <summary>The first levels have earned a better stove.</summary>
    [Fact]
    public void Newcomers_are_led_to_a_better_kitchen_and_back_to_the_levels()
    {
        Play("reach 1041");
        // The record is keyed by the restaurant's id as text, and the same object is read again at
        // the end.
        var kitchen = Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUpgradeData["1"];
        kitchen.CookerExps["102"] = 6;
        // Makes the home behave as if the player had just come back from winning 1032.
        Client.EnterWorldParm = new EnterWorldParm { RewardCompletedLevelId = 1032 };
        Play($"""
            guides on
            tap UIDecorationMain/PlayButton
            {Window}
            until GuideOverlay/Arrow
            follow 14
            until GameUI
            """);
        // The upgrade raises the stove to level 1 and uses up the six points.
        Assert.Equal((1, 0), (kitchen.UpgradeLevels["102"], kitchen.CookerExps["102"]));
        Assert.True(Manager<WorldGuideManager>.Instance.IsFinished(GuideStepEnum.E_UpgradeCookerOrFood));
    }

    /// <summary>The last box of a restaurant asks for keys that lie in it, though the player works on the next one.</summary>
    [Fact]
    public void Whoever_lacks_keys_is_led_to_where_one_is_hidden()
    {
        ReachLastBox();
        Play($"""
            tap UIDecorationMain/PlayButton
            {Window}
            """);
        List[^1].Get<LevelCellController>()!.OnClick();
        Play("""
            until Fragment1/Button
            wait 30
            tap Fragment1/Button
            gone Fragment1/Button
            wait 10
            """);
        // The first stars are all won, so the key still missing lies behind the second star of the
        // third level.
        Assert.Equal("Level 3-2", Root.Find("LevelToggleList/InformationGroup/State1/InformationGroup/TitleText")!.Get<Label>()!.Text);
    }

    [Theory]
    [InlineData(LevelPassType.Coin, FailedType.Non, 0, BoostTypeEnum.E_DoubleProfit)]
    [InlineData(LevelPassType.Coin, FailedType.Non, 120, BoostTypeEnum.E_AddComboTime)]
    [InlineData(LevelPassType.Coin, FailedType.Scorch, 120, BoostTypeEnum.E_SupperCook)]
    [InlineData(LevelPassType.Like, FailedType.Angry, 0, BoostTypeEnum.E_InstantCook)]
    [InlineData(LevelPassType.Dish, FailedType.Throw, 90, BoostTypeEnum.E_None)]
    public void One_boost_at_most_suits_a_level(LevelPassType goal, FailedType rule, int seconds, BoostTypeEnum advised)
    {
        // The loaded level itself is changed, before the model is built from it. A failure rule
        // outweighs the goal: coins with 120 seconds advise combo time, but with the scorch rule
        // added they advise the other boost.
        var level = Client.WorldModel!.Levels[0];
        (level.StaticData.LevelPassType, level.StaticData.LevelFailType, level.StaticData.TimeOut) = ((int)goal, (int)rule, seconds);
        var model = new LevelStartModel(level, LevelStartModelType.Normal);
        // The whole list is compared, so a second recommended boost fails the test just as a wrong
        // one does.
        Assert.Equal(
            advised == BoostTypeEnum.E_None ? [] : [advised],
            model.Boosts.Select(static boost => boost.TheBoostType).Where(boost => BoostModel.IsRecommend(boost, model)));
    }

    /// <summary>The Food Street pays the same whatever guests pay.</summary>
    [Theory]
    [InlineData(LevelPassType.Coin, true, true)]
    [InlineData(LevelPassType.Dish, true, false)]
    [InlineData(LevelPassType.Combocoins, true, false)]
    [InlineData(LevelPassType.Dish, false, true)]
    public void Double_coins_are_no_use_where_guests_do_not_pay_for_the_goal(LevelPassType goal, bool isInStreet, bool isUseful)
    {
        Play("reach 2011");
        var level = Client.WorldModel!.Levels[0];
        level.StaticData.LevelPassType = (int)goal;
        // The flag is set before the model is built. The level is an ordinary one of the town, so
        // the flag alone makes the difference between the two dish cases.
        Manager<FSModel>.Instance.IsInFSHome = isInStreet;
        var boosts = new LevelStartModel(level, LevelStartModelType.Normal).Boosts;
        // Comparing the complete list also shows that no other boost is marked as useless.
        Assert.Equal(
            isUseful ? [] : [BoostTypeEnum.E_DoubleProfit],
            boosts.Where(static boost => boost.TheBoostState == BoostState.Useless).Select(static boost => boost.TheBoostType));
    }
}
