/*
 * Sells one pack, the first row of its table, and sees it through from the home button to
 * delivery. Goods puts the money of the shown chapter in place of crepes, and both the window and
 * the purchase use that list. Purchase sends the list along as a written promise; Find turns the
 * promise back into a pack when the product is to be handed over, and OnDelivered then counts the
 * sale and closes the window.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Street;

/// <summary>What the raccoon sells in the Food Street. It can be bought as often as the player likes.</summary>
public sealed class FSPackModel : IPackSeller
{
    /// <summary>Null when the table is empty.</summary>
    public TableFs_Pack? Config { get; } = Manager<TableManager>.Instance.GetTable<TableFs_Pack>().FirstOrDefault();

    /// <summary>What is in it; its money is that of the chapter in which the player is.</summary>
    public IReadOnlyList<(int RewardId, int Count)> Goods => [.. PaidPack.Zip(Config?.RewardItemList ?? [], Config?.RewardItemCountList ?? [])
        .Select(static good => good.RewardId == RewardIds.Crepes ? (MoneyOfStreet, good.Count) : good)];

    /// <summary>
    /// With no chapter shown the id is 0, which falls to the last case, so crepes stay crepes in
    /// Goods.
    /// </summary>
    private static int MoneyOfStreet => (ResourceId)(Manager<FSModel>.Instance.ShownFSInfo?.Currency_Id ?? 0) switch
    {
        ResourceId.FsStar => RewardIds.StreetStars,
        ResourceId.FsBento => RewardIds.Bentos,
        _ => RewardIds.Crepes,
    };

    public static LobbyButton MakeButton() => new("FSPackButton", LobbyPlace.Offer, "LobbyAtlas/disc-street", static () => Manager<FSPackModel>.Instance.TryOpenDialog())
    {
        Window = UINameConst.FS_SuperPackPopup,
        Homes = LobbyHomes.Street,
        Text = "&key.UI_street_pack_button",
        IsShown = static () => Manager<FSPackModel>.Instance.CheckIfCanOpen() && !Manager<FSModel>.Instance.IsMoneyLeftOver,
    };

    /// <summary>
    /// Neither time nor an earlier purchase closes the pack; only an empty table does.
    /// </summary>
    public bool CheckIfCanOpen() => Config is not null;

    public bool TryOpenDialog()
    {
        if (!CheckIfCanOpen())
            return false;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SUPER_PACK_POP);
        return Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.FS_SuperPackPopup) is not null;
    }

    public string GetCurrentPrice() => Config is { } pack ? OfferPrices.Now(pack.ShopItemId, pack.CurPrice) : "";

    public void Purchase()
    {
        if (Config is not { } pack)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SUPER_PACK_PURCHASE, Manager<GameConfigManager>.Instance.ShopConfigsDic.GetValueOrDefault(pack.ShopItemId)?.Product_Id ?? "");
        var extra = new BIIAPExtra
        {
            Placement = MonetizationIAPEventPlacement.PLACEMENT_FS_SUPER_PACK,
            Data1 = $"{CommonUtils.GetCurrentLevelId()}",
            Data2 = $"{Manager<FSModel>.Instance.GetTotalLastTimeMillSeconds()}",
        };
        // The promise fixes the goods as they are now. A player who pays in a chapter with bentos
        // still gets bentos if another chapter is shown by the time of delivery.
        Manager<StoreUIModel>.Instance.Purchase(pack.ShopItemId, extra, promise: new PaidPack(Goods).Write());
    }

    /// <summary>
    /// Null for a product that isn't this pack's. The promise comes first; if it can't be read
    /// back, the goods come straight from the table, where crepes are not exchanged for the
    /// chapter's money.
    /// </summary>
    public PaidPack? Find(ShopConfig product, string promise) => Config is { } pack && pack.ShopItemId == product.Id
        ? PaidPack.Read(promise, FS_ShopPurchaseController.Path) ?? new PaidPack(PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList), FS_ShopPurchaseController.Path)
        : null;

    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().HomeData.FsPackBuyCount++;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SUPER_PACK_SUCCESS, product.Product_Id);
        // The player may have left the window before delivery, so there may be none to close.
        Manager<UIManager>.Instance.GetOpenedWindow<FS_SuperPackPopupController>()?.Close();
    }
}
