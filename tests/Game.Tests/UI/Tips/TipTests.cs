/*
 * Checks where a tip bubble is placed around the thing it explains, and that a reward bubble with
 * nothing to show goes away. Places are compared in the local coordinates of the windows' root,
 * whose origin is its middle.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Tips;

public sealed class TipTests : HomeTest
{
    /// <summary>The bubble stays on the screen, and its tail at the place.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(600, 0)]
    [InlineData(-600, 340)]
    public void A_bubble_points_at_what_it_explains(float x, float y)
    {
        var root = Windows.Root.Root.Transform;
        // A bare object is enough, as the bubble needs just its place.
        var thing = new SceneObject("Thing", Windows.Root.Root);
        thing.Transform.LocalPosition = new Vector2(x, y);
        var tip = (TipBoxController)Windows.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip)!;
        tip.ShowTipMsg("Three more guests come in when the level ends.", thing);
        Host.Run(40);

        var bubble = tip.Object.Find("Input/Image")!.Transform;
        var (middle, half) = (root.ToLocal(bubble.Middle), bubble.Size / 2);
        // The middle's distance from the centre plus half the bubble must fit into half the
        // screen. Near a corner the bubble therefore has to move inwards while its tail stays
        // within 50 of the thing.
        Assert.InRange(MathF.Abs(middle.X) + half.X, 0, root.Size.X / 2);
        Assert.InRange(MathF.Abs(middle.Y) + half.Y, 0, root.Size.Y / 2);
        var tail = root.ToLocal(tip.Object.Find("Input/Image/Tail")!.Transform.Middle);
        Assert.InRange(Vector2.Distance(tail, new Vector2(x, y)), 0, 50);
        // For the thing at 340, close to the upper edge, the tail sits below it, so the bubble
        // hangs down; at 0 the tail is not below.
        Assert.Equal(y > 300, tail.Y < y);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("101,5#102,30", true)]
    public void A_bubble_without_rewards_closes_at_once(string rewards, bool isOpen)
    {
        var bubble = (TipRewardController)Windows.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip)!;
        bubble.ShowTipMsg(rewards, Windows.Root.Root);
        // A single frame is enough for the empty bubble to close, while the one with two rewards
        // is still alive.
        Host.Step();
        Assert.Equal(isOpen, bubble.IsAlive());
    }
}
