using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;

namespace Quillo.Game.UI.Common;

/// <summary>What windows do with labels. Labels follow the player's language by themselves.</summary>
public static class LocalizedTextLabel
{
    private const int FadeSteps = 30;

    /// <summary>Shows the text of a key, also after a change of language. Without a key the label keeps what it shows.</summary>
    public static void SetTerm(this Label label, string? key)
    {
        label.Term = "";
        if (!string.IsNullOrEmpty(key))
            label.Text = key.StartsWith("&key.", StringComparison.Ordinal) ? key : "&key." + key;
    }

    /// <summary>Lets all labels below an object speak the present language at once, not only when they show again.</summary>
    public static void Translate(SceneObject root)
    {
        var labels = new List<Label>();
        root.CollectInTree(labels);
        foreach (var label in labels.Where(static label => label.Term.Length > 0))
            label.Text = label.Term;
    }

    /// <summary>Makes a text or a picture invisible, if there is one. Its color comes back with it.</summary>
    public static void HideAlpha(this Graphic? graphic) => SetAlpha(graphic, 0);

    public static void ShowAlpha(this Graphic? graphic) => SetAlpha(graphic, 1);

    /// <summary>
    /// Fades a hidden label in, or a shown one out, in 30 frames for each of the given seconds, and says when the last
    /// step has shown.
    /// </summary>
    public static Routine DoFade(this Label label, float end, float seconds, Action? whenDone = null) =>
        label.StartRoutine(Fade(label, end, (int)(seconds * FadeSteps), whenDone));

    private static IEnumerator<Wait?> Fade(Label label, float end, int steps, Action? whenDone)
    {
        var start = end > 0 ? 0f : 1f;
        var step = (end - label.Color.A / 255f) / steps;
        for (var i = 0; i <= steps; i++)
        {
            SetAlpha(label, i == steps ? end : start + step * i);
            yield return Wait.EndOfFrame;
        }
        whenDone?.Invoke();
    }

    private static void SetAlpha(Graphic? graphic, float alpha) =>
        graphic?.Color = new Color(graphic.Color, (int)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));
}
