/*
 * Shows the player a delivered pack and, once the base has loaded the window, reports that the
 * purchase was seen.
 */
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Store.Packs;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>The lid flies off.</summary>
public sealed class SaleRewardController : PackRewardController
{
    public const string Path = "Common/SaleReward";

    protected override void LoadUi(ShopConfig product)
    {
        base.LoadUi(product);
        SaleModel.ReportReward(product);
    }
}
