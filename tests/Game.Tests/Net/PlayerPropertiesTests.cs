using Quillo.Game.Net.Players;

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
    public void Who_has_paid_is_a_payer_whatever_is_expected()
    {
        var device = StartGame();
        var properties = device.Get<PlayerPropertiesManager>();
        device.Common.AdsPredictUserGroup = 3;
        device.Common.AdsUserGroupMarketingOverride = true;
        properties.FetchPlayerPurchaseType();
        Assert.Equal(PlayerPurchaseType.LOW_POSSIBILITY_TO_PAY, properties.PlayerPurchaseType);
        device.Common.RevenueUSDCents = 99;
        properties.FetchPlayerPurchaseType();
        Assert.Equal(PlayerPurchaseType.PAID, properties.PlayerPurchaseType);
    }

    [Theory]
    [InlineData("Summer Sale 2", "summersale", true)]
    [InlineData("Summer Sale 2", "Sale", true)]
    [InlineData("Summer Sale 2", "winter", false)]
    public void Campaigns_are_found_by_part_of_their_name(string campaign, string name, bool isFound) =>
        Assert.Equal(isFound, PlayerPropertiesManager.FuzzyContains(campaign, name));
}
