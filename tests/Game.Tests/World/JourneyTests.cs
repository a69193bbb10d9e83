/*
 * Plays journeys between the first town, the harbour of the second and the Food Street in the
 * running game. A test passes scripts to Play, one command to a line, which first set up progress
 * with commands such as reach and keys, then tap objects by their path and wait until others
 * appear or are gone. Between scripts the tests call the game's own entry points, such as
 * GotoNextWorld or Journey.Go, and check the current world, the current room and IsInFSHome. Those
 * three together tell where the player has ended up.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Rows;
using Quillo.Game.Home;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Windows;
using Quillo.Game.Lobby.Map;
using Quillo.Game.Sounds;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.FoodStreet;
using Quillo.Game.World.Places;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.Tests.World;

/// <summary>Between the player's home, the Food Street and the second town.</summary>
public sealed class JourneyTests : HomeTest
{
    private const string Town = "UINewWorld/Root/";

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>
    /// The number belongs to the world that the player is in, so it has to be read before a script
    /// leaves the first town. Interpolation does so, since the text is built before Play runs.
    /// </summary>
    private static int KeysToNextTown => Client.WorldModel!.KeysProduced;

    [Fact]
    public void All_keys_open_the_next_town_and_the_train_goes_there_and_back()
    {
        // One key too few makes the window offer FindButton. The single key added after it was
        // closed is what turns that into UnlockButton.
        Play($"reach 3103\nkeys {KeysToNextTown - 1}");
        UINewWorldController.Open(2);
        Play($"until {Town}FindButton\nwait 30\nkey Escape\ngone {Town}FindButton\nkeys 1");

        // Read before the unlocking, so that the 40 gems can be told from what the player already
        // had.
        var gems = Manager<DiamondModel>.Instance.DiamondNumber;
        GotoNextWorldHelper.GotoNextWorld("cruise");
        Play($"""
            until {Town}UnlockButton
            wait 45
            tap {Town}UnlockButton
            until RewardNWInfinityEnergy/Button
            wait 30
            tap RewardNWInfinityEnergy/Button
            until CommonGetReward/Button
            """);
        // The gems are already in the wallet while the reward window is still open. Closing the
        // game at this point would not lose them.
        Assert.Equal(gems + 40, Manager<DiamondModel>.Instance.DiamondNumber);
        Play($"""
            wait 30
            tap CommonGetReward/Button
            gone CommonGetReward/Button
            wait 30
            tap {Town}GoButton
            until GameLevelSelectionMain/Harbour 600
            wait 150
            """);
        // The tap on UnlockButton has spent the keys, and GoButton has moved the player into world
        // 2.
        Assert.Equal((2, 0, true), (Client.CurrWorldId, KeyModel.PlayerKeys, Client.IsNextWorldUnlocked() || Client.WorldIdMax == 2));

        // The player's house here is closed until that in the first town is furnished, and says so wherever it is tapped.
        foreach (var part in new[] { "Lock", "House" })
            Play($"tap Harbour/Content/Map2/{part}\nuntil UIMsgBox\nwait 30\nkey Escape\ngone UIMsgBox");

        // The houses beside it have somebody living in them.
        Play("""
            tap Harbour/Content/House
            until TipBox/Input/Image
            wait 20
            key Escape
            gone TipBox/Input/Image
            tap Harbour/Content/Bar
            until LevelProperty/ROOT 600
            wait 30
            """);
        // The bar stands for restaurant 4, whose levels begin with 2-1.
        Assert.Equal(4, CookingDataUtils.GetNewestRestaurantId());

        // GotoWorld takes no destination but goes by the current world: from the second it leads
        // to the first, and from the first it leaves the player where they are.
        GotoWorldButtonController.GotoWorld();
        Play("until GameLevelSelectionMain/Street 600\nwait 100");
        Assert.Equal(1, Client.CurrWorldId);

        // The curtain has taken the place of the music, and has ended since.
        Assert.Contains(Stage.Audio.Music.Tracks, static track => track.Path.EndsWith(SfxNameConst.BGM_home, StringComparison.Ordinal));

        // From the first town, nothing leads further back.
        GotoWorldButtonController.GotoWorld();
        Assert.Equal(1, Client.CurrWorldId);
    }

    /// <summary>The Food Street has keys and levels of its own.</summary>
    [Fact]
    public void The_next_town_opens_as_well_for_whoever_comes_to_the_map_from_the_Food_Street()
    {
        // The keys are given at home, before the journey, so that they count for the town and not
        // for the street.
        Play($"""
            reach 3103
            keys {KeysToNextTown}
            wait 70
            travel street
            until FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button 600
            wait 30
            tap FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            gone FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            tap UIDecorationMain/MsgUI/FS_BtnMap
            until GameLevelSelectionMain/FoodStreet 600
            wait 100
            """);
        GotoNextWorldHelper.GotoNextWorld("cruise");
        Play($"""
            until {Town}UnlockButton
            wait 45
            tap {Town}UnlockButton
            until RewardNWInfinityEnergy/Button
            """);
        // The town's keys were spent and its next world was unlocked, although the player came to
        // the map from the street.
        Assert.Equal((0, 2), (KeyModel.KeyCount, Client.WorldIdMax));
        // The main progress has to move to the first round of the new world as well, not just the
        // highest world.
        Assert.Equal(CommonUtils.GetFirstRoundIdInWorld(2), Client.MainMaxRoundId);

        // Whoever stays goes back to where they came from.
        Play($"""
            wait 30
            tap RewardNWInfinityEnergy/Button
            until CommonGetReward/Button
            wait 30
            tap CommonGetReward/Button
            gone CommonGetReward/Button
            wait 30
            tap {Town}close
            gone {Town}close
            tap GameLevelSelectionMain/BackButton
            until UIDecorationMain/MsgUI/FS_BtnExit 600
            """);
        // Closing the window without travelling must keep the street as the place to return to, so
        // BackButton leads to its yard and not to the home in town.
        Assert.Equal((20001, true), (GlobalSystem<LevelManager>.Instance.CurrentInRoomId, Manager<FSModel>.Instance.IsInFSHome));
    }

    [Fact]
    public void Whoever_looks_through_the_gate_comes_back_to_the_houses_and_home()
    {
        // The way back mirrors the way in: Next and the gate lead to the trucks, BackButton leaves
        // them for the street, and Previous returns to the houses. A place that was not restored
        // on the way would leave the next tap without its target.
        Play("""
            reach 1061
            room 10002 1 1
            wait 70
            tap UIDecorationMain/MsgUI/BtnRoomList
            until GameLevelSelectionMain/UI_Interactive/Next 600
            wait 100
            tap GameLevelSelectionMain/UI_Interactive/Next
            wait 40
            tap Street/Content/Gate
            until FoodStreet/Content/Truck1
            wait 10
            tap FoodStreet/Content/Truck1
            until Notice/notice/ButtonObject/RetryButton
            wait 30
            key Escape
            gone Notice/notice/ButtonObject/RetryButton
            tap GameLevelSelectionMain/BackButton
            until GameLevelSelectionMain/UI_Interactive/Previous
            tap GameLevelSelectionMain/UI_Interactive/Previous
            wait 40
            tap Street/Content/Map1/House
            until UIDecorationMain/PlayButton 600
            """);
        Assert.True(Main.Game.IsInHome());
    }

    [Fact]
    public void The_title_and_the_arrows_follow_whoever_drags_the_street()
    {
        Play("""
            open GameLevelSelectionMain
            until UI_Interactive/Next 600
            wait 40
            """);
        // The label is looked up once and its text is read again later, so the checks depend on
        // the window staying open throughout.
        var title = Windows.GetOpenedWindow<GameLevelSelectionMainController>()!.Object.Find("UI_Interactive/Top/TitleBoard/MapName")!.Get<Label>()!;
        var cottage = title.Text;
        Play("tap UI_Interactive/Next\nwait 40");
        Assert.NotEqual(cottage, title.Text);
        // Dragging to the right by 1100 pulls the street back to its beginning. The title and the
        // Next arrow have to follow without a tap on Previous.
        Play("drag 100 300 1200 300\nwait 60\nuntil UI_Interactive/Next 1");
        Assert.Equal(cottage, title.Text);

        // At the cottage's end of a very wide window, the station is nearer to the middle.
        Play("resize 3440 1080\nwait 10\ntap UI_Interactive/Next\nwait 60\ntap UI_Interactive/Previous\nwait 60\nuntil UI_Interactive/Next 1");
        // A title chosen only by what is nearest to the middle would name the station here.
        Assert.Equal(cottage, title.Text);
    }

    [Fact]
    public void The_Food_Street_has_its_own_home_and_leads_back_from_it()
    {
        Play("reach 3011");
        // The model is opened directly. The running home then has to notice it and show the popup
        // by itself.
        Assert.True(Manager<FSModel>.Instance.TryOpenFS());
        Play("""
            until FS_PopUp 300
            wait 60
            key Escape
            gone FS_PopUp
            wait 70
            tap UIDecorationMain/MsgUI/FS_BtnSteakRestaurant
            until FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button 600
            wait 30
            """);

        // Whoever closes the game now still has a ribbon to cut.
        Assert.False(Manager<FSModel>.Instance.GetPopedFSNewRestaurant(20001));
        // Up to this tap the restaurant counts as not yet shown. The flag is set by cutting the
        // ribbon and not by displaying the window, so an interrupted visit shows it again.
        Play("""
            tap FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            gone FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            until LeftUI/ShopButton
            wait 100
            """);
        Assert.True(Manager<FSModel>.Instance.GetPopedFSNewRestaurant(20001));
        // The room and the restaurant that the play button leads to have to change together, here
        // to yard 20001 and kitchen 201.
        Assert.Equal((20001, 201), (GlobalSystem<LevelManager>.Instance.CurrentInRoomId, LevelRoad.Restaurant));
        Play("""
            tap UIDecorationMain/PlayButton
            until FS_LevelProperty/ROOT/LevelToggleList/InformationGroup/State1/InformationGroup/DoubleRewardLabel
            wait 30
            """);

        // The sign doubles what stands there.
        var pay = Manager<FSModel>.Instance.PayOf(CommonUtils.GetLevelCfgByLevelId(201011)!);
        // PayOf gives the full amount, and the label shows half of it beside the doubling sign.
        // For a pay of 20 it reads 10.
        Assert.Equal($"{pay / 2}", new ObjectFinder(Stage).FindShown("__NormalGem_1/__NormalText1")!.Get<Label>()!.Text);
        Play("""
            tap FS_LevelProperty/ROOT/close
            gone FS_LevelProperty/ROOT
            until ActivityUI/FSPackButton
            """);

        // Its money is left over once everything there is bought.
        GlobalSystem<LevelManager>.Instance.GetRoomLevel(20001)!.SetFinished(true);
        // The pack has to vanish from the open home once the yard is finished, without a new
        // visit.
        Play("""
            gone ActivityUI/FSPackButton
            tap UIDecorationMain/MsgUI/FS_BtnExit
            until UIDecorationMain/MsgUI/FS_BtnSteakRestaurant 600
            """);
        // Leaving restores the room in town and clears the flag. If just one of them changed, the
        // home and the levels would belong to different places.
        Assert.Equal((10001, false), (GlobalSystem<LevelManager>.Instance.CurrentInRoomId, Manager<FSModel>.Instance.IsInFSHome));
    }

    [Fact]
    public void The_home_tells_of_the_Food_Street_only_until_a_level_was_won_there()
    {
        Play("reach 3011");
        Assert.True(Manager<FSModel>.Instance.TryOpenFS());
        Assert.False(Manager<FSModel>.Instance.IsUnderWay);
        // The street's highest level is written directly for kitchen 201, which is enough to count
        // as under way without playing.
        Client.SetFSMaxLevelByMapId(201, 201011);
        Assert.True(Manager<FSModel>.Instance.IsUnderWay);
    }

    [Fact]
    public void Levels_of_the_Food_Street_lead_back_to_it_and_what_waits_in_a_town_leads_there()
    {
        Play("reach 4021");
        // The player enters the second world first, so that the checks below can show that a visit
        // to the street leaves the current world alone.
        Client.EnterWorld(2);
        Assert.True(Manager<FSModel>.Instance.TryOpenFS());
        // The retry passes through two windows, the one of the lost level and the one that offers
        // to start again, and must then arrive at the street's own level window.
        Play("""
            until FS_PopUp 300
            wait 60
            key Escape
            gone FS_PopUp
            wait 70
            tap UIDecorationMain/MsgUI/FS_BtnSteakRestaurant
            until FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button 600
            wait 30
            tap FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            gone FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            level 201011
            until GameUI
            gone UITransitionToCar
            end far
            until Retry/RetryButton
            wait 100
            tap Retry/RetryButton
            until ROOT/__RetryButton
            wait 60
            tap ROOT/__RetryButton
            until FS_LevelProperty/ROOT 600
            """);
        Assert.Equal((true, 2), (Manager<FSModel>.Instance.IsInFSHome, Client.CurrWorldId));

        // DoIn has to leave the street before it runs the action. The current world is already 2,
        // so only the cleared flag shows that it did.
        Journey.DoIn(2, "test", static () => CookingDataUtils.OpenCookingStart(4));
        Play("until LevelProperty/ROOT 900");
        Assert.Equal((false, 2), (Manager<FSModel>.Instance.IsInFSHome, Client.CurrWorldId));
    }

    [Fact]
    public void A_lost_level_is_tried_again_wherever_it_was_started()
    {
        // Level 203011 is started from the town's home, without travelling to the street first, so
        // the retry cannot rely on IsInFSHome having been set by a visit.
        Play("""
            reach 1061
            wait 70
            level 203011
            until GameUI
            gone UITransitionToCar
            end far
            until Retry/RetryButton
            wait 100
            tap Retry/RetryButton
            until ROOT/__RetryButton
            wait 60
            tap Start/PlayButton
            gone ROOT/__RetryButton
            """);
        Assert.True(Main.Game.IsInTinyGame());
    }

    /// <summary>Whoever looks back at the first town still reads and finds where they go on.</summary>
    [Fact]
    public void The_home_names_the_next_level_of_another_town_and_goes_there()
    {
        Play("reach 4021\nwait 70");
        // The home is still in the first town, so the text names the town of the next level. Once
        // the player is there, the shorter form without the name is used.
        Assert.Equal("Port Parsley 2-1", LevelRoad.PlayText);
        Play("tap UIDecorationMain/PlayButton\nuntil LevelProperty/ROOT 900");
        Assert.Equal((2, 4, "Play 2-1"), (Client.CurrWorldId, ILevelWindow.Opened!.MapId, LevelRoad.PlayText));
    }

    [Fact]
    public void Nothing_waits_for_a_player_who_set_off_elsewhere()
    {
        Play("reach 4021\nwait 70");
        Assert.True(Manager<FSModel>.Instance.TryOpenFS());
        StreetWays.Enter();
        // The first journey gets a little time to begin, so that the second request arrives while
        // it is under way.
        Host.Run(10);
        Journey.DoIn(2, "test", static () => CookingDataUtils.OpenCookingStart(4));
        // The long wait gives a request that was merely put off the chance to show itself.
        Play("until LeftUI/ShopButton 900\nwait 200");
        // The journey that began first wins. The other is dropped together with its action, so no
        // level window may open later.
        Assert.Equal((true, 1), (Manager<FSModel>.Instance.IsInFSHome, Client.CurrWorldId));
        Assert.Null(ILevelWindow.Opened);
    }

    [Fact]
    public void The_house_at_the_harbour_is_entered_from_there_and_a_train_goes_to_it()
    {
        var rooms = GlobalSystem<LevelManager>.Instance;
        Play("reach 4021");
        // The house at the harbour opens only after the first town is furnished, so its rooms are
        // finished here before the next one is opened.
        foreach (var room in rooms.GetAllRoomLevels(1))
            room.SetFinished(true);
        // The room after 10004 is 10005, the one that the last check expects the player to be in.
        rooms.OpenRoomAfter(10004);
        // Reaching 4021 puts the progress in the second town, while this journey has to start from
        // the first.
        Client.EnterWorld(1);
        Main.Game.ChangeState(StateChapterMap.Instance());
        Play("""
            until GameLevelSelectionMain/Street 600
            wait 100
            gone UI_Interactive/EnterBtn
            """);

        // The train is used instead of a direct change of world, so that the map of the harbour is
        // built on arrival and its house can be tapped.
        Journey.Go(2, "test");
        Play("""
            until GameLevelSelectionMain/Harbour 600
            wait 150
            tap Harbour/Content/Map2/House
            until UIDecorationMain/CleanButton 600
            """);
        Assert.Equal(10005, rooms.CurrentInRoomId);
    }

    [Fact]
    public void Whoever_only_looks_at_a_restaurant_of_the_harbour_is_at_the_harbour_again()
    {
        Play("reach 4021");
        Journey.Go(2, "test");
        Play("until GameLevelSelectionMain/Harbour 600\nwait 150");
        // Escape and the close button have to behave alike. Every round ends at the harbour, which
        // is where the next one starts.
        foreach (var back in new[] { "key Escape", "tap LevelProperty/ROOT/close" })
            Play($"tap Harbour/Content/Bar\nuntil LevelProperty/ROOT 900\nwait 60\n{back}\nuntil GameLevelSelectionMain/Harbour 600\nwait 150");

        // Coins and stars of a level are spent at home.
        Play("tap Harbour/Content/Bar\nuntil LevelProperty/ROOT 900\nwait 60\ntap State1/PlayButton\nuntil GameUI/TopGameUI 900\ngone UITransitionToCar");
        // Giving up ends a level that was really started. Unlike closing the window, this leads
        // home and not back to the harbour.
        ExitController.GiveUp(Main.Game.GetTinyGame().LvCollection!);
        Play("until UIDecorationMain/PlayButton 900");
        Assert.True(Main.Game.IsInHome());
    }

    [Fact]
    public void Whoever_hears_that_the_lanterns_are_out_goes_on_to_the_level_that_they_wanted_to_play()
    {
        // The street is locked only after the player has arrived, so the lock is met at the play
        // button and not on the way in. After the message is confirmed, the level window has to
        // open without a second tap on play. The script reaching its last line is the whole check.
        Play("""
            reach 3011
            travel street
            until FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button 600
            street-lock on
            wait 30
            tap FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            gone FS_NewRestaurant/NewRestaurant/BonusLayout/Button/Button
            wait 100
            tap UIDecorationMain/PlayButton
            until FS_Ended/BaseBoard
            wait 30
            tap FS_Ended/BaseBoard/ButtonGroup/ConfirmButton
            until FS_LevelProperty/ROOT 100
            """);
    }

    [Fact]
    public void Each_kitchen_of_the_Food_Street_pays_for_its_yard()
    {
        var rooms = GlobalSystem<LevelManager>.Instance;
        foreach (var info in rooms.GetAllFsInfoDatas())
        {
            // Node_Cost is a currency and an amount with a comma between them, so "1008,50"
            // becomes the parts 1008 and 50.
            var costs = GlobalSystem<DataVisiter>.Instance.GetRoomNodeCfg(rooms.GetFirstRoomId(info.id))!.Select(static place => place.Node_Cost.Split(',')).ToList();
            // The amounts may be added up only if they are in the kitchen's own currency, so that
            // is checked first.
            Assert.All(costs, cost => Assert.Equal($"{info.Currency_Id}", cost[0]));
            var pay = Manager<MapConfigManager>.Instance.MapConfigDict[info.Cooking_Id].CopyConfigs.Sum(static level => level.BonusFsStar);
            // Each level's bonus is counted once. If the sum fell below the cost of the yard, the
            // yard could not be finished from these bonuses alone.
            Assert.True(pay >= costs.Sum(static cost => int.Parse(cost[1])), $"The levels of {info.Cooking_Id} pay {pay}.");
        }
    }
}
