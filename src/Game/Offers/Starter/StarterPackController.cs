/*
 * Shows the price, discount and goods of the pack that StarterPackModel has settled on. Time and
 * purchase go through that model too, so the window keeps no state of its own.
 */
using Quillo.Game.Store.Packs;

namespace Quillo.Game.Offers.Starter;

/// <summary>A basket with all that a new cook needs.</summary>
public sealed class StarterPackController : OfferWindow
{
    public const string Path = "Common/StarterPack";

    protected override long? SecondsLeft => Model.SecondsLeft;

    private static StarterPackModel Model => Manager<StarterPackModel>.Instance;

    protected override void Fill()
    {
        // With no pack to sell, price and goods are left untouched.
        if (Model.GetConfig() is not { } pack)
            return;
        ShowPrice(Model.GetCurrentPrice(), OfferPrices.Usual(pack.OriginPrice), "−" + pack.Discount);
        ShowGoods(PaidPack.Zip(pack.RewardItemList, pack.RewardItemCountList), "reward1", "goods/reward2", "goods/reward3", "goods/reward4");
    }

    protected override void Buy() => Model.Purchase();
}
