using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.DevTools.Career;

/// <summary>Sees what a person sees: only what lies in front and answers a tap.</summary>
internal sealed class Sight(Stage stage)
{
    /// <summary>All that can be tapped now, the frontmost first.</summary>
    public IReadOnlyList<SeenControl> Look()
    {
        var seen = new List<SeenControl>();
        foreach (var root in stage.Scene.Roots)
            Collect(root, window: "", seen);
        seen.Reverse();
        return seen;
    }

    /// <summary>The middle of a part on the screen.</summary>
    public Vector2 PlaceOf(SceneObject part) =>
        stage.UiCamera.ToScreen(part.Transform.Middle);

    /// <summary>Whether a tap on its middle would reach it.</summary>
    public bool IsInFront(SceneObject part) => IsWithin(stage.Drawing.Hit(PlaceOf(part))?.Object, part);

    private static bool IsWithin(SceneObject? hit, SceneObject part)
    {
        while (hit is not null && hit != part)
            hit = hit.Parent;
        return hit is not null;
    }

    private void Collect(SceneObject at, string window, List<SeenControl> into)
    {
        if (!at.ActiveInTree)
            return;
        if (at.Get<UIWindow>() is { } opened)
            window = opened.WindowName;
        if (at.Get<PressControl>() is { Interactable: true } && PlaceOf(at) is var place && IsInFront(at, place))
            into.Add(new SeenControl(window, at, place));
        foreach (var child in at.Children)
            Collect(child, window, into);
    }

    private bool IsInFront(SceneObject part, Vector2 place)
    {
        var size = stage.Screen.Size;
        if (place.X < 0 || place.Y < 0 || place.X > size.X || place.Y > size.Y)
            return false;
        var hit = stage.Drawing.Hit(place)?.Object;
        while (hit is not null && hit.Get<IPointerClickHandler>() is null)
            hit = hit.Parent;
        return hit == part;
    }
}
