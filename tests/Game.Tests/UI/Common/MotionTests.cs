/*
 * Runs the shared open and close tweens and the number-jump routine on bare scene objects and
 * compares what they leave behind. A test starts a motion through CommonUtils, advances the stage
 * with Host, then reads scale, alpha or text. Nothing moves between those calls, so the frame
 * counts are part of what is checked.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Tests;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.UI.Common;

public sealed class MotionTests : StageTest
{
    [Fact]
    public void A_panel_pops_in_from_nothing_to_its_size()
    {
        var panel = new SceneObject("panel").Transform;
        CommonUtils.TweenOpen(panel);
        Assert.Equal(Vector2.Zero, panel.Scale);
        Host.Run(10);
        Assert.Equal(1.1f, panel.Scale.X, 0.02f);
        Host.Run(5);
        Assert.Equal(Vector2.One, panel.Scale);
    }

    [Fact]
    public void A_panel_that_closes_while_it_opens_closes_once_and_is_whole_again()
    {
        var panel = new SceneObject("panel");
        var closed = 0;
        CommonUtils.TweenOpen(panel.Transform);
        Host.Run(3);
        // Three frames in, the opening is still under way; what remains of it must not disturb the
        // closing or the scale restored after it.
        CommonUtils.TweenClose(panel.Transform, () => closed++);
        Host.Run(9);
        Assert.Equal(0, closed);
        Host.Run(10);
        Assert.Equal((1, 1f, Vector2.One), (closed, panel.Alpha, panel.Transform.Scale));
    }

    [Fact]
    public void A_number_counts_in_thirty_steps_a_second_and_acts_after_the_last()
    {
        var label = new SceneObject("label").Add<Label>();
        var shown = new List<string>();
        var isDone = false;
        label.StartRoutine(CommonUtils.DoNumberJump(label, 0, 10, 0.5f, "x", () => isDone = true));
        // The text is read before the step that may end the routine, so 10x is caught only if the
        // callback comes in a later frame than the last number. Half a second makes 15 steps for
        // 10 units, so repeated texts are skipped.
        while (!isDone)
        {
            if (shown.Count == 0 || shown[^1] != label.Text)
                shown.Add(label.Text);
            Host.Step();
        }

        Assert.Equal(["0x", "1x", "2x", "3x", "4x", "5x", "6x", "7x", "8x", "9x", "10x"], shown);
        Assert.Equal(32, Stage.Time.Frame);
    }

    [Fact]
    public void A_count_of_no_time_shows_its_end_at_once()
    {
        var label = new SceneObject("label").Add<Label>();
        label.StartRoutine(CommonUtils.DoNumberJump(label, 0, 10, 0));
        // No frame has run yet: with a duration of 0 the end value is set within StartRoutine.
        Assert.Equal("10", label.Text);
    }
}
