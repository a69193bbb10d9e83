/*
 * Plays level 1011 from a burnt patty to the saved reward by presses alone. The steps build on
 * each other: the burnt patty must leave Pan1 before both pans can be used, then two rounds of two
 * burgers and a single one serve five of the six guests, and only then is the completion window
 * awaited.
 */
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Level;

public sealed class LevelStoryTests : PlayedLevelTest
{
    /// <summary>Six guests want a burger each and have 45 seconds of patience; five burgers are enough.</summary>
    [Fact]
    public void The_first_level_is_won_by_hand_though_one_burger_burns_and_one_guest_leaves()
    {
        Enter(1011);
        Play("""
            press PattyTray
            wait 1000
            """);
        Assert.True(Cooker("Pan1").IsOverCooked);

        Play("press Pan1 2");
        Assert.Equal((1, 1, true), (Info.FoodBurn, Info.FoodThrow, Cooker("Pan1").IsIdle));

        WaitForGuests(2);
        ServeTwoBurgers();
        Assert.Equal((2, 2), (Result.ServeCustomerCount, Level.ComboMgr.MaxComboRecord));
        Assert.Equal($"{Result.CurrentScore}/40", Shown("GameUI/TopGameUI/Image/Slider/NumberText"));

        WaitForGuests(2);
        ServeTwoBurgers();
        WaitForGuests(1);
        Play("""
            press PattyTray
            press BunTray
            wait 310
            press Pan1
            press Plate1
            until LevelCompletedUI 4000
            wait 100
            """);

        Assert.Equal((5, true), (Result.ServeCustomerCount, Result.IsSuccess));
        Assert.Equal($"{Result.RewardCoins}", Shown("TargetCoin/Text"));

        Play("""
            tap LevelCompletedUI/Button/NextButton
            until UIDecorationMain/PlayButton
            """);
        // The balance equals the reward only if it began at zero, which is why the base
        // constructor empties the pockets first.
        Assert.Equal((1011, Result.RewardCoins), (Manager<StorageManager>.Instance.GetStorage<StorageCook>().MaxLevel, Manager<CoinModel>.Instance.CoinNumber));
    }

    private void ServeTwoBurgers()
    {
        // The buns go on the plates before the patties are done, so that each patty has a place to
        // go. A wait of 310 is enough for cooking, while 1000 burns a patty, as the test above
        // shows.
        Play("""
            press PattyTray
            press PattyTray
            press BunTray
            press BunTray
            wait 310
            press Pan1
            press Pan2
            press Plate1
            press Plate2
            wait 200
            """);
    }
}
