using Quillo.Game.Net;

namespace Quillo.Game.Tests.Net;

public sealed class LoginTests : ServerTest
{
    [Fact]
    public void A_new_player_gets_an_account_and_the_servers_time()
    {
        ClockShift = TimeSpan.FromHours(3);
        var device = StartGame();
        Assert.True(device.Login());
        Assert.Equal(1u, device.Common.PlayerId);
        device.Until(() => Manager<APIManager>.Instance.GetServerTime() >= (ulong)(Now + ClockShift).ToUnixTimeMilliseconds());
    }
}
