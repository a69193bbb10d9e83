using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.Store.Window;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Offers.CookingFund;

/// <content>The golden ticket of a restaurant.</content>
public sealed partial class CookingFundModel : IPackSeller
{
    /// <summary>Leads to the till. False once the golden rewards can't be taken any more.</summary>
    public bool BuyTicket(CFTabConfig tab)
    {
        if (!IsCanClaim)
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

    /// <inheritdoc/>
    public PaidPack? Find(ShopConfig product, string promise) =>
        Tables.TabConfigs.Any(tab => tab.ShopItemId == product.Id) ? new PaidPack([]) : null;

    /// <summary>All golden rewards of stages that are open already can be taken at once.</summary>
    /// <inheritdoc/>
    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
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
}
