using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Tests.UI;

/// <summary>A test with a canvas, on which it puts a template and a finger.</summary>
public abstract class ControlTest : StageTest
{
    private readonly SceneObject _canvas;

    protected ControlTest()
    {
        _canvas = new SceneObject("Canvas");
        _canvas.Add<Canvas>();
        _canvas.Add<CanvasRoot>();
    }

    /// <summary>Shows a template that is written down in place.</summary>
    protected SceneObject Show(string template)
    {
        Assets["UI/Test.xml"] = template;
        Stage.Templates.Forget();
        var shown = Stage.Templates.Make("UI/Test", _canvas)!;
        Host.Step();
        return shown;
    }

    /// <summary>Where the middle of an object is on the screen, or a point away from it in canvas units.</summary>
    protected Vector2 On(SceneObject target, float x = 0, float y = 0)
    {
        var transform = target.Transform;
        return Stage.UiCamera.ToScreen(transform.ToWorld(transform.Corner + (transform.Size / 2) + new Vector2(x, y)));
    }

    protected void Press(Vector2 place) => Point(place, down: true);

    protected void Release(Vector2 place) => Point(place, down: false);

    protected void Click(SceneObject target)
    {
        Press(On(target));
        Release(On(target));
    }

    /// <summary>Moves the pressed finger in steps of a frame, holds still and lets go.</summary>
    protected void Drag(Vector2 from, Vector2 to, int frames = 10, int hold = 0)
    {
        Press(from);
        for (var i = 1; i <= frames; i++)
            Point(Vector2.Lerp(from, to, i / (float)frames), down: true);
        for (var i = 0; i < hold; i++)
            Point(to, down: true);
        Release(to);
    }

    private void Point(Vector2 place, bool down)
    {
        Stage.Pointer.Report(place, down);
        Host.Step();
    }
}
