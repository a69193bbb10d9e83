using Quillo.Game.Store.Packs;
using Quillo.Game.UI;
using Quillo.Game.World;

namespace Quillo.Game.Offers.Street;

/// <summary>A stall with lanterns, and a raccoon who drums on the counter.</summary>
public sealed class FS_SuperPackPopupController() : OfferWindow("Root", "Close", "BuyButton")
{
    private const int Cells = 6;

    /// <summary>The stall stays; the clock only tells how long the street pays in full.</summary>
    protected override long? SecondsLeft => Manager<FSModel>.Instance.IsFSOpenNow ? (long)(Manager<FSModel>.Instance.GetTotalLastTimeMillSeconds() / 1000) : null;

    private static FSPackModel Model => Manager<FSPackModel>.Instance;

    protected override void Fill()
    {
        GetItem(Root + "/Text")!.SetActive(SecondsLeft is not null);
        if (Model.Config is not { } pack)
            return;
        ShowPrice(Model.GetCurrentPrice(), usualPrice: "", pack.Discount);
        var goods = PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList);
        for (var i = 0; i < Cells; i++)
            PackCell.Show(GetItem($"{Root}/Goods/Cell{i + 1}")!, goods, i);
    }

    protected override string TimeText(long seconds) => CommonUtils.FormatLongToTimeStr(seconds * 1000);

    protected override void Buy() => Model.Purchase();
}
