/*
 * Plays gestures as pointer reports spread over frames: Tap and Follow both end in Drag, which
 * presses, moves and then releases the stage's pointer.
 */
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Home.Guides;

namespace Quillo.Game.DevTools.Career;

/// <summary>Taps and drags like a finger.</summary>
internal static class Hand
{
    private const int DragFrames = 10;

    public static IEnumerator<Wait?> Tap(Stage stage, Vector2 place) => Drag(stage, place, place);

    /// <summary>Does what a guide shows: a tap, two quick ones, or a drag.</summary>
    public static IEnumerator<Wait?> Follow(DriveContext context, Vector2 from, Vector2 to)
    {
        // Asked once, before the first tap, so whatever that tap does to the guide cannot change
        // the count.
        var isTwice = context.Objects.FindShown("GuideOverlay/Arrow")?.GetAbove<GuideOverlay>() is { AsksForTwoTaps: true };
        for (var left = isTwice ? 2 : 1; left > 0; left--)
            yield return Wait.For(context.Stage.Routines.Start(Drag(context.Stage, from, to)));
    }

    public static IEnumerator<Wait?> Drag(Stage stage, Vector2 from, Vector2 to)
    {
        // Both ends count: steps 0 to 10 hold the pointer down for eleven frames, even for a tap.
        for (var step = 0; step <= DragFrames; step++)
        {
            // Without the cast, integer division would give 0 until the last step.
            stage.Pointer.Report(Vector2.Lerp(from, to, (float)step / DragFrames), down: true);
            yield return Wait.Frame;
        }

        stage.Pointer.Report(to, down: false);
    }
}
