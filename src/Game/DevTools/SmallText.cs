using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.DevTools;

/// <summary>A text that a window draws too small to be read at ease.</summary>
/// <param name="Window">The window's name.</param>
/// <param name="Place">The object that shows it.</param>
/// <param name="Text">What it says.</param>
/// <param name="Size">Its size in pixels, in a window of 1334 × 750.</param>
public sealed record SmallText(string Window, string Place, string Text, float Size)
{
    private const float LeastSize = 16;

    /// <summary>What has just popped in is still a hair smaller than it will be.</summary>
    private const float Slack = 0.05f;

    /// <summary>What has yet to pop in begins as a dot.</summary>
    private const float Dot = 2;

    public static IEnumerable<SmallText> In(string name, UIWindow window)
    {
        if (name == GameDebugUIController.Path)
            return [];
        var labels = new List<Label>();
        window.Object.CollectInTree(labels, includeHidden: false);
        return from label in labels
               where label is { Enabled: true, Text.Length: > 0 } && label.Transform.WorldAlpha > 0
               let size = PixelsOf(label)
               where size is > Dot and < LeastSize - Slack
               select new SmallText(name, label.Object.PathInTree(), label.Text, size);
    }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Window}: {Size:0.0} px, \"{Text.ReplaceLineEndings(" ")}\" ({Place})");

    private static float PixelsOf(Label label)
    {
        var screen = Stage.Current.Screen.Size;
        var pixelsPerUnit = screen.Y / Camera.UiHeight / MathF.Min(screen.X / UIRoot.UsualSize.X, screen.Y / UIRoot.UsualSize.Y);
        return label.ShownSize * label.Transform.WorldScale.Y * pixelsPerUnit;
    }
}
