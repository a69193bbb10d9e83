/*
 * Sends batches of icons from one point to another through the two effect managers and checks how
 * many fly, when they land and when the callback comes. The children of EffectManager.EffectRoot
 * serve as the count of what is in the air, so an empty root means that everything was cleaned up.
 * Frame counts are chosen just before and just after the expected landing.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Tests.UI.Effects;

public sealed class FlightTests : HomeTest
{
    private static readonly Vector2 From = new(-3, -2);
    private static readonly Vector2 To = new(4, 3);

    /// <summary>
    /// Without adjustment the amount is the number of icons. With it the number grows more slowly:
    /// 5 gives 2, 25 gives 8 and 45 gives 10.
    /// </summary>
    [Theory]
    [InlineData(5, false, 5)]
    [InlineData(5, true, 2)]
    [InlineData(25, true, 8)]
    [InlineData(45, true, 10)]
    public void A_suitable_number_of_icons_flies(int amount, bool adjusts, int icons)
    {
        Manager<EffectManager>.Instance.FlySprite(Stage.Assets.White, From, To, time: 1, amount, adjustEffectNum: adjusts);
        Assert.Equal(icons, EffectManager.EffectRoot.Children.Count);
    }

    [Fact]
    public void Icons_land_one_after_another_and_then_call_back()
    {
        var called = 0;
        var seconds = Manager<EffectManager>.Instance.FlyCurrency(From, To, time: 1, count: 3, () => called++, RewardType.Coin);
        Assert.Equal(1.09f, seconds, 0.001f);
        Host.Run(30);
        // Under way an icon may swing out up to 1.5 behind the start at x = -3, but not beyond the
        // target at x = 4.
        Assert.All(EffectManager.EffectRoot.Children, icon => Assert.InRange(icon.Transform.Position.X, -4.5f, 4));
        // The callback is still out after 65 frames and has come by frame 68, which fits the
        // returned 1.09 seconds at sixty frames a second.
        Host.Run(35);
        Assert.Equal(0, called);
        Host.Run(3);
        Assert.Equal((1, 0), (called, EffectManager.EffectRoot.Children.Count));
    }

    [Fact]
    public void Where_a_batch_lands_something_shows_before_the_call()
    {
        var called = 0;
        var hits = 0;
        Manager<FlyEffectManager>.Instance.FlyTransform(
            From, To, controlPos: Vector2.Zero, Icon, objCount: 2, duration: 0.5f, () => called++, Hit);
        // By now both objects have landed and made their hit, while the callback is still to come;
        // it has to wait for the hits to be seen.
        Host.Run(42);
        Assert.Equal((2, 0), (hits, called));
        Host.Run(30);
        Assert.Equal((1, 0), (called, EffectManager.EffectRoot.Children.Count));

        SceneObject Hit()
        {
            hits++;
            return Icon();
        }
    }

    [Fact]
    public void Whatever_flies_can_be_taken_out_of_the_air()
    {
        var called = 0;
        Manager<FlyEffectManager>.Instance.FlyTransform(From, To, Icon, objCount: 3, duration: 0.5f, cb: () => called++);
        Host.Run(10);
        Manager<FlyEffectManager>.Instance.DestroyFlyAnimation();
        // Far longer than the flight of half a second, so a callback left over from the destroyed
        // batch would show up here.
        Host.Run(60);
        Assert.Equal((0, 0), (called, EffectManager.EffectRoot.Children.Count));
    }

    [Fact]
    public void A_batch_lands_apart_and_calls_back_once()
    {
        var called = 0;
        var seconds = Manager<FlyEffectManager>.Instance.FlyTransform(
            From, To, Icon, objCount: 3, duration: 0.5f, cb: () => called++);
        Assert.Equal(0.95f, seconds, 0.001f);
        // The callback falls between frames 48 and 50, once for the batch of three; the later
        // check proves that no second one follows and that the root is emptied.
        Host.Run(47);
        Assert.Equal(0, called);
        Host.Run(3);
        Assert.Equal(1, called);
        Host.Run(40);
        Assert.Equal((1, 0), (called, EffectManager.EffectRoot.Children.Count));
    }

    private SceneObject Icon() => EffectManager.MakeIcon(Stage.Assets.White, 1);
}
