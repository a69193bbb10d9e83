using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;

namespace Quillo.Game.Home.Opening;

/// <summary>Lets the lines below a film fade into one another, on two labels in turn.</summary>
/// <param name="subtitle">The subtitles as they stand in their file.</param>
/// <param name="first">One label.</param>
/// <param name="second">The other.</param>
public sealed class CGSubtitleDisplayer(string subtitle, Label first, Label second)
{
    private const float FadeTime = 0.3f;

    /// <summary>Runs from the film's start to its last line.</summary>
    public IEnumerator<Wait?> Begin()
    {
        var parser = new CGSubtitleParser(subtitle);
        var time = Stage.Current.Time;
        var start = time.Now;
        var (current, faded) = (first, second);
        current.Object.Alpha = faded.Object.Alpha = 0;
        SubtitleBlock? shown = null;
        while (parser.GetForTime(time.Now - start) is { } block)
        {
            if (block != shown)
            {
                shown = block;
                (current, faded) = (faded, current);
                current.Text = block.Text;
                Fade(faded, 0);
                yield return Wait.Seconds(FadeTime / 3);
                yield return Fade(current, 1).Done;
            }

            yield return Wait.Frame;
        }

        yield return Fade(current, 0).Done;
    }

    private static Tween Fade(Label label, float alpha) =>
        label.Object.FadeTo(alpha, FadeTime, alpha > 0 ? Ease.InSine : Ease.OutSine);
}
