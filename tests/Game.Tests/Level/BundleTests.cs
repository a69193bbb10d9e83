/*
 * Checks for three boosts that MoreguestBundleModel gives what it has shown, even if the day
 * changes before the payment arrives. GetRewardWithRandom draws the pack, the clock is moved, and
 * PopRewardUIWindow then grants the rewards for the shop product.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.Level;

public sealed class BundleTests : PlayedLevelTest
{
    /// <summary>One thing in a pack is drawn each day, and the payment may take until the next one.</summary>
    [Theory]
    [InlineData(BoostTypeEnum.E_AddCustomer)]
    [InlineData(BoostTypeEnum.E_AddTime)]
    [InlineData(BoostTypeEnum.E_Resurgence)]
    public void A_pack_holds_what_was_shown_though_midnight_has_passed(BoostTypeEnum boost)
    {
        var bundle = Manager<MoreguestBundleConfigManager>.Instance.GetConfig(boost)!;
        var model = Manager<MoreguestBundleModel>.Instance;
        var shown = model.GetRewardWithRandom(bundle);
        Assert.Equal(shown, model.GetRewardWithRandom(bundle));
        // The clock moves to just past midnight only after the draw, so a fresh draw at payment
        // could differ from what was shown.
        Stage.Time.StartWallClockAt(new DateTimeOffset(2026, 5, 2, 0, 1, 0, TimeSpan.Zero));

        var product = Manager<GameConfigManager>.Instance.GetShopConfig(bundle.ShopItemId);
        Assert.True(model.PopRewardUIWindow(product, new BIIAPExtra()));
        // Compares the whole amount owned, which works as the player owned none of these before.
        Assert.All(shown, static reward => Assert.Equal(reward.Count, CommonUtils.GetRewardById(reward.RewardId)));
        // A product that belongs to no pack is turned down with false.
        Assert.False(model.PopRewardUIWindow(new ShopConfig { Id = 1 }, new BIIAPExtra()));
    }
}
