/*
 * Builds a restaurant's sign board from markup, calls Init with each of four states, and checks
 * that a single child stays active and that the key count is filled in whatever the state.
 */
using Quillo.Engine.Tests.UI;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Tests.World;

public sealed class RestaurantSignTests : ControlTest
{
    [Theory]
    [InlineData(RestaurantState.Locked, "Key")]
    [InlineData(RestaurantState.Unlocked, "Upgrade")]
    [InlineData(RestaurantState.HasNewUnlockItem, "New")]
    [InlineData(RestaurantState.All3Star, "Star")]
    public void A_restaurant_has_one_sign_at_a_time(RestaurantState state, string sign)
    {
        var board = Show("""
            <Object with="UpgradeBoardController">
              <Object name="Key"><Label name="Text" size="90 30"/><Object name="Bar" size="90 20" with="ProgressBar" fill="Fill"><Image name="Fill" sprite="white" anchor="stretch"/></Object></Object>
              <Object name="Upgrade"/><Object name="New"/><Object name="Star"/>
            </Object>
            """);
        board.Get<UpgradeBoardController>()!.Init(state, needKey: 30, hasKey: 12);
        Assert.Equal([sign], board.Children.Where(static child => child.ActiveSelf).Select(static child => child.Name));
        // 12 of 30 keys give the text 12/30 and a bar at 12 / 30 = 0.4. This is checked in all
        // four cases, so Init has to fill Key even when another sign is shown.
        Assert.Equal(("12/30", 0.4f), (board.Find("Key/Text")!.Get<Label>()!.Text, board.Find("Key/Bar")!.Get<ProgressBar>()!.Value));
    }
}
