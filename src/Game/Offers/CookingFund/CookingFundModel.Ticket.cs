using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Purchased;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Offers.CookingFund;

/// <content>The golden ticket of a restaurant.</content>
public sealed partial class CookingFundModel : IPackSeller
{
    /// <summary>Nobody pays for a ticket that opens nothing.</summary>
    public bool IsTicketSold(CFTabConfig tab) => IsCanClaim && IsTicketOfUse(tab);

    /// <summary>Says what the ticket opens; in the last days that is a number of rewards.</summary>
    /// <param name="tab">The restaurant's.</param>
    /// <param name="usual">What is said while spoons can be won.</param>
    public string DescribeTicket(CFTabConfig tab, string usual) => IsCanAddBaseScore
        ? usual
        : Texts.Count(CountBehindTicket(tab), "&key.UI_Cooking_Fund_Opens_one", "&key.UI_Cooking_Fund_Opens_more");

    /// <summary>Leads to the till. False when the ticket would open nothing.</summary>
    public bool BuyTicket(CFTabConfig tab)
    {
        if (!IsTicketSold(tab))
            return false;
        Manager<StoreUIModel>.Instance.Purchase(tab.ShopItemId, new BIIAPExtra
        {
            Placement = MonetizationIAPEventPlacement.PLACEMENT_COOKING_FUND_PURCHASE,
            Data1 = $"{tab.BindCookingId}",
        });
        return true;
    }

    /// <summary>Buys spoons for gems. Without enough of them, the store shows where they come from.</summary>
    public bool BuySpoons(int mapId, CFSaleScoreConfig pack)
    {
        if (!IsCanClaim)
            return false;
        if (!Manager<DiamondModel>.Instance.CostDiamond(pack.DiamondCost, new ItemChangeReasonArgs(ItemChangeReason.CookingFundUpgrade, $"{mapId}")))
        {
            StoreUIController.Open(StoreUIController.StoreType.Purchase, MonetizationIAPEventPlacement.PLACEMENT_COOKING_FUND_LOBBY_SHOP);
            return false;
        }

        AddPurchasedScore(mapId, pack.Score);
        return true;
    }

    /// <summary>Tells why there is no ticket to buy.</summary>
    /// <param name="next">Runs when the player has read it.</param>
    public void TellTicketIsGone(Action? next = null) =>
        CookingFundMainUIController.Tell(IsCanClaim ? "&key.UI_Cooking_Fund_Countdown_Tips_text" : "&key.UI_Cooking_Fund_Ended_Tips_text", next);

    /// <summary>
    /// Whoever has the ticket already, and has paid on another device, too, gets gems of the same worth. So does whoever has paid in time,
    /// but gets the ticket too late to open anything.
    /// </summary>
    /// <inheritdoc/>
    public PaidPack? Find(ShopConfig product, string promise)
    {
        if (Tables.TabConfigs.FirstOrDefault(tab => tab.ShopItemId == product.Id) is not { } tab)
            return null;
        return new PaidPack(IsTicketOfUse(tab) ? [] : [(RewardIds.Gems, GemsWorth(product))]);
    }

    /// <summary>All golden rewards of stages that are open already can be taken at once.</summary>
    /// <inheritdoc/>
    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        if (pack.Rewards is [var (_, worth)])
        {
            shopPurchaseController.Serve(product, worth);
            return;
        }

        var tab = Tables.TabConfigs.First(tab => tab.ShopItemId == product.Id);
        Save.CookingFundTickets[KeyOf(tab.BindCookingId)] = true;
        RefreshRedPoint();
        var windows = Manager<UIManager>.Instance;
        windows.FindWindow<GoldTicketPurchasePanelController>("CookingFund")?.OnClickCloseButton();
        windows.FindWindow<CookingFundMainUIController>("CookingFund")?.ShowTicketBought(tab.BindCookingId);
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = Texts.Get("&key.UI_Cooking_Fund_Gold_Tickets_Purchased_Tips", Texts.Get(tab.GoldName)),
            HasCloseButton = false,
        });
    }

    /// <summary>The gems that the same money buys: no pack of them has the ticket's price, so the nearest one tells.</summary>
    private static int GemsWorth(ShopConfig ticket)
    {
        var pack = Manager<GameConfigManager>.Instance.ShopConfigs
            .Where(static row => row.ProductType == ProductKind.Gems)
            .MinBy(row => Math.Abs(row.Price - ticket.Price))!;
        return (int)MathF.Ceiling(pack.Amount * ticket.Price / pack.Price);
    }

    /// <summary>Whether the ticket has something to open: when no more spoons can be won, only what waits already.</summary>
    private bool IsTicketOfUse(CFTabConfig tab) =>
        !IsHaveTicket(tab.BindCookingId) && (IsCanAddBaseScore || CountBehindTicket(tab) > 0);

    /// <summary>The golden rewards whose stages are open.</summary>
    private int CountBehindTicket(CFTabConfig tab) =>
        tab.RewardsConfigs.Count(stage => IsStageUnlock(tab.BindCookingId, stage) && !IsClaimed(tab.BindCookingId, stage, isGold: true));
}
