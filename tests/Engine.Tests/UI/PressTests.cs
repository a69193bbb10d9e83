/*
 * Checks what a finger sets off on buttons, and above all when a tap must not count. Most tests
 * show a template, hang a counter on a button through Listen, tap through the helpers of
 * ControlTest and compare _clicks. Each press or release there runs one frame, so a Click takes
 * two, and the waits between taps are counted in frames from there. Buttons marked once stand for
 * prices: they turn down taps that follow too closely on another tap, or on a change of what they
 * show.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;

namespace Quillo.Engine.Tests.UI;

public sealed class PressTests : ControlTest
{
    /// <summary>
    /// Starts at zero for each test, because xUnit makes a new object for every one.
    /// </summary>
    private int _clicks;

    [Fact]
    public void A_button_answers_the_release_on_itself_and_nothing_else()
    {
        var page = Show("""
            <Object anchor="stretch">
              <Button name="one" size="100 50"/>
              <Button name="other" size="100 50" pos="200 0"/>
              <Button name="off" size="100 50" pos="-200 0" interactable="false"/>
            </Object>
            """);
        var button = Listen(page, "one");
        Press(On(button));
        Assert.Equal(0, _clicks);
        Release(On(button));
        Assert.Equal(1, _clicks);

        // Pressed on one button and released on another, which counts for neither.
        Drag(On(button), On(Listen(page, "other")));
        Click(Listen(page, "off"));
        // The middle of the page is where the first button stands, so this is the click that makes
        // two.
        Click(page);
        Assert.Equal(2, _clicks);

        Press(On(button));
        // The lock comes between press and release, and the release is lost as well. Lifting the
        // lock later does not bring it back.
        Stage.Pointer.Locks.Hold(this);
        Release(On(button));
        Click(button);
        Stage.Pointer.Locks.Release(this);
        Assert.Equal(2, _clicks);

        button.Get<Button>()!.Click();
        // Replaces the listener and does not add one: 2, then 3 by the click from code, then 13.
        // With both listeners it would be 14.
        button.Get<Button>()!.SetListener(() => _clicks += 10);
        Click(button);
        Assert.Equal(13, _clicks);
    }

    /// <summary>It gives way under the finger, and must not slip from it.</summary>
    [Fact]
    public void A_button_answers_at_its_edge_too()
    {
        var button = Listen(Show("""<Object anchor="stretch"><Button name="one" size="300 50"/></Object>"""), "one");
        // Two units inside the edge at 150. Pressed down to 0.94 the button reaches only to 141,
        // so the hit must be judged by its full size.
        var edge = On(button, x: 148);
        Press(edge);
        Host.Run(6);
        Assert.True(button.Transform.Squeeze < 1);
        Release(edge);
        Assert.Equal(1, _clicks);

        // Two units outside the edge, where a release does not count.
        Drag(edge, On(button, x: 152));
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void Touch_comes_back_when_its_holder_is_hidden_or_gone()
    {
        var page = Show("""<Object anchor="stretch"><Button name="one" size="100 50"/><Animator name="clip"/></Object>""");
        var button = Listen(page, "one");
        var clip = page.Find("clip")!;
        // Nobody releases this lock. It ends because its holder is no longer active, and the next
        // one because its holder is destroyed.
        Stage.Pointer.Locks.Hold(clip.Behaviours[0]);
        Click(button);
        Assert.Equal(0, _clicks);
        clip.SetActive(false);
        Click(button);
        Assert.Equal(1, _clicks);

        clip.SetActive(true);
        Stage.Pointer.Locks.Hold(clip);
        clip.DestroyNow();
        Click(button);
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void Taps_that_are_shorter_than_a_frame_all_count()
    {
        var button = Listen(Show("""<Object anchor="stretch"><Button name="one" size="100 50"/></Object>"""), "one");
        // No frame runs between these six reports, so they have to be kept in order. Six frames
        // are enough to take them one at a time.
        for (var i = 0; i < 3; i++)
        {
            Stage.Pointer.Report(On(button), down: true);
            Stage.Pointer.Report(On(button), down: false);
        }

        Host.Run(6);
        Assert.Equal(3, _clicks);
    }

    /// <summary>Behind a gift lies its price, and behind a notice the store.</summary>
    [Theory]
    [InlineData("", 0.3)]
    [InlineData("", 0.7)]
    [InlineData("", 1)]
    [InlineData("", 1.4)]
    [InlineData("""<Image name="notice" size="300 200" with="Button"/>""", 0.3)]
    [InlineData("""<Image name="notice" size="300 200" with="Button"/>""", 1)]
    public void Who_taps_on_and_on_buys_nothing_that_comes_under_the_finger(string above, double gap)
    {
        // Without a notice, the gift gives way to a price that appears in the same place. With
        // one, the price is there from the start but covered.
        var page = Show($"""
            <Object anchor="stretch">
              <Button name="price" size="100 50" once="true" active="{(above.Length > 0 ? "true" : "false")}"/>
              <Button name="gift" size="100 50"/>
              {above}
            </Object>
            """);
        var price = Listen(page, "price");
        var gift = page.Find(above.Length > 0 ? "notice" : "gift")!;
        page.Find("gift")!.SetActive(above.Length == 0);
        gift.Get<Button>()!.Clicked += () =>
        {
            gift.SetActive(false);
            price.SetActive(true);
        };
        Host.Run(60);
        for (var i = 0; i < 12; i++)
        {
            Click(price);
            // A click takes two frames, so gap * 60 frames pass from one tap to the next: 18 for
            // 0.3.
            Host.Run((int)(gap * 60) - 2);
        }

        Assert.False(gift.ActiveSelf);
        Assert.Equal(0, _clicks);

        // After a pause of 90 frames the price is heard, but the second of two quick taps is not.
        Host.Run(90);
        Click(price);
        Click(price);
        Assert.Equal(1, _clicks);
    }

    /// <summary>
    /// Four taps at an unchanged price all count, even 36 frames apart. If it rises, 84 frames are
    /// too short a pause and 96 are enough. Each tap in between starts the pause anew: at 0.6 the
    /// last one comes 108 frames after the first and still is not heard.
    /// </summary>
    [Theory]
    [InlineData(0.6, false, 4)]
    [InlineData(0.6, true, 1)]
    [InlineData(1.4, true, 1)]
    [InlineData(1.6, true, 4)]
    public void A_price_that_rises_under_a_tapping_finger_waits_for_a_pause(double gap, bool rises, int sold)
    {
        var price = Listen(Show("""<Object anchor="stretch"><Button name="price" size="100 50" once="true"><Label name="Text" text="20" size="80 40"/></Button></Object>"""), "price");
        // Doubles with each click, 20 << 1 being 40. Writing the same "20" again is no change.
        price.Get<Button>()!.Clicked += () => price.Find("Text")!.Get<Label>()!.Text = rises ? $"{20 << _clicks}" : "20";
        Host.Run(60);
        for (var i = 0; i < 4; i++)
        {
            Click(price);
            Host.Run((int)(gap * 60) - 2);
        }

        Assert.Equal(sold, _clicks);
    }

    [Fact]
    public void A_tap_elsewhere_in_between_is_no_pause()
    {
        var page = Show("""
            <Object anchor="stretch">
              <Button name="gift" size="100 50"/>
              <Button name="price" size="100 50" once="true" active="false"/>
              <Button name="other" size="100 50" pos="300 0"/>
            </Object>
            """);
        var price = Listen(page, "price");
        page.Find("gift")!.Get<Button>()!.Clicked += () => price.SetActive(true);
        Click(price);
        Host.Run(30);
        Click(page.Find("other")!);
        // By now 44 frames have passed since the gift was tapped. The tap on the other button must
        // not end the wait.
        Host.Run(12);
        Click(price);
        Assert.Equal(0, _clicks);
    }

    /// <summary>Their finger went down where the price stands now, but for something else.</summary>
    [Fact]
    public void Whoever_scrolls_to_a_price_may_tap_it_at_once()
    {
        var page = Show("""<Object anchor="stretch"><TouchArea name="list" size="400 300" with="DragItem"/><Button name="price" size="100 50" pos="0 -200" once="true"/></Object>""");
        var price = Listen(page, "price");
        // The finger goes down in the middle and is dragged away, so it leaves no tap behind at
        // the spot that the price moves to.
        Drag(On(page), On(page, 0, 100));
        price.Transform.AnchoredPosition = Vector2.Zero;
        Host.Run(30);
        Click(price);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_price_is_heard_once_it_has_stood_there_long_enough_to_be_seen()
    {
        var page = Show("""
            <Object anchor="stretch">
              <Button name="price" size="100 50" once="true"><Label name="Text" text="20" size="80 40"/></Button>
            </Object>
            """);
        var price = Listen(page, "price");
        // Each of these makes the price something new to the eye: its text, its number, its place
        // or its visibility.
        Action[] changes =
        [
            () => price.Find("Text")!.Get<Label>()!.Text = "40",
            () => price.Find("Text")!.Get<Label>()!.SetNumber(80),
            () => price.Transform.AnchoredPosition += new Vector2(0, 60),
            () => price.Alpha = 0.2f,
        ];
        foreach (var change in changes)
        {
            // Long enough for the taps of the round before to be forgotten.
            Host.Run(100);
            _clicks = 0;
            change();
            Host.Run(12);
            // For the faded price this is the moment it can be seen again, so its wait begins
            // here. For the others it changes nothing.
            price.Alpha = 1;
            Click(price);
            Assert.Equal(0, _clicks);

            // Nobody has to wait until they have calmed down.
            Host.Run(26);
            // Comes 40 frames after the change, or 28 after the fading ended. The unheard tap
            // before it did not prolong the wait, and the quick one after it is not heard.
            Click(price);
            Click(price);
            Assert.Equal(1, _clicks);
        }
    }

    [Fact]
    public void What_lay_under_a_button_does_not_hear_the_second_tap_on_it()
    {
        var page = Show("""
            <Object anchor="stretch">
              <Button name="below" size="100 50"/>
              <Button name="above" size="100 50"/>
            </Object>
            """);
        var below = Listen(page, "below");
        var above = page.Find("above")!;
        above.Get<Button>()!.Clicked += () => above.SetActive(false);
        Click(above);
        // Neither button is marked once, yet a tap right after the first must not fall through to
        // what it uncovered.
        Click(below);
        Assert.Equal(0, _clicks);

        Host.Run(30);
        Click(below);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_pointer_that_rests_on_a_button_costs_no_memory()
    {
        var place = On(Show("""<Button size="100 50"/>"""));
        var frame = () =>
        {
            Stage.Pointer.Report(place, down: false);
            Host.Step();
            Assert.True(Stage.Pointer.IsOverClickable);
        };
        // The first frame may still set things up, so it runs before the counting.
        frame();
        Assert.Equal(0, Allocations.OfEach(frame));
    }

    [Fact]
    public void A_press_gives_way_and_springs_back_to_the_same_size()
    {
        // The pivot in a corner and the scale make it show if the button shrinks towards anything
        // but its middle.
        var button = Show("""<Button size="100 50" pivot="0 0" scale="2"/>""");
        var transform = button.Transform;
        Press(On(button));
        Host.Run(5);
        Assert.Equal(0.94f, transform.Squeeze, 3);
        var centre = On(button);
        Release(centre);
        var largest = 0f;
        for (var i = 0; i < 12; i++)
        {
            Host.Step();
            largest = Math.Max(largest, transform.Squeeze);
        }

        // It swings beyond its size by about 0.04 before it settles at exactly 1.
        Assert.Equal(1.04f, largest, 2);
        Assert.Equal(1, transform.Squeeze);
        Assert.Equal(centre, On(button));

        Press(On(button));
        // Hidden while still pressed, it must not come back squeezed.
        button.SetActive(false);
        Assert.Equal(1, transform.Squeeze);
    }

    [Fact]
    public void A_long_press_calls_in_every_frame_until_the_finger_leaves()
    {
        var button = Show("""<Button size="100 50" with="LongPress"/>""");
        button.Get<LongPress>()!.Held += () => _clicks++;
        Press(On(button));
        Host.Run(9);
        // One call for the frame of the press and nine for those after it.
        Assert.Equal(10, _clicks);
        // The finger stays down but is now 200 from the middle, beyond the edge at 50.
        Press(On(button, 200));
        Host.Run(3);
        Assert.Equal(10, _clicks);
    }

    [Fact]
    public void Only_a_press_beside_a_tip_closes_it()
    {
        var tip = Show("""<OutsidePress size="100 50"/>""");
        tip.Get<OutsidePress>()!.PressedOutside += tip.Destroy;
        Click(tip);
        Assert.True(tip.IsAlive());
        // Ten units beyond the edge at 50. The press alone closes the tip, without a release.
        Press(On(tip, 60));
        Assert.False(tip.IsAlive());
    }

    [Fact]
    public void An_icon_is_dragged_over_its_target_and_dropped()
    {
        var page = Show("""
            <Object anchor="stretch">
              <TouchArea name="icon" with="DragItem" size="40 40" pos="-200 30" target="../target"/>
              <Object name="target" size="80 80"/>
            </Object>
            """);
        var icon = page.Find("icon")!;
        var target = page.Find("target")!;
        var heard = new List<string>();
        icon.Get<DragItem>()!.OverTargetChanged += over => heard.Add(over ? "over" : "away");
        icon.Get<DragItem>()!.Dropped += hit => heard.Add(hit ? "hit" : "miss");

        // Moves in steps of 30 across the target, which reaches 40 to each side, and lets go
        // beyond it. The next drag ends inside, and a drop there reports no "away".
        Drag(On(icon), On(target, 100, 0));
        Drag(On(icon), On(target, 30, 30));
        Assert.Equal(["over", "away", "miss", "over", "hit"], heard);
        Assert.Equal(-200, icon.Transform.AnchoredPosition.X);
    }

    /// <summary>
    /// The hole has a radius of 50 and the button below reaches to 150, so 60 is over the button
    /// but on the mask, which keeps the touch.
    /// </summary>
    [Theory]
    [InlineData(true, 0, "below")]
    [InlineData(true, 60, "outside")]
    [InlineData(false, 0, "inside")]
    [InlineData(false, 60, "outside")]
    public void A_mask_lets_touches_through_its_hole_or_reports_them(bool passesThrough, float away, string heard)
    {
        var page = Show($"""
            <Object anchor="stretch">
              <Button name="below" size="300 300"/>
              <HoleMask name="mask" anchor="stretch" passesThrough="{(passesThrough ? "true" : "false")}"/>
            </Object>
            """);
        var mask = page.Find("mask")!.Get<HoleMask>()!;
        // Collects all reports in one string, so a touch that is both reported and let through
        // would show.
        var got = "";
        mask.Pressed += (inside, _) => got += inside ? "inside" : "outside";
        page.Find("below")!.Get<Button>()!.Clicked += () => got += "below";
        mask.OpenHole(page.Find("below")!, radius: 50);
        Press(On(page, away));
        Release(On(page, away));
        Assert.Equal(heard, got);
    }

    private SceneObject Listen(SceneObject page, string name)
    {
        var button = page.Find(name)!;
        // Sets the listener instead of adding one, so listening twice to a button does not count
        // its clicks twice.
        button.Get<Button>()!.SetListener(() => _clicks++);
        return button;
    }
}
