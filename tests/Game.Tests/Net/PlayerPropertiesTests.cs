/*
 * Checks what is known of a player and how likely they are thought to pay. Sync exchanges the
 * properties with the server, and FetchPlayerPurchaseType then works out PlayerPurchaseType from
 * what is at hand, so the tests call them in this order before they read the result. Payments,
 * days of play and a payment that was only prepared each lead to another type.
 */
using Quillo.Game.Net;
using Quillo.Game.Net.Players;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class PlayerPropertiesTests : ServerTest
{
    [Fact]
    public void The_server_knows_a_player_by_the_second_visit()
    {
        var device = StartGame();
        Assert.True(device.Login());
        var properties = device.Get<PlayerPropertiesManager>();
        device.Run(310);
        Assert.True(device.Ends(properties.Sync));
        Assert.Equal(device.Common.PlayerId, properties.PlayerProperties.PlayerId);
        Assert.Equal("android", properties.PlayerProperties.Platform);
        Assert.Equal(device.Common.DeviceId, properties.PlayerProperties.DeviceId);
    }

    [Fact]
    public void Whoever_has_paid_is_a_payer_whatever_is_expected()
    {
        // There is no login here: the type comes from the values set on the device alone.
        var device = StartGame();
        var properties = device.Get<PlayerPropertiesManager>();
        device.Common.AdsPredictUserGroup = 3;
        device.Common.AdsUserGroupMarketingOverride = true;
        properties.FetchPlayerPurchaseType();
        Assert.Equal(PlayerPurchaseType.LOW_POSSIBILITY_TO_PAY, properties.PlayerPurchaseType);
        // The expected group stays as it was, so PAID shows that 99 cents of revenue outweigh it.
        device.Common.RevenueUSDCents = 99;
        properties.FetchPlayerPurchaseType();
        Assert.Equal(PlayerPurchaseType.PAID, properties.PlayerPurchaseType);
    }

    /// <summary>Each day of play counts once, however often the game asks.</summary>
    [Fact]
    public void Whoever_never_buys_is_expected_to_buy_less_after_a_week()
    {
        var device = StartGame();
        Assert.True(device.Login());
        // Set by hand before Sync, here and in the test of the till.
        device.Get<FirebaseState>().Initialized = true;
        var properties = device.Get<PlayerPropertiesManager>();
        var expected = new List<PlayerPurchaseType>();
        for (var day = 1; day <= 8; day++)
        {
            Assert.True(device.Ends(properties.Sync));
            // The second call on the same day must change nothing. If calls were counted and not
            // days, the eighth would come on day 4 and the type would change too early.
            Assert.True(device.Ends(properties.Sync));
            properties.FetchPlayerPurchaseType();
            expected.Add(properties.PlayerPurchaseType);
            // Moved after the type was read, so the eighth round is seven days after the first.
            ClockShift += TimeSpan.FromDays(1);
        }

        // Seven days at the low type, and the change on the eighth.
        Assert.Equal([.. Enumerable.Repeat(PlayerPurchaseType.LOW_POSSIBILITY_TO_PAY, 7), PlayerPurchaseType.NO_POSSIBILITY_TO_PAY], expected);
    }

    [Fact]
    public void Whoever_has_left_the_till_may_come_back()
    {
        var device = StartGame();
        Assert.True(device.Login());
        device.Get<FirebaseState>().Initialized = true;
        var isPrepared = false;
        // The payment is prepared but never completed, which is how somebody leaves the till.
        device.Get<APIManager>().Send<CPreparePayment, SPreparePayment>(new CPreparePayment { ProductId = "quillo.gems.1" }, _ => isPrepared = true);
        // The server must have noted the payment before Sync asks for the properties.
        device.Until(() => isPrepared);
        var properties = device.Get<PlayerPropertiesManager>();
        Assert.True(device.Ends(properties.Sync));
        properties.FetchPlayerPurchaseType();
        Assert.Equal(PlayerPurchaseType.HIGH_POSSIBILITY_TO_PAY, properties.PlayerPurchaseType);
    }

    /// <summary>
    /// Neither spaces nor case count, so "summersale" is found in "Summer Sale 2".
    /// </summary>
    [Theory]
    [InlineData("Summer Sale 2", "summersale", true)]
    [InlineData("Summer Sale 2", "Sale", true)]
    [InlineData("Summer Sale 2", "winter", false)]
    public void Campaigns_are_found_by_part_of_their_name(string campaign, string name, bool isFound) =>
        Assert.Equal(isFound, PlayerPropertiesManager.FuzzyContains(campaign, name));
}
