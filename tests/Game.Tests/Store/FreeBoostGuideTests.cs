using Quillo.Game.Home.Guides;
using Quillo.Game.Store.Window;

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
    }
}
