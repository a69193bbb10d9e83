using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;

namespace Quillo.Game.UI;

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

    private static float TopOf(SceneObject cell)
    {
        var box = cell.Transform;
        return box.LocalPosition.Y + ((1 - box.Pivot.Y) * box.Size.Y);
    }
}
