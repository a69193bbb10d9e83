/*
 * Checks small widget components one at a time on templates written inside the tests. Each test
 * builds objects with Show or by hand, adds the component, lets frames pass with Host and reads
 * the result from the objects themselves. The pooled cells and the animation callbacks are reached
 * through static methods, so the tests that use them also take away what they have put there.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Tests.UI;
using Quillo.Engine.UI;
using Quillo.Game.UI.Lists;
using Quillo.Game.UI.Widgets;

namespace Quillo.Game.Tests.UI;

/// <summary>Widgets that no window has yet.</summary>
public sealed class WaitingWidgetTests : ControlTest
{
    [Fact]
    public void A_thing_flies_to_another_one_and_hides_there()
    {
        var (bee, flower) = (new SceneObject("Bee"), new SceneObject("Flower"));
        flower.Transform.Position = new Vector2(10, 0);
        var flight = bee.Add<AnimCurvePlayer>();
        (flight.Target, flight.Seconds) = (flower, 0.5f);
        bee.Add<DistanceWatcher>().Reference = flower;
        // Without IsPlay the bee must not move, even though its target and duration are already
        // set.
        Host.Run(5);
        Assert.Equal((0, true), (bee.Transform.Position.X, bee.ActiveSelf));
        flight.IsPlay = true;
        Host.Run(5);
        // Five frames are about a sixth of the half second, so the bee is on its way but not
        // there; the wide range leaves room for the shape of the curve.
        Assert.InRange(bee.Transform.Position.X, 1, 8);
        Host.Run(30);
        Assert.False(bee.ActiveSelf);
    }

    [Fact]
    public void A_part_shows_only_while_it_is_on_the_screen()
    {
        var cell = Show("""<Object size="10"><Object name="RenderNode"/></Object>""");
        var part = cell.Find("RenderNode")!;
        var visible = cell.Add<UIRenderVisible>();
        Host.Run(2);
        Assert.True(part.ActiveSelf);
        cell.Transform.Position = new Vector2(1000, 0);
        Host.Run(2);
        Assert.False(part.ActiveSelf);
        // Forcing holds the part visible although its cell is still off the screen. It lasts
        // beyond 60 frames and has run out after 360.
        visible.ForceActive();
        Host.Run(60);
        Assert.True(part.ActiveSelf);
        Host.Run(300);
        Assert.False(part.ActiveSelf);
    }

    [Fact]
    public void Places_in_an_area_share_their_cells()
    {
        var list = Show("""
            <Object size="100"><Object name="Area" size="100"/><Object name="Cell"/><Object name="One" size="10"/><Object name="Other" size="10" pos="900 0"/></Object>
            """);
        var (one, other) = (list.Find("One")!, list.Find("Other")!);
        var filled = new List<SceneObject>();
        foreach (var place in new[] { one, other })
            place.Add<UIReuseable>().Init(list.Find("Cell")!, list.Find("Area")!, filled.Add);
        Host.Run(2);
        // Only One lies within the area, 100 wide, while Other stands at 900, so a single cell has
        // been filled so far.
        var cell = Assert.Single(filled);
        (one.Transform.LocalPosition, other.Transform.LocalPosition) = (new Vector2(900, 0), Vector2.Zero);
        Host.Run(3);
        // After the swap, One gives its cell back and Other takes that same cell, so it is filled
        // a second time instead of a new one being made.
        Assert.Equal([cell, cell], filled);
        Assert.Same(other, cell.Parent);
        UIReuseable.ClearPool();
    }

    [Fact]
    public void A_bar_begins_anew_when_it_was_hidden()
    {
        var bar = Show("""<Object size="100 20"><Object name="Bar" size="100 20" with="ProgressBar" fill="Fill"><Image name="Fill" sprite="white" anchor="stretch"/></Object></Object>""");
        var reset = bar.Add<SliderZero>();
        reset.Slider = bar.Find("Bar")!.Get<ProgressBar>();
        reset.Slider!.JumpTo(0.7f);
        // Hiding the object is what sets the bar back from 0.7 to 0; no frame has to pass.
        bar.SetActive(false);
        Assert.Equal(0, reset.Slider.Value);
    }

    [Fact]
    public void A_clip_calls_whoever_waits_for_its_word()
    {
        var receiver = new SceneObject("Door").Add<AnimationEventReceiver>();
        var calls = new List<string>();
        AnimationEventReceiver.AddCallback("open", () => calls.Add("first"));
        // A second callback for the same word replaces the first. "close" has none and is passed
        // over, and "open" is silent once removed, which leaves one call.
        AnimationEventReceiver.AddCallback("open", () => calls.Add("second"));
        receiver.OnAnimationEvent("open");
        receiver.OnAnimationEvent("close");
        AnimationEventReceiver.RemoveCallback("open");
        receiver.OnAnimationEvent("open");
        Assert.Equal(["second"], calls);
    }

    [Fact]
    public void Arrows_lead_to_the_ends_of_a_long_strip()
    {
        var strip = Show("""
            <Object size="300 100">
              <ScrollView name="Strip" size="200 100" with="TouchArea ClipArea" horizontal="true" vertical="false" content="Content">
                <Object name="Content" anchor="tall-left" size="500 0"/>
              </ScrollView>
              <Button name="PrevButton" size="40" pos="-130 0"/><Button name="NextButton" size="40" pos="130 0"/>
            </Object>
            """);
        strip.Add<CustomSV>();
        var (previous, next) = (strip.Find("PrevButton")!.Get<Button>()!, strip.Find("NextButton")!.Get<Button>()!);
        Host.Run(2);
        Assert.Equal((false, true), (previous.Interactable, next.Interactable));
        next.Click();
        Host.Run(40);
        // The content is 500 wide and the view 200, so the far end lies at 500 - 200 = 300. There
        // the next arrow goes dead and the previous one wakes.
        Assert.Equal((300, true, false), (strip.GetInTree<ScrollView>()!.Position.X, previous.Interactable, next.Interactable));
    }

    [Fact]
    public void A_finger_that_slips_a_little_still_taps()
    {
        var view = Show("""<Object size="200" with="TouchArea"><Object name="Place" size="200"/></Object>""");
        var taps = 0;
        view.Add<QuilloScrollView>();
        view.Find("Place")!.Add<QuilloEmptyButton>().OnPointClick += () => taps++;
        Host.Step();
        // A slip of 20 still counts as a tap, while the drag of 180 below doesn't and leaves the
        // count at 1.
        Drag(On(view), On(view, 20));
        Assert.Equal(1, taps);
        Drag(On(view, -90), On(view, 90));
        Assert.Equal(1, taps);
    }
}
