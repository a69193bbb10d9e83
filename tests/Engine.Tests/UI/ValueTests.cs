/*
 * Checks what toggles, progress bars and sliders report, keep and draw. Each test builds its
 * control from markup with Show, changes it by click, drag or property, and compares the value
 * with the child that draws it. Knobs and bars move over time, so Host.Run comes before their
 * final position is read.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.UI;

namespace Quillo.Engine.Tests.UI;

public sealed class ValueTests : ControlTest
{
    [Fact]
    public void Only_one_toggle_of_a_group_is_on_and_only_real_changes_are_told()
    {
        var page = Show("""
            <ToggleGroup anchor="stretch">
              <Toggle name="a" size="50 50" isOn="true" onLook="on"><Object name="on"/></Toggle>
              <Toggle name="b" size="50 50" pos="100 0"/>
              <Toggle name="c" size="50 50" pos="200 0"/>
            </ToggleGroup>
            """);
        var heard = new List<string>();
        foreach (var toggle in page.Children)
            toggle.Get<Toggle>()!.Changed += on => heard.Add(toggle.Name + (on ? "+" : "-"));

        // The first click tells a- before b+. The second changes nothing, because a group that
        // does not allow none keeps its selected toggle on.
        Click(page.Find("b")!);
        Click(page.Find("b")!);
        page.Find("c")!.Get<Toggle>()!.IsOn = true;
        page.Find("c")!.Get<Toggle>()!.IsOn = true;
        Assert.Equal(["a-", "b+", "b-", "c+"], heard);
        Assert.False(page.Find("a/on")!.ActiveSelf);

        page.Get<ToggleGroup>()!.AllowsNone = true;
        Click(page.Find("c")!);
        Assert.Null(page.Get<ToggleGroup>()!.Selected);
    }

    [Fact]
    public void A_new_listener_takes_the_place_of_the_last_one_and_of_nobody_else()
    {
        var toggle = Show("""<Toggle with="SlidingKnob" size="84 42" knob="knob" travel="20"><Object name="knob" size="40 40"/></Toggle>""");
        var heard = "";
        toggle.Get<Toggle>()!.SetListener(_ => heard += "first");
        toggle.Get<Toggle>()!.SetListener(on => heard += on);
        // The knob still slides although SetListener was called twice, so SlidingKnob does not
        // depend on that listener. "True" alone shows that the first one is gone.
        Click(toggle);
        Host.Run(20);
        Assert.Equal(("True", 20), (heard, toggle.Find("knob")!.Transform.AnchoredPosition.X));
    }

    [Theory]
    [InlineData(-0.4f, 0)]
    [InlineData(0.25f, 0.25f)]
    [InlineData(1.7f, 1)]
    public void A_bar_keeps_values_beyond_its_ends_and_draws_the_nearest(float value, float shown)
    {
        var bar = Show("""<ProgressBar size="100 20" fill="fill" glide="0.2"><Image name="fill" margin="0"/></ProgressBar>""").Get<ProgressBar>()!;
        bar.Value = value;
        Assert.Equal(value, bar.Value);
        // Shown is still 0 right after the value is set, as the bar glides there. For 1.7, Value
        // stays 1.7 while Shown and Fill stop at 1.
        Assert.Equal(0, bar.Shown);
        Host.Run(60);
        Assert.Equal(shown, bar.Shown);
        Assert.Equal(shown, bar.Object.Find("fill")!.Get<Image>()!.Fill);
    }

    [Fact]
    public void A_slider_follows_the_finger()
    {
        var slider = Show("""<Slider with="TouchArea" size="220 40" markEdge="10" mark="knob"><Object name="knob" size="20 20"/></Slider>""");
        var value = slider.Get<Slider>()!;
        // A width of 220 less an edge of 10 on both sides leaves 200, from -100 to 100. The finger
        // at 50 therefore means (50 + 100) / 200 = 0.75.
        Drag(On(slider, -50), On(slider, 50));
        Assert.Equal(0.75f, value.Value, 3);
        Assert.Equal(50, slider.Find("knob")!.Transform.LocalPosition.X, 2);
        // The drag ends far beyond the right end and above or below the slider, yet it is still
        // followed and held at 1.
        Drag(On(slider), On(slider, 500, 80));
        Assert.Equal(1, value.Value);
        value.Interactable = false;
        Click(slider);
        Assert.Equal(1, value.Value);
    }
}
