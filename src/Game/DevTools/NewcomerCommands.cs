using System.Numerics;
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.App.Root;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Robot;

namespace Quillo.Game.DevTools;

/// <summary>Plays like somebody who does only what the game shows.</summary>
internal static class NewcomerCommands
{
    private const float SecondsBetweenTaps = 0.7f;
    private const int DragFrames = 10;

    /// <summary>What draws a finger, the most urgent first.</summary>
    private static readonly string[] Shown =
    [
        "GuideOverlay/Arrow", "GuideOverlay/Mask", "UIGuidePortrait/Arrow", "UIGuidePortrait/Mask", "TouchPointOrigin/MiddleImage", "OKButton", "UIStory/MaskButton",
        "NextButton", "ConfirmSelectButton", "ConfirmButton", "ClaimButton", "PlayButton",
    ];

    /// <summary>
    /// "follow 10": for so many seconds, listens to stories and taps what a hand points at. The automatic player cooks
    /// where no guide leads.
    /// </summary>
    public static IEnumerator<Wait?> Follow(DriveContext context, IReadOnlyList<string> arguments)
    {
        var stage = context.Stage;
        var end = stage.Time.Now + DriveContext.Int(arguments, 0);
        while (stage.Time.Now < end)
        {
            Manager<RobotSettings>.Instance.IsOn = Main.Game.GetTinyGame().LvCollection is not null && !Manager<GameGuideManager>.Instance.IsRunning;
            if (FindHand(context) is { } place)
            {
                var from = stage.UiCamera.ToScreen(place);
                var to = context.Objects.FindShown("BuildInteractableGoup/TargetFrame") is { } frame ? stage.UiCamera.ToScreen(frame.Transform.Position) : from;
                for (var step = 0; step <= DragFrames; step++)
                {
                    stage.Pointer.Report(Vector2.Lerp(from, to, (float)step / DragFrames), down: true);
                    yield return Wait.Frame;
                }

                stage.Pointer.Report(to, down: false);
            }

            yield return Wait.Seconds(SecondsBetweenTaps);
        }
    }

    private static Vector2? FindHand(DriveContext context)
    {
        if (Shown.Select(context.Objects.FindShown).FirstOrDefault(static part => part is not null) is not { Transform: var part } found)
            return null;
        return found.Name == "Arrow" ? part.Position : part.ToWorld(part.Corner + (part.Size / 2));
    }
}
