using Quillo.Game.Store.Packs;
using Quillo.Game.UI;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Street;

/// <summary>A stall with lanterns, and a raccoon who drums on the counter.</summary>
public sealed class FS_SuperPackPopupController() : OfferWindow("Root", "Close", "BuyButton")
{
    /// <summary>The stall stays; the clock only tells how long the street pays in full.</summary>
    protected override long? SecondsLeft => Manager<FSModel>.Instance.IsFSOpenNow ? (long)(Manager<FSModel>.Instance.GetTotalLastTimeMillSeconds() / 1000) : null;

    private static FSPackModel Model => Manager<FSPackModel>.Instance;

    protected override void Fill()
    {
        GetItem(Root + "/Text")!.SetActive(SecondsLeft is not null);
        if (Model.Config is not { } pack)
            return;
        ShowPrice(Model.GetCurrentPrice(), usualPrice: "", pack.Discount);
        ShowGoods(PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList), "Goods/Cell1", "Goods/Cell2", "Goods/Cell3", "Goods/Cell4", "Goods/Cell5", "Goods/Cell6");
    }

    protected override string TimeText(long seconds) => CommonUtils.FormatLongToTimeStr(seconds * 1000);

    protected override void Buy() => Model.Purchase();
}
