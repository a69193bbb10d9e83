using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Routines;

namespace Quillo.Game.DevTools.Career;

/// <summary>Taps and drags like a finger.</summary>
internal static class Hand
{
    private const int DragFrames = 10;

    public static IEnumerator<Wait?> Tap(Stage stage, Vector2 place) => Drag(stage, place, place);

    public static IEnumerator<Wait?> Drag(Stage stage, Vector2 from, Vector2 to)
    {
        for (var step = 0; step <= DragFrames; step++)
        {
            stage.Pointer.Report(Vector2.Lerp(from, to, (float)step / DragFrames), down: true);
            yield return Wait.Frame;
        }

        stage.Pointer.Report(to, down: false);
    }
}
