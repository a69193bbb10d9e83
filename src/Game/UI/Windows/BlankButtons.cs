using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;

namespace Quillo.Game.UI.Windows;

/// <summary>Says in the log which buttons of a window leave the player guessing.</summary>
internal static class BlankButtons
{
    public static void Tell(SceneObject window)
    {
        var buttons = new List<Button>();
        window.CollectInTree(buttons, includeHidden: false);
        foreach (var button in buttons.Where(static button => IsBlank(button.Object)))
            window.Stage.Log.Broken($"The button '{button.Object.PathInTree()}' has nothing written on it.");
    }

    /// <summary>There is a place for a text, and neither a text, nor one that comes with its first frame, nor a picture.</summary>
    private static bool IsBlank(SceneObject button)
    {
        var labels = new List<Label>();
        var pictures = new List<Image>();
        button.CollectInTree(labels, includeHidden: false);
        button.CollectInTree(pictures, includeHidden: false);
        return labels.Count > 0 && labels.TrueForAll(static label => label.Text.Length == 0 && label.Term.Length == 0) && pictures.TrueForAll(picture => picture.Object == button);
    }
}
