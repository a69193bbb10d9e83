using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Input;
using Quillo.Engine.UI;
using Quillo.Engine.UI.Looks;

namespace Quillo.Game.DevTools.Restless;

/// <summary>Finds the buttons that look as if they answered, whether they do or not.</summary>
internal sealed class ShiningButtons(Stage stage)
{
    private const float PaleAlpha = 0.6f;

    /// <summary>In parts of the screen's height.</summary>
    private const float Edge = 1 / 60f;

    /// <summary>All whose middle is seen.</summary>
    public List<PressControl> All()
    {
        var controls = new List<PressControl>();
        foreach (var root in stage.Scene.Roots)
            root.CollectInTree(controls, includeHidden: false);
        controls.RemoveAll(control => At(MiddleOf(control)) != control);
        return controls;
    }

    /// <summary>The one that is seen at a point of the screen; null where something else lies before it.</summary>
    public PressControl? At(Vector2 place)
    {
        if (place.X < 0 || place.Y < 0 || place.X > stage.Screen.Size.X || place.Y > stage.Screen.Size.Y)
            return null;
        return stage.Drawing.See(place) is { } seen && seen.Object.GetAbove<PressControl>() is { IsRunning: true } control && !IsPicture(control) && !IsPale(control, seen) ? control : null;
    }

    /// <summary>
    /// The one that a tap means. At its edge, a round picture is as empty as the ground beside it, and what only hangs at a button
    /// is none.
    /// </summary>
    public PressControl? MeantAt(Vector2 place)
    {
        var edge = Edge * stage.Screen.Size.Y;
        Vector2[] around = [new(edge, 0), new(-edge, 0), new(0, edge), new(0, -edge)];
        return At(place) is { } button && around.All(step => At(place + step) == button) && button.Transform.Contains(stage.UiCamera.ToWorld(place)) ? button : null;
    }

    /// <summary>Something that nobody sees and that does nothing keeps taps from the button.</summary>
    public bool IsOutOfReach(PressControl control)
    {
        if (stage.Pointer.Locks.AreHeld)
            return true;
        var hit = stage.Drawing.Hit(MiddleOf(control))?.Object;

        // A guide that has lit the button up hears the tap itself, and goes on.
        return hit is not null && hit.Get<HoleMask>() is null && hit.GetAbove<IPointerClickHandler>() is null;
    }

    private Vector2 MiddleOf(PressControl control) => stage.UiCamera.ToScreen(control.Transform.Middle);

    /// <summary>Some windows show for a look what is a button in others: there it neither gives way nor does anything.</summary>
    private static bool IsPicture(PressControl control) => control is Button { Springs: false, IsHeard: false };

    private static bool IsPale(PressControl control, Graphic seen) =>
        seen.Transform.WorldAlpha < PaleAlpha
        || seen is Image { Grey: true }
        || control.Object.Graphic is Image { Grey: true }
        || (!control.Interactable && control.Object.Get<DisabledLook>() is not null);
}
