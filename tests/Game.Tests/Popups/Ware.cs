using Quillo.Game.Activities.FiveOffers;
using Quillo.Game.Activities.FoodFestival;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Activities.WeeklyBundle;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Lobby.Buttons;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.NewChef;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Offers.Starter;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Window;

namespace Quillo.Game.Tests.Popups;

/// <summary>Something that is sold for money, and not always.</summary>
/// <param name="Window">How the names of its windows begin.</param>
/// <param name="IsSold">Whether the player could have it now.</param>
/// <param name="IsAtHome">Whether a button at home leads to it now.</param>
internal sealed record Ware(string Window, Func<bool> IsSold, Func<bool> IsAtHome)
{
    private Ware(string window, Func<bool> isSold)
        : this(window, isSold, () => LeadsHomeTo(window))
    {
    }

    /// <summary>All that is sold as one kind of product.</summary>
    public static IEnumerable<Ware> Of(int product) => product switch
    {
        ProductKind.Gems => [new(StoreUIController.Path, static () => Manager<NewChefModel>.Instance.CheckIfCanOpen()), .. Enum.GetValues<StoreSaleGemType>().Skip(1).Select(OfSale)],
        ProductKind.StarterPack => [new(StarterPackController.Path, static () => Manager<StarterPackModel>.Instance.CheckIfCanOpen(isAuto: false))],
        ProductKind.SalePack => [new("SalePack/", static () => Manager<SaleModel>.Instance is var sales && sales.Live.Any(sale => sales.CheckIfCanOpen(sale, isAuto: false)))],
        ProductKind.PiggyBank => [new("PiggyBank", static () => Manager<PiggyBankActivityModel>.Instance.IsActivityOpened)],
        ProductKind.GoldenTicket => [new(CookingFundMainUIController.Path, static () => Manager<CookingFundModel>.Instance.IsCanAddBaseScore)],
        ProductKind.LimitedPack => [new(PobingPackController.Path, static () => Manager<PobingManager>.Instance.LimitBuyPack.CanOpen)],
        ProductKind.WeeklyEggs => [new("WeeklyBundle", static () => Manager<WeeklyBundleActivityModel>.Instance.IsActivityOpened)],
        ProductKind.FiveOffers => [new("FiveOffers", static () => Manager<FiveOffersActivityModel>.Instance.IsActivityOpened)],
        ProductKind.FoodFestival => [new("FoodFestival", static () => Manager<FoodFestivalActivityModel>.Instance.IsActivityOpened)],

        // These have a shelf or a stall all the year, or are there whenever the player lacks what is in them. The elephant only passes by.
        ProductKind.GrandPack or ProductKind.GiftBag or ProductKind.GemsOnSale or ProductKind.StreetPack or ProductKind.EnergyPack or ProductKind.SecondChance => [],
        _ => throw new ArgumentOutOfRangeException(nameof(product), product, "Where does the player find this kind of product?"),
    };

    private static Ware OfSale(StoreSaleGemType kind) => new(
        $"Common/StoreSale{kind}",
        () => Manager<StoreSaleModel>.Instance.SaleConfigs.Any(sale => sale.GetStoreSaleType() == kind) && StoreSaleModel.IsOpenCommonCondition(),
        () => LeadsHomeTo(StoreUIController.Path) && Manager<StoreSaleModel>.Instance.GetDisplayItem().PlannedType == kind);

    private static bool LeadsHomeTo(string window) => Manager<LobbyButtons>.Instance.All.Any(
        button => button.Homes.HasFlag(LobbyHomes.Own) && button.Window.Length > 0 && window.StartsWith(button.Window, StringComparison.Ordinal) && button.IsShown());
}
