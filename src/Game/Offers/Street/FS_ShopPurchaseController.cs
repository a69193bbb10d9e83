using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Offers.Street;

/// <summary>The lanterns light up, and the goods slide over the counter.</summary>
public sealed class FS_ShopPurchaseController : PackRewardController
{
    public const string Path = "Common/" + UINameConst.FS_ShopPurchase;
}
