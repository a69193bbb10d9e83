/*
 * Checks that the guide to the boost store ends after two visits, and what boosts cost there. The
 * game is brought to the home and to level 2011 first, then guides are switched on and the store
 * is closed twice by key.
 */
using Quillo.Game.Home.Guides;
using Quillo.Game.Store;
using Quillo.Game.Store.Window;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Store;

public sealed class FreeBoostGuideTests : WholeGameTest
{
    [Fact]
    public void Whoever_closes_the_store_twice_is_not_led_there_any_more()
    {
        Play("until PlayButton\nwait 60\ntap PlayButton\nuntil UIDecorationMain/PlayButton 2000");
        TakeDailyGift();
        Play("reach 2011\nguides on");
        for (var visit = 0; visit < 2; visit++)
        {
            Assert.False(Manager<WorldGuideManager>.Instance.IsFinished(GuideStepEnum.E_BoostStore));
            StoreUIController.Open(StoreUIController.StoreType.Boost);
            Play("until GuideOverlay/Mask 600\nkey Escape\ngone StoreUI\nwait 30");
        }

        Assert.True(Manager<WorldGuideManager>.Instance.IsFinished(GuideStepEnum.E_BoostStore));

        // Three boosts wait there as a gift, once. The next three cost gems.
        var (store, gems) = (Manager<StoreUIModel>.Instance, Manager<DiamondModel>.Instance);
        var (boosts, price) = (store.BoostCount(1), store.GetBoostConfig(1).CostDiamond);
        gems.SetDiamondNumber(price);
        // The first call adds three boosts and the second adds nothing, so the gems still equal
        // the price. BuyBoost then adds three more and leaves 0 gems.
        store.TakeFreeBoost(1);
        store.TakeFreeBoost(1);
        Assert.Equal((boosts + 3, price), (store.BoostCount(1), gems.DiamondNumber));
        Assert.True(store.BuyBoost(1));
        Assert.Equal((boosts + 6, 0), (store.BoostCount(1), gems.DiamondNumber));
    }
}
