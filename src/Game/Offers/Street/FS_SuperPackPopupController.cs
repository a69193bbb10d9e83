using Quillo.Engine.Drawing;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.FoodStreet;

namespace Quillo.Game.Offers.Street;

/// <summary>A stall with lanterns, and a raccoon who drums on the counter.</summary>
public sealed class FS_SuperPackPopupController() : OfferWindow("Root", "Close", "BuyButton")
{
    private static readonly string[] Money = ["/Stall/Money1", "/Stall/Money2", "/Stall/Money3"];

    /// <summary>The stall stays; the clock only tells how long the street pays in full.</summary>
    protected override long? SecondsLeft => Manager<FSModel>.Instance.IsFSOpenNow ? (long)(Manager<FSModel>.Instance.GetTotalLastTimeMillSeconds() / 1000) : null;

    private static FSPackModel Model => Manager<FSPackModel>.Instance;

    protected override void Fill()
    {
        GetItem(Root + "/Text")!.SetActive(SecondsLeft is not null);
        ShowStreet();
        if (Model.Config is not { } pack)
            return;
        ShowPrice(Model.GetCurrentPrice(), usualPrice: "", pack.Discount);
        ShowGoods(Model.Goods, "Goods/Cell1", "Goods/Cell2", "Goods/Cell3", "Goods/Cell4", "Goods/Cell5", "Goods/Cell6");
    }

    /// <summary>On the counter lies the money of the chapter, and its restaurant stands behind.</summary>
    private void ShowStreet()
    {
        var street = Manager<FSModel>.Instance.ShownFSInfo;
        StreetPictures.ShowFront(GetItem<Image>(Root + "/Stall/Truck")!, street);
        var money = GlobalSystem<UserData>.Instance.GetResourceIcon(street?.Currency_Id ?? 0, isBig: true);
        foreach (var piece in Money)
            GetItem<Image>(Root + piece)!.Sprite = money;
    }

    protected override string TimeText(long seconds) => CommonUtils.FormatLongToTimeStr(seconds * 1000);

    protected override void Buy() => Model.Purchase();
}
