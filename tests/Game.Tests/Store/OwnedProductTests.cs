/*
 * Buys one product for good and one by subscription, then starts a second game on the same folder
 * and server to see what restoring purchases still reports, now and 31 days later. The two games
 * share only that folder and the server, and the first is disposed before the second starts. Two
 * further tests give receipts straight to the receipt code and need no game.
 */
using System.Text.Json;
using Quillo.Game.Data.Common;
using Quillo.Game.Store;
using Quillo.Game.Store.Payments;
using Quillo.Game.Tests.Net;

namespace Quillo.Game.Tests.Store;

/// <summary>What was bought for good, or for a month.</summary>
public sealed class OwnedProductTests : ServerTest, IDisposable
{
    private const int Ticket = 39;
    private const int Weekly = 42;

    private readonly string _folder = Directory.CreateTempSubdirectory("owned").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_store_remembers_it_and_the_server_confirms_it()
    {
        using (var game = Start())
        {
            Assert.Empty(Check(game));
            foreach (var product in new[] { Ticket, Weekly })
            {
                game.Get<StoreUIModel>().Purchase(product);
                // Owning the product is not enough: the game ends after the loop, so the wait also
                // lasts until no payment is unfulfilled.
                game.Until(() => game.Get<IAPManager>().GetOwnedProducts().ContainsKey(IdOf(game, product)) && !game.Get<IAPManager>().HasUnfulfilled);
            }
        }

        using var next = Start();
        Assert.Equal([IdOf(next, Ticket), IdOf(next, Weekly)], Check(next));
        Assert.True(next.Get<IAPManager>().IsSubscribed(IdOf(next, Weekly)));
        Assert.Null(next.Get<IAPManager>().GetAvailableSubscriptionInfo(IdOf(next, Ticket)));
        Assert.Contains($"{IdOf(next, Ticket)} : NONCONSUMABLE\n", next.Get<IAPManager>().GetOwnedProductsFormatString(), StringComparison.Ordinal);

        // The game's wall clock moves along with the shift, so both stand at Now plus 31 days:
        // past the month, but the product bought for good stays.
        ClockShift = TimeSpan.FromDays(31);
        next.Stage.Time.StartWallClockAt(Now + ClockShift);
        Assert.Equal([IdOf(next, Ticket)], next.Get<IAPManager>().GetOwnedProducts().Keys);
        Assert.False(next.Get<IAPManager>().IsSubscribed(IdOf(next, Weekly)));
    }

    [Theory]
    [InlineData("""{"Store":"AppleAppStore","TransactionID":"1","Payload":""}""", true)]
    [InlineData("""{"Store":"GooglePlay","Payload":"{}"}""", false)]
    [InlineData("""{"Store":"GooglePlay","Payload":"damaged"}""", false)]
    [InlineData("""{"Store":"AppleAppStore"}""", false)]
    [InlineData("""{"Store":"Bakery","Payload":""}""", false)]
    [InlineData("damaged", false)]
    public void Receipts_of_phones_are_read_with_care(string receipt, bool hasSubscription) =>
        Assert.Equal(hasSubscription, IAPManager.CheckIfProductIsAvailableForSubscriptionManager(receipt));

    [Fact]
    public void A_trial_is_found_behind_three_wrappings()
    {
        Assert.True(Wrap(new { is_free_trial = false, has_introductory_price_trial = true }).HasSubscriptionInfo);
        Assert.False(Wrap(new { is_free_trial = false }).HasSubscriptionInfo);

        // Serialises from the inside out, so a reader has to parse the payload, then json, then
        // developerPayload to reach the flags.
        static Receipt Wrap(object sold) => new("GooglePlay", "1", JsonSerializer.Serialize(new
        {
            json = JsonSerializer.Serialize(new { developerPayload = JsonSerializer.Serialize(sold) }),
        }));
    }

    private static string IdOf(StoreGame game, int product) => game.Get<GameConfigManager>().GetShopConfig(product).Product_Id;

    private static IEnumerable<string> Check(StoreGame game)
    {
        // Null means no answer yet; an empty list is an answer too and ends the wait.
        IReadOnlyList<string>? found = null;
        game.Get<IAPManager>().RestorePurchases(products => found = products);
        game.Until(() => found is not null);
        return found!.Order(StringComparer.Ordinal);
    }

    /// <summary>
    /// With an action given, StoreGame does not set the shared tables. The action runs after the
    /// tables are loaded and before the store model starts, so the store sees the changed purchase
    /// types.
    /// </summary>
    private StoreGame Start() => new(new(Server.Address.TrimEnd('/'), Secret), _folder, new StepRecord(), static () =>
    {
        Manager<GameConfigManager>.Instance.GetShopConfig(Ticket).PurchaseType = (int)EProductType.NONCONSUMABLE;
        Manager<GameConfigManager>.Instance.GetShopConfig(Weekly).PurchaseType = (int)EProductType.SUBSCRIPTION;
    });
}
