using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Store.Packs;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>The lid flies off.</summary>
public sealed class SaleRewardController : PackRewardController
{
    public const string Path = "Common/SaleReward";

    protected override void LoadUi(ShopConfig product)
    {
        base.LoadUi(product);
        SaleModel.Report(Manager<SaleModel>.Instance.GetSaleConfigByShopConfigId(product.Id), OpsEventAction.PopPurchaseSuccess);
    }
}
