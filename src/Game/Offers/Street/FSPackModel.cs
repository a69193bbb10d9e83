using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Store;
using Quillo.Game.Store.Packs;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Street;

/// <summary>What the raccoon sells in the Food Street. It can be bought as often as the player likes.</summary>
public sealed class FSPackModel : IPackSeller
{
    /// <summary>Null when the table is empty.</summary>
    public TableFs_Pack? Config { get; } = Manager<TableManager>.Instance.GetTable<TableFs_Pack>().FirstOrDefault();

    public static LobbyButton MakeButton() => new("FSPackButton", LobbyPlace.Offer, "LobbyAtlas/disc-street", static () => Manager<FSPackModel>.Instance.TryOpenDialog())
    {
        Homes = LobbyHomes.Street,
        Text = "&key.UI_street_pack_button",
        IsShown = static () => Manager<FSPackModel>.Instance.CheckIfCanOpen(),
    };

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
        Manager<StoreUIModel>.Instance.Purchase(pack.ShopItemId, new BIIAPExtra
        {
            Placement = MonetizationIAPEventPlacement.PLACEMENT_FS_SUPER_PACK,
            Data1 = $"{CommonUtils.GetCurrentLevelId()}",
            Data2 = $"{Manager<FSModel>.Instance.GetTotalLastTimeMillSeconds()}",
        });
    }

    public PaidPack? Find(ShopConfig product, string promise) => Config is { } pack && pack.ShopItemId == product.Id
        ? new PaidPack(PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList), FS_ShopPurchaseController.Path)
        : null;

    public void OnDelivered(ShopConfig product, PaidPack pack)
    {
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().HomeData.FsPackBuyCount++;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SUPER_PACK_SUCCESS, product.Product_Id);
        Manager<UIManager>.Instance.GetOpenedWindow<FS_SuperPackPopupController>()?.Close();
    }
}
