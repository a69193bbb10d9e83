/*
 * Swaps the button's face and its texts' outlines for pale ones when the PressControl on the same
 * object stops being interactable, and puts the remembered ones back when it is interactable
 * again. The control reports only real changes, so fades and restores alternate, and what a fade
 * remembers is never itself pale from an earlier one.
 */
using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Engine.UI.Looks;

/// <summary>Makes a button pale while it is not interactable.</summary>
public sealed class DisabledLook : Behaviour
{
    private readonly List<(Label Label, Color Outline)> _outlined = [];
    private Sprite? _face;

    /// <summary>The pale face.</summary>
    [Authored]
    public Sprite? PaleFace { get; set; }

    /// <summary>Takes the place of the outlines of all texts on the button.</summary>
    [Authored]
    public Color PaleOutline { get; set; }

    protected override void OnCreated()
    {
        if (Object.Get<PressControl>() is not { } control)
            return;
        control.InteractableChanged += Show;
        if (!control.Interactable)
            Show(false);
    }

    private void Show(bool interactable)
    {
        if (interactable)
            Restore();
        else
            Fade();
    }

    private void Fade()
    {
        if (Object.Get<Image>() is { } face)
        {
            _face = face.Sprite;
            face.Sprite = PaleFace;
        }

        var labels = new List<Label>();
        Object.CollectInTree(labels);
        foreach (var label in labels)
        {
            // Labels without an outline are skipped, so fading does not give them one.
            if (label.Outline is not { } outline)
                continue;
            _outlined.Add((label, outline));
            label.Outline = PaleOutline;
        }
    }

    private void Restore()
    {
        // A face that was changed while the button was pale is no longer PaleFace and stays as it
        // is.
        if (Object.Get<Image>() is { } face && face.Sprite == PaleFace)
            face.Sprite = _face;
        foreach (var (label, outline) in _outlined)
            label.Outline = outline;
        _outlined.Clear();
    }
}
