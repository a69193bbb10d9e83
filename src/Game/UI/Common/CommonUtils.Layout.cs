using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Utilities;

namespace Quillo.Game.UI.Common;

/// <summary>Places on the screen, and where lists are scrolled to.</summary>
public static partial class CommonUtils
{
    private const float TabletRatio = 1.605f;

    /// <summary>Whether the screen is shaped like a tablet's.</summary>
    public static bool IsLE_16_10()
    {
        var screen = Stage.Current.Screen.Size;
        return MathF.Max(screen.X, screen.Y) / MathF.Min(screen.X, screen.Y) <= TabletRatio;
    }

    /// <summary>A point of the screen in the object's own units.</summary>
    public static Vector2 ScreenToCanvasPos(Transform transform, Vector2 screenPosition) =>
        transform.ToLocal(Stage.Current.UiCamera.ToWorld(screenPosition));

    /// <summary>For a routine: a row of buttons is laid out again by itself, a frame after one of them was hidden.</summary>
    public static IEnumerator<Wait?> SetActivityLayoutVertical()
    {
        yield return Wait.EndOfFrame;
    }

    /// <summary>Scrolls down until the row of a cell is the first one that shows, as far as the content goes.</summary>
    /// <param name="view">The scroll view around the cells.</param>
    /// <param name="cell">A direct child of the content.</param>
    /// <param name="frames">How long it glides; 0 jumps.</param>
    public static void ScrollVertically2Cell(ScrollView view, SceneObject cell, int frames = 0)
    {
        Stage.Current.Layout.Run();
        var first = view.Content.Children.First(child => child.ActiveSelf);
        view.ScrollTo(view.Position with { Y = TopOf(first) - TopOf(cell) }, frames / 60f);
    }

    /// <summary>Scrolls sideways until a cell stands in the middle, as far as the content goes.</summary>
    /// <param name="view">The scroll view around the cell.</param>
    /// <param name="target">The cell.</param>
    /// <param name="alignment">Which part of the cell comes to the middle: 0 its left edge, 1 its right one.</param>
    public static void HorizontallyAlign(ScrollView view, SceneObject target, float alignment = 0.5f) =>
        view.NormalizedPosition = view.NormalizedPosition with { X = CalculateHorizontalNormalizedPosition(view, target, alignment) };

    /// <summary>The position for that, from 0 at the left to 1 at the right.</summary>
    public static float CalculateHorizontalNormalizedPosition(ScrollView view, SceneObject target, float alignment)
    {
        Stage.Current.Layout.Run();
        var (cell, content) = (target.Transform, view.Content.Transform);
        var point = cell.Corner + (cell.Size * new Vector2(alignment, 0.5f));
        var along = content.ToLocal(cell.ToWorld(point)).X - content.Corner.X;
        var room = content.Size.X - view.Transform.Size.X;
        return room > 0 ? Math.Clamp((along - (view.Transform.Size.X / 2)) / room, 0, 1) : 0;
    }

    /// <summary>Puts an object on another one's place, below it in the tree, unturned and in its own size.</summary>
    public static void AddChild(SceneObject? parent, SceneObject? child)
    {
        if (parent is not null)
            child?.Transform.ChangeParent(parent);
    }

    private static float TopOf(SceneObject cell)
    {
        var box = cell.Transform;
        return box.LocalPosition.Y + ((1 - box.Pivot.Y) * box.Size.Y);
    }
}
