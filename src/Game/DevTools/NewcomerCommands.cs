using System.Numerics;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.DevTools.Career;
using Quillo.Game.Home;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Robot;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Systems;

namespace Quillo.Game.DevTools;

/// <summary>Plays like somebody who does only what the game shows, or like somebody who wants to be shown nothing.</summary>
internal static class NewcomerCommands
{
    private const float SecondsBetweenTaps = 0.7f;
    private const float SecondsOfHaste = 0.25f;

    /// <summary>How long somebody looks at each guide who reads every word, and whoever stands beside them.</summary>
    private const float SecondsToRead = 12;

    /// <summary>How long they look for one where none shows.</summary>
    private const float SecondsToLook = 2;

    /// <summary>So long they leave a lesson its time for the next step; then somebody has to cook for it.</summary>
    private const float SecondsToWait = 10;

    /// <summary>Whoever finds nothing to tap in a window leaves it.</summary>
    private const int TriesUntilBack = 6;

    /// <summary>Where a guide shows, the most urgent first.</summary>
    private static readonly string[] Guides = ["GuideOverlay/Arrow", "GuideOverlay/Mask", "UIGuidePortrait/Arrow", "UIGuidePortrait/Mask"];

    /// <summary>What somebody may open and then think better of.</summary>
    private static readonly string[] Choices = ["BuildInteractableGoup/TargetFrame", "ConfirmSelectButton"];

    /// <summary>What asks to be tapped by itself.</summary>
    private static readonly string[] Shown =
    [
        "AgreeButton", "TouchPointOrigin/MiddleImage", "OKButton", "UIStory/MaskButton", "NextButton", "ConfirmSelectButton", "ConfirmButton", "ClaimButton", "OpenButton",
        "CleanButton/PlaceBg",
    ];

    /// <summary>
    /// "follow 10": for that many seconds, listens to stories and taps what a hand points at. The automatic player cooks
    /// where no guide leads. "follow 10 stubborn" taps beside the hand instead, or presses the back key; "hasty" taps at once,
    /// the middle of the hand or anything else; "careful" reads every word. "follow 99 GameUI" ends as soon as that shows, and
    /// tells how many taps it took.
    /// </summary>
    public static IEnumerator<Wait?> Follow(DriveContext context, IReadOnlyList<string> arguments)
    {
        var stage = context.Stage;
        var end = stage.Time.Now + DriveContext.Int(arguments, 0);
        var isStubborn = arguments.Contains("stubborn");
        var isHasty = arguments.Contains("hasty");
        var isCareful = arguments.Contains("careful");
        var goal = arguments.Skip(1).FirstOrDefault(static argument => argument is not ("stubborn" or "hasty" or "careful"));
        var tries = 0;
        var taps = 0;
        var lastStep = 0d;
        while (stage.Time.Now < end && (goal is null || context.Objects.FindShown(goal) is null))
        {
            var isCooking = Cook.IsAtWork;
            var guide = Find(context, Guides);
            var isInLesson = Manager<GameGuideManager>.Instance.IsRunning;
            if (!isInLesson || guide is not null)
                lastStep = stage.Time.Now;
            var waitsForStep = isCareful && isInLesson && stage.Time.Now < lastStep + SecondsToWait;
            Manager<RobotSettings>.Instance.IsOn = isCooking && !IsFirstLesson && !waitsForStep;
            if (isCareful && guide is null && !isCooking)
            {
                // Some guides take their time, and whoever is faster never sees them.
                yield return Wait.Seconds(SecondsToLook);
                guide = Find(context, Guides);
            }

            if (isCareful && guide is not null)
                yield return Wait.Seconds(SecondsToRead);
            if (isStubborn && (guide ?? Find(context, Choices)) is not null && stage.Random.Next(4) == 0)
            {
                stage.Keys.Press("Escape");
            }
            else if (isHasty && guide is not null)
            {
                taps++;
                yield return Wait.For(stage.Routines.Start(Hand.Tap(stage, TapHastily(context, guide))));
            }
            else if (Choose(context, guide, isStubborn) is { } place)
            {
                tries = 0;
                taps++;
                yield return Wait.For(stage.Routines.Start(TapOrDrag(context, place)));
            }
            else if (!isCooking && ++tries >= TriesUntilBack)
            {
                tries = 0;
                stage.Keys.Press("Escape");
            }

            yield return Wait.Seconds(isHasty ? SecondsOfHaste : SecondsBetweenTaps);
        }

        if (goal is not null)
            context.Output.WriteLine($"taps: {taps}");
    }

    /// <summary>"obey": taps what a guide points at, or lets it go on when it only says something.</summary>
    public static IEnumerator<Wait?> Obey(DriveContext context, IReadOnlyList<string> arguments)
    {
        var guide = Find(context, Guides) ?? throw new DriveException("no guide shows");
        yield return Wait.For(context.Stage.Routines.Start(TapOrDrag(context, PlaceOf(context, guide)!.Value)));
    }

    /// <summary>There, nobody else cooks.</summary>
    private static bool IsFirstLesson =>
        Manager<GameGuideManager>.Instance is { IsRunning: true, LevelCollection.LevelId: LevelIds.First };

    /// <summary>Every other tap falls where it likes.</summary>
    private static Vector2 TapHastily(DriveContext context, SceneObject guide)
    {
        var (random, size) = (context.Stage.Random, context.Stage.Screen.Size);
        return random.Next(2) == 0 && guide.Find("Hand") is { } hand
            ? context.Stage.UiCamera.ToScreen(hand.Transform.Middle)
            : new Vector2(random.Next((int)size.X), random.Next((int)size.Y));
    }

    private static Vector2? Choose(DriveContext context, SceneObject? guide, bool isStubborn) => guide is not null && isStubborn
        ? FarFrom(context, guide)
        : PlaceOf(context, guide ?? FindFree(context, Shown) ?? FindPin(context) ?? FindFree(context, ["PlayButton"]));

    private static IEnumerator<Wait?> TapOrDrag(DriveContext context, Vector2 place)
    {
        var to = PlaceOf(context, context.Objects.FindShown("BuildInteractableGoup/TargetFrame")) ?? place;
        return Hand.Follow(context, place, to);
    }

    private static SceneObject? Find(DriveContext context, IEnumerable<string> paths) =>
        paths.Select(context.Objects.FindShown).FirstOrDefault(static part => part is not null);

    /// <summary>What lies behind a window is not tapped.</summary>
    private static SceneObject? FindFree(DriveContext context, IEnumerable<string> paths) => paths
        .Select(context.Objects.FindShown)
        .FirstOrDefault(part => part is not null && new Sight(context.Stage).IsInFront(part));

    /// <summary>A place in the room that the player can pay hangs there with its price.</summary>
    private static SceneObject? FindPin(DriveContext context) =>
        UIDecorationMainController.Opened is not null && GlobalSystem<LevelManager>.Instance.CurrentRoomLevel is { } room
            ? FindFree(context, room.CurrentOpenNode.Keys.Where(id => room.CheckWatchNode(id) == LevelError.Success).Select(static id => $"FurniturePointButton(Clone)_{id}"))
            : null;

    /// <summary>On the screen; null for nothing.</summary>
    private static Vector2? PlaceOf(DriveContext context, SceneObject? found) => found switch
    {
        null => null,
        { Name: "Arrow" } => context.Stage.UiCamera.ToScreen(found.Transform.Position),
        _ => new Sight(context.Stage).PlaceOf(found),
    };

    /// <summary>A point on the other half of the screen.</summary>
    private static Vector2 FarFrom(DriveContext context, SceneObject guide)
    {
        var size = context.Stage.Screen.Size;
        return new Vector2(PlaceOf(context, guide)!.Value.X > size.X / 2 ? size.X / 4 : size.X * 3 / 4, size.Y / 2);
    }
}
