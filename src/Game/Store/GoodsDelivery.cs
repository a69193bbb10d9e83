/*
 * Turns the payments kept in PaidGoods into gems, rewards and windows. DeliverAll walks the kept
 * items and Deliver picks a path by product kind; on each path Goods.Take must succeed before
 * anything is given, so meeting an item repeatedly does no harm. While CanServe is false, gems are
 * still credited and only their windows wait in _unseen, whereas other goods stay in PaidGoods for
 * a later DeliverAll. GiveFree goes straight to Serve, as there is no kept payment to take.
 */
using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Purchased;
using Quillo.Game.Store.Sales;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Store;

/// <summary>
/// Gives the player what was paid, by the kind of product. Gems arrive at once; a gift bag is opened by the player. What
/// nobody can deliver yet waits in the save, and no window opens over a level that runs.
/// </summary>
internal sealed class GoodsDelivery
{
    private const string BagWindow = "Common/shopPurchase2";

    /// <summary>
    /// Transactions whose window was already due. Their item stays in PaidGoods until the button is
    /// pressed, so without this mark another DeliverAll would open a second window.
    /// </summary>
    private readonly HashSet<string> _shown = [];
    /// <summary>
    /// Transactions for which the notice about an undeliverable pack was shown, so that each brings
    /// it once.
    /// </summary>
    private readonly HashSet<string> _told = [];

    /// <summary>Gems that the player has got and not seen.</summary>
    private readonly List<(ShopConfig Pack, int Gems, int Surprise)> _unseen = [];

    private static PaidGoods Goods => Manager<PaidGoods>.Instance;

    private static StoreSaleModel Sales => Manager<StoreSaleModel>.Instance;

    private static IPackSellers? Sellers => Stage.Current.Services.Find<IPackSellers>();

    /// <summary>
    /// With no sellers registered, nothing holds windows back.
    /// </summary>
    private static bool CanServe => Sellers?.CanServe ?? true;

    private static IGemBonus? Bonus => Stage.Current.Services.Find<IGemBonus>();

    /// <summary>Gives a pack that a sale makes free.</summary>
    public void GiveFree(ShopConfig pack)
    {
        Serve(new PaidItem("0", pack.Product_Id, ""), pack, pack.Amount);
        Sales.AddBuyCount(pack.Id);
    }

    /// <summary>Gives what no till has sold, also when the same was given before.</summary>
    public void GiveUnpaid(PaidItem item)
    {
        // Drops the mark of an earlier delivery, or the window would not open again for the same
        // transaction.
        _shown.Remove(item.TransactionId);
        Goods.Add(item);
        DeliverAll();
        Goods.Forget(item.TransactionId);
    }

    public void DeliverAll()
    {
        if (CanServe)
        {
            // These gems were credited in Serve already; only their windows are made up for here.
            _unseen.ForEach(static served => ShowGems(served.Pack, served.Gems, served.Surprise));
            _unseen.Clear();
        }

        foreach (var item in Goods.Items)
            Deliver(item);
    }

    private void Deliver(PaidItem item)
    {
        // An unknown product is not taken, so its item stays in PaidGoods.
        if (Manager<GameConfigManager>.Instance.ShopConfigs.FirstOrDefault(row => row.Product_Id == item.ProductId) is not { } product)
        {
            DebugUtil.LogWarning("StoreUIModel OnPurchased: shop Config not found in OnPurchased");
            return;
        }

        switch (product.ProductType)
        {
            // Must stand before the CanServe case, because gems are credited even while windows
            // have to wait.
            case ProductKind.Gems or ProductKind.GemsOnSale:
                GiveGems(item, product);
                break;
            case var _ when !CanServe:
                break;
            // The guard does the delivery: it takes the item, then hands over the guests. The body
            // runs only if that fails, and puts the item back. After a success, or if the item was
            // gone, the switch goes on to default.
            case ProductKind.SecondChance when Goods.Take(item) && Sellers?.GiveMoreGuests(product, ContextOf(item)) is not true:
                Goods.Add(item);
                break;
            case ProductKind.GiftBag when _shown.Add(item.TransactionId):
                ShowBag(item, product);
                break;
            default:
                if (Sellers?.Find(product.ProductType) is { } seller)
                    DeliverPack(item, product, seller);
                break;
        }
    }

    private void DeliverPack(PaidItem item, ShopConfig product, IPackSeller seller)
    {
        if (seller.Find(product, item.UserData) is not { } pack)
        {
            // Before the activity list is there, an unknown pack may just not be known yet, so the
            // player is not told.
            if (Manager<ActivityModel>.Instance.HasList && _told.Add(item.TransactionId))
                CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_notice_order_resend_contactus", HasCloseButton = false });
            return;
        }

        // A pack without a window is given at once; otherwise it is taken only on the button, so
        // until then the item is still kept.
        if (pack.Window.Length == 0)
            GivePack(item, product, seller, pack);
        else if (_shown.Add(item.TransactionId))
            ShowPack(item, product, seller, pack);
    }

    private static void ShowPack(PaidItem item, ShopConfig product, IPackSeller seller, PaidPack pack)
    {
        // If the window does not open, the pack is given directly, since the mark in _shown would
        // keep later calls from trying again.
        if (Manager<UIManager>.Instance.OpenCookingWindow<PackRewardController>(pack.Window, UIWindowType.Fixed, served => served.Prepare(product, pack)) is { } window)
            window.SetButtonCallback(() => GivePack(item, product, seller, pack));
        else
            GivePack(item, product, seller, pack);
    }

    private static void GivePack(PaidItem item, ShopConfig product, IPackSeller seller, PaidPack pack)
    {
        // Lets a repeated button press give nothing more.
        if (!Goods.Take(item))
            return;
        foreach (var (rewardId, count) in pack.Rewards)
            CommonUtils.AddRewardById(rewardId, count, seller.ReasonOf(product, pack) ?? ReasonOf(item), ContextOf(item));
        seller.OnDelivered(product, pack);
    }

    /// <summary>What a sale has promised holds, also when it has ended since.</summary>
    private void GiveGems(PaidItem item, ShopConfig product)
    {
        if (!Goods.Take(item))
            return;
        // The promise stored with the payment goes before the one the sale makes now. It names the
        // pack to give and a multiple: an Amount of 100 with a Multiple of 2 gives 200 gems.
        if ((SalePromise.Read(item.UserData) ?? Sales.GetPromise(product.Id)) is not { } promise)
        {
            ServeWithBonus(item, product, Bonus?.TakeBonus(product.Id, item.UserData) ?? 0);
            return;
        }

        var pack = Manager<GameConfigManager>.Instance.GetShopConfig(promise.PackId);
        Serve(item, pack, pack.Amount * promise.Multiple);
        Sales.AddBuyCount(promise);
    }

    /// <summary>A bonus that nobody knew before comes as a surprise of its own, behind the pack.</summary>
    private void ServeWithBonus(PaidItem item, ShopConfig pack, int bonus) =>
        Serve(item, pack, pack.Amount + bonus, surprise: Bonus is { IsSurprise: true } ? bonus : 0);

    /// <param name="item">What was paid.</param>
    /// <param name="pack">What is shown.</param>
    /// <param name="gems">All that the player gets.</param>
    /// <param name="surprise">How many of them come in a window of their own.</param>
    private void Serve(PaidItem item, ShopConfig pack, int gems, int surprise = 0)
    {
        // Read once, so that the disEvent argument and the choice between showing and waiting
        // agree.
        var canServe = CanServe;
        Manager<DiamondModel>.Instance.AddDiamond(gems, ReasonOf(item), disEvent: !canServe);
        Manager<StoreUIModel>.Instance.SendIAPBI(ContextOf(item), Item.Diamond, gems, data3: $"{RewardIds.Gems}");
        // A pack of 100 with a surprise of 20 credits 120 at once, but is shown as 100 and then
        // 20.
        if (canServe)
            ShowGems(pack, gems - surprise, surprise);
        else
            _unseen.Add((pack, gems - surprise, surprise));
    }

    private static void ShowGems(ShopConfig pack, int gems, int surprise = 0)
    {
        var window = shopPurchaseController.Serve(pack, gems);
        // The second window is posted rather than opened inside the first one's button callback.
        // It has no surprise of its own, so the chain ends there.
        if (surprise > 0)
            window?.SetButtonCallback(() => Stage.Current.Posts.Post(() => ShowGems(pack, surprise)));
    }

    private static void ShowBag(PaidItem item, ShopConfig product)
    {
        if (Manager<UIManager>.Instance.OpenCookingWindow<shopPurchaseController>(BagWindow, UIWindowType.Fixed, bag => bag.Prepare(product)) is { } window)
            window.SetButtonCallback(() => OpenBag(item, product));
        else
            OpenBag(item, product);
    }

    private static void OpenBag(PaidItem item, ShopConfig product)
    {
        // The bundle is looked up before the item is taken, so a bag with no known contents stays
        // in PaidGoods.
        if (Manager<GameConfigManager>.Instance.BundleConfigs.FirstOrDefault(row => row.ShopItemId == product.Id) is not { } bundle || !Goods.Take(item))
            return;
        // Pairs by position and stops at the shorter list: items 3 and 7 with counts 1 and 5 give
        // one of 3 and five of 7.
        foreach (var (rewardId, count) in bundle.BundleItemList.Zip(bundle.BundleItemCountList))
            CommonUtils.AddRewardById(rewardId, (int)count, ReasonOf(item), ContextOf(item));
    }

    private static ItemChangeReasonArgs ReasonOf(PaidItem item) => new(ItemChangeReason.Iap, item.ProductId, item.TransactionId);

    /// <summary>
    /// Only the two ids are set for this payment; the other fields are as the store model holds
    /// them.
    /// </summary>
    private static BIIAPExtra ContextOf(PaidItem item)
    {
        var context = Manager<StoreUIModel>.Instance.IAPBIPara;
        (context.ProductId, context.TransactionId) = (item.ProductId, item.TransactionId);
        return context;
    }
}
