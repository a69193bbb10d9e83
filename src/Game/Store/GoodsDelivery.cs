using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Purchased;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.Store;

/// <summary>
/// Gives the player what was paid, by the kind of product. Gems arrive at once; a gift bag is opened by the player. What
/// nobody can deliver yet waits in the save.
/// </summary>
internal sealed class GoodsDelivery
{
    private const string GemWindow = "Common/shopPurchase";
    private const string BagWindow = "Common/shopPurchase2";

    private readonly HashSet<string> _shown = [];

    private static PaidGoods Goods => Manager<PaidGoods>.Instance;

    public void DeliverAll()
    {
        foreach (var item in Goods.Items)
            Deliver(item);
    }

    private void Deliver(PaidItem item)
    {
        if (Manager<GameConfigManager>.Instance.ShopConfigs.FirstOrDefault(row => row.Product_Id == item.ProductId) is not { } product)
        {
            DebugUtil.LogWarning("StoreUIModel OnPurchased: shop Config not found in OnPurchased");
            return;
        }

        switch (product.ProductType)
        {
            case 0 or 2:
                GiveGems(item, product);
                break;
            case 12 when Goods.Take(item) && !Manager<MoreguestBundleModel>.Instance.PopRewardUIWindow(product, ContextOf(item)):
                Goods.Add(item);
                break;
            case 3 when _shown.Add(item.TransactionId):
                ShowBag(item, product);
                break;
        }
    }

    private static void GiveGems(PaidItem item, ShopConfig product)
    {
        if (!Goods.Take(item))
            return;
        Manager<DiamondModel>.Instance.AddDiamond(product.Amount, ReasonOf(item), disEvent: false, ContextOf(item));
        Manager<UIManager>.Instance.OpenCookingWindow(GemWindow, UIWindowType.Fixed, product, product.Amount);
    }

    private static void ShowBag(PaidItem item, ShopConfig product)
    {
        if (Manager<UIManager>.Instance.OpenCookingWindow(BagWindow, UIWindowType.Fixed, product) is shopPurchaseController window)
            window.SetButtonCallback(() => OpenBag(item, product));
        else
            OpenBag(item, product);
    }

    private static void OpenBag(PaidItem item, ShopConfig product)
    {
        if (Manager<GameConfigManager>.Instance.BundleConfigs.FirstOrDefault(row => row.ShopItemId == product.Id) is not { } bundle || !Goods.Take(item))
            return;
        foreach (var (rewardId, count) in bundle.BundleItemList.Zip(bundle.BundleItemCountList))
            CommonUtils.AddRewardById(rewardId, (int)count, ReasonOf(item), ContextOf(item));
    }

    private static ItemChangeReasonArgs ReasonOf(PaidItem item) => new(ItemChangeReason.Iap, item.ProductId, item.TransactionId);

    private static BIIAPExtra ContextOf(PaidItem item)
    {
        var context = Manager<StoreUIModel>.Instance.IAPBIPara;
        (context.ProductId, context.TransactionId) = (item.ProductId, item.TransactionId);
        return context;
    }
}
