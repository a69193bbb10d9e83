using Quillo.Engine.Objects;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Tips;

public sealed class TipTests : HomeTest
{
    [Theory]
    [InlineData("", false)]
    [InlineData("101,5#102,30", true)]
    public void A_bubble_without_rewards_closes_at_once(string rewards, bool isOpen)
    {
        var bubble = (TipRewardController)Windows.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip)!;
        bubble.ShowTipMsg(rewards, Windows.Root.Root);
        Host.Step();
        Assert.Equal(isOpen, bubble.IsAlive());
    }
}
