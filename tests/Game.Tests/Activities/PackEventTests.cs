/*
 * Sells packs in two offers, the food festival and the five offers, and checks what a delivered
 * payment changes in them. Each test announces a round with EventRounds.Tell and then hands packs
 * over through Deliver, which turns a shop product into a pack with Find and books it with
 * OnDelivered. The offers are managers reached through Manager, so a test has to tell the round
 * before it reads Packs. Two tests pass Find a written promise instead of an empty one, to cover
 * payments that arrive outside their round. The last test stands apart and only checks how sale
 * configs are numbered.
 */
using Quillo.Engine.Text;
using Quillo.Game.Activities.FiveOffers;
using Quillo.Game.Activities.FoodFestival;
using Quillo.Game.Activities.Packs;
using Quillo.Game.Data.Common;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Windows;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Activities;

/// <summary>Offers that sell some packs side by side.</summary>
public sealed class PackEventTests : HomeTest
{
    /// <summary>
    /// xUnit builds the class anew for each test, so every test starts from this point of the game.
    /// </summary>
    public PackEventTests() => Play("reach 2011");

    private static FoodFestivalActivityModel Festival => Manager<FoodFestivalActivityModel>.Instance;

    private static FiveOffersActivityModel Express => Manager<FiveOffersActivityModel>.Instance;

    [Fact]
    public void Dessert_comes_after_the_main_course_and_what_is_eaten_is_sold_out()
    {
        EventRounds.Tell("FoodFestival");
        var (main, dessert) = (Festival.Packs[0], Festival.Packs[1]);
        Assert.Equal((false, true), (Festival.IsLocked(main), Festival.IsLocked(dessert)));
        Deliver(Festival, main);
        // The main course cannot be bought twice, and its delivery alone unlocks the dessert.
        Assert.Equal((false, false, true), (Festival.CanBuy(main), Festival.IsLocked(dessert), Festival.CanBuy(dessert)));
        Deliver(Festival, dessert);
        // Selling out does not close the round: IsActivityOpened stays true, and the notice check
        // has to keep the offer from popping up.
        Assert.Equal((true, true, false), (Festival.IsSoldOut, Festival.IsActivityOpened, Festival.CheckActivityNoticePop(null)));
    }

    [Fact]
    public void The_express_leaves_when_all_its_wagons_are_empty_and_comes_back_full()
    {
        EventRounds.Tell("FiveOffers");
        foreach (var pack in Express.Packs)
        {
            // Checked before each delivery, so the offer must stay open until the last pack and
            // may close only after it.
            Assert.True(Express.IsActivityOpened);
            Deliver(Express, pack);
        }

        Assert.False(Express.IsActivityOpened);
        // Another round id starts with all packs unsold, though each was bought in the round
        // before.
        EventRounds.Tell("FiveOffers", "b");
        Assert.True(Express.IsActivityOpened);
    }

    /// <summary>The offer shows again between them, until nothing is left of it.</summary>
    [Fact]
    public void What_was_bought_lies_before_the_offer_each_time()
    {
        EventRounds.Tell("FiveOffers");
        Assert.NotNull(Windows.OpenCookingWindow("FiveOffers/FiveOffersMainUI", UIWindowType.PopupTip));
        foreach (var pack in Express.Packs)
        {
            Play("until FiveOffersMainUI 300\nwait 60");
            Deliver(Express, pack);
            // The delivery brings up the reward window, and the offer returns only once that is
            // confirmed; the next pass waits for it. After the last pack the play button of the
            // home screen is reached instead.
            Play("until UIPublicRewardBest/BtnGroup/ConfirmButton 300\nwait 60\ntap UIPublicRewardBest/BtnGroup/ConfirmButton");
        }

        Play("until UIDecorationMain/PlayButton 300\nwait 60\ntap UIDecorationMain/PlayButton");
    }

    [Fact]
    public void What_was_paid_in_an_earlier_run_comes_without_the_offer()
    {
        EventRounds.Tell("FiveOffers");
        Deliver(Express, Express.Packs[0]);
        Play("until UIPublicRewardBest/BtnGroup/ConfirmButton 300\nwait 60\ntap UIPublicRewardBest/BtnGroup/ConfirmButton\ngone UIPublicRewardBest\nwait 60");
        // The offer window was never opened here, so closing the reward must not bring it up.
        Assert.Null(Windows.FindWindow<FiveOffersMainUIController>("FiveOffers"));
    }

    [Fact]
    public void A_sixth_pack_waits_until_a_wagon_is_empty()
    {
        const string packs = "\"rewardsconfig\":[";
        const string sixth = """{ "Id": 6, "rewardItemList": [101], "rewardItemCountList": [9], "shopId": 45, "uiPushOrder": 6, "buyLimited": 1, "discount": "sixth" },""";
        // The new row goes in at the head of the list, yet its uiPushOrder of 6 puts it behind the
        // other five. If the table did not contain the searched text, Replace would change nothing
        // and the last assertion would fail.
        EventRounds.Tell("FiveOffers", change: table => table.Replace(packs, packs + sixth, StringComparison.Ordinal));
        Assert.DoesNotContain("sixth", ReadDiscounts());
        Deliver(Express, Express.Packs[1]);
        Assert.Contains("sixth", ReadDiscounts());

        // Opens the window anew, because the wagons are to be read as they stand after the latest
        // delivery. A wagon without a discount label counts as an empty text, and the assertions
        // compare whole entries, not parts of them.
        List<string> ReadDiscounts()
        {
            Assert.NotNull(Windows.OpenCookingWindow("FiveOffers/FiveOffersMainUI", UIWindowType.PopupTip));
            var train = Windows.FindWindow<FiveOffersMainUIController>("FiveOffers")!.Object.Find("Root/Train")!;
            return [.. train.Children.Select(static wagon => wagon.Find("Buy/Discount/Text")?.Get<Label>()!.Text ?? "")];
        }
    }

    /// <summary>The payment knows what was bought, for the offer may be over, and its table gone.</summary>
    [Fact]
    public void Whoever_has_paid_gets_the_pack_also_when_the_offer_is_over()
    {
        var product = Manager<GameConfigManager>.Instance.GetShopConfig(45);
        // No round is told in this test, so an empty promise leads to no pack.
        Assert.Null(Festival.Find(product, ""));
        // The promise alone is enough to rebuild the rewards: "#" parts the items and "," parts an
        // item from its count, so "101,600#5,3" gives (101, 600) and (5, 3).
        var pack = Festival.Find(product, "1 101,600#5,3")!;
        Assert.Equal([(101, 600), (5, 3)], pack.Rewards);
        Festival.OnDelivered(product, pack);
        Assert.False(Festival.IsDomeLifting);
    }

    [Fact]
    public void A_payment_that_arrives_in_the_next_round_takes_nothing_from_its_packs()
    {
        EventRounds.Tell("FoodFestival");
        var product = Manager<GameConfigManager>.Instance.GetShopConfig(Festival.Packs[0].ShopId);
        // Written before the round changes, as the promise ties the payment to the round it was
        // made in.
        var promise = Festival.Find(product, "")!.Write();
        EventRounds.Tell("FoodFestival", "b");
        Festival.OnDelivered(product, Festival.Find(product, promise)!);
        Assert.Equal((true, false), (Festival.CanBuy(Festival.Packs[0]), Festival.IsDomeLifting));
        // Back in the first round the pack is sold, so the late payment was booked there and not
        // in round b.
        EventRounds.Tell("FoodFestival");
        Assert.False(Festival.CanBuy(Festival.Packs[0]));
    }

    /// <summary>The save counts by the names of packs what was bought.</summary>
    [Fact]
    public void Packs_of_a_sale_that_comes_in_two_parts_are_numbered_on()
    {
        const string config = """{"config": {"config": [{"Id": 1}, {"Id": 2}]}, "uiconfig": {"ShowUI": "A", "Atlas": "B"}}""";
        var part = new BundleResActivity { BundleId = "sale", Config = config };
        // Each bundle id has a counter that runs on through the list: the first part takes sale_0
        // and sale_1, "other" counts from 0 by itself, and the second part goes on with sale_2.
        // Starting again at 0 would give two packs one name.
        Assert.Equal(
            ["sale_0", "sale_1", "other_0", "other_1", "sale_2", "sale_3"],
            Manager<SaleConfigManager>.Instance.Read([part, new BundleResActivity { BundleId = "other", Config = config }, part]).Select(static pack => pack.ActivityBundleId));
    }

    private static void Deliver(PackEventModel offer, PackEventConfig pack)
    {
        // An empty promise makes Find look in the current round, so this works only while the
        // offer's round is told.
        var product = Manager<GameConfigManager>.Instance.GetShopConfig(pack.ShopId);
        offer.OnDelivered(product, offer.Find(product, "")!);
    }
}
