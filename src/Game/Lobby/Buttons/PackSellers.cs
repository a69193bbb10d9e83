/*
 * Connects the kinds of product with the models that know their contents, so that the purchase
 * side needs only IPackSellers. Find picks the model by kind, CanServe tells whether the moment
 * allows it, and the other methods hand their call on to one model.
 */
using Quillo.Engine;
using Quillo.Game.Activities.FiveOffers;
using Quillo.Game.Activities.FoodFestival;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Activities.WeeklyBundle;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Offers.Starter;
using Quillo.Game.Offers.Street;
using Quillo.Game.Store.Packs;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Tells who knows what is in which kind of product. A new offer gets a line here.</summary>
public sealed class PackSellers : IPackSellers
{
    /// <summary>
    /// True without a running game, outside a tiny game, or while the tiny game is paused. The
    /// order matters: GetTinyGame is asked only once it is certain that one is being played.
    /// </summary>
    public bool CanServe => Stage.Current.Services.Find<States.Game>() is not { } game || !game.IsInTinyGame() || game.GetTinyGame().IsPause;

    /// <summary>
    /// A kind without a line here gives null, which the caller has to handle. Two kinds may share
    /// one model, as LimitedPack and GrandPack do.
    /// </summary>
    public IPackSeller? Find(int productType) => productType switch
    {
        ProductKind.StarterPack => Manager<StarterPackModel>.Instance,
        ProductKind.SalePack => Manager<SaleModel>.Instance,
        ProductKind.PiggyBank => Manager<PiggyBankActivityModel>.Instance,
        ProductKind.StreetPack => Manager<FSPackModel>.Instance,
        ProductKind.EnergyPack => Manager<BuyEnergyBundleModel>.Instance,
        ProductKind.GoldenTicket => Manager<CookingFundModel>.Instance,
        ProductKind.LimitedPack or ProductKind.GrandPack => Manager<PobingManager>.Instance,
        ProductKind.WeeklyEggs => Manager<WeeklyBundleActivityModel>.Instance,
        ProductKind.FiveOffers => Manager<FiveOffersActivityModel>.Instance,
        ProductKind.FoodFestival => Manager<FoodFestivalActivityModel>.Instance,
        _ => null,
    };

    public bool GiveMoreGuests(ShopConfig product, BIIAPExtra purchase) =>
        Manager<MoreguestBundleModel>.Instance.PopRewardUIWindow(product, purchase);

    public void OfferLast(Action closed) => Manager<PobingManager>.Instance.TryOpenLimitBuyPackUI(closed, isAuto: true);
}
