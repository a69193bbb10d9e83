/*
 * Loads the reward window as its base class does and then reports the same product's reward
 * through SaleModel.
 */
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Store.Packs;

namespace Quillo.Game.Offers.Starter;

/// <summary>The basket tips, and all flies out.</summary>
public sealed class shopPurchase3Controller : PackRewardController
{
    protected override void LoadUi(ShopConfig product)
    {
        base.LoadUi(product);
        SaleModel.ReportReward(product);
    }
}
