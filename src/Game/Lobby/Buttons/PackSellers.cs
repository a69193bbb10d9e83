using Quillo.Game.Activities.FiveOffers;
using Quillo.Game.Activities.FoodFestival;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Activities.WeeklyBundle;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Offers.Starter;
using Quillo.Game.Offers.Street;
using Quillo.Game.Store.Packs;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>Who knows what is in which kind of product. A new offer gets a line here.</summary>
public sealed class PackSellers : IPackSellers
{
    public IPackSeller? Find(int productType) => productType switch
    {
        4 => Manager<StarterPackModel>.Instance,
        5 => Manager<SaleModel>.Instance,
        7 => Manager<FSPackModel>.Instance,
        11 => Manager<BuyEnergyBundleModel>.Instance,
        14 or 15 => Manager<PobingManager>.Instance,
        6 => Manager<PiggyBankActivityModel>.Instance,
        13 => Manager<CookingFundModel>.Instance,
        16 => Manager<WeeklyBundleActivityModel>.Instance,
        17 => Manager<FiveOffersActivityModel>.Instance,
        18 => Manager<FoodFestivalActivityModel>.Instance,
        _ => null,
    };

    public bool GiveMoreGuests(ShopConfig product, BIIAPExtra purchase) =>
        Manager<MoreguestBundleModel>.Instance.PopRewardUIWindow(product, purchase);

    public void OfferLast(Action closed) => Manager<PobingManager>.Instance.TryOpenLimitBuyPackUI(closed, isAuto: true);
}
