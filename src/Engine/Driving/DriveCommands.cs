/*
 * Maps the words of a drive script to iterators that act on the stage as a player would, or report
 * on it. A command's body, the reading of its arguments included, runs only once its iterator is
 * stepped; each yield hands a wait to whoever steps it, and the work goes on at the next step.
 * What cannot be done ends in a DriveException. Paths are resolved to the middle of an object in
 * screen pixels counted upwards, while scripts give and get places counted downwards, so places
 * are turned over on the way in and out.
 */
using System.Globalization;
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;

namespace Quillo.Engine.Driving;

/// <summary>The commands that work on any game.</summary>
internal static class DriveCommands
{
    /// <summary>
    /// In frames, for a script line that names no patience of its own.
    /// </summary>
    private const int DefaultPatience = 600;
    /// <summary>
    /// Steps between the start and the end of a drag; both ends are reported too, so the pointer is
    /// down for 13 frames.
    /// </summary>
    private const int DragFrames = 12;

    /// <summary>
    /// Words must match in case: "Tap" is not "tap".
    /// </summary>
    public static Dictionary<string, DriveCommand> Make() => new(StringComparer.Ordinal)
    {
        ["wait"] = Frames,
        ["until"] = Until,
        ["gone"] = Gone,
        ["tap"] = Tap,
        ["drag"] = Drag,
        ["key"] = Key,
        ["type"] = Type,
        ["clock"] = Clock,
        ["resize"] = Resize,
        ["print"] = Print,
        ["log"] = Log,
        ["shot"] = Shot,
        ["pace"] = Pace,
        ["quit"] = Quit,
    };

    private static IEnumerator<Wait?> Frames(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Zero or less ends at once, without waiting a frame.
        for (var left = DriveContext.Int(arguments, 0); left > 0; left--)
            yield return Wait.Frame;
    }

    private static IEnumerator<Wait?> Until(DriveContext context, IReadOnlyList<string> arguments) =>
        WaitFor(context, arguments, shown: true);

    private static IEnumerator<Wait?> Gone(DriveContext context, IReadOnlyList<string> arguments) =>
        WaitFor(context, arguments, shown: false);

    private static IEnumerator<Wait?> WaitFor(DriveContext context, IReadOnlyList<string> arguments, bool shown)
    {
        var path = DriveContext.Text(arguments, 0);
        var patience = DriveContext.Int(arguments, 1, DefaultPatience);
        // Goes on while being found differs from what is wanted, so a condition that already holds
        // costs no frame. With a patience of 3 it looks four times, at frames 0 to 3, and throws
        // at the last look.
        for (var frame = 0; context.Objects.FindShown(path) is not null != shown; frame++)
        {
            if (frame == patience)
                throw new DriveException($"'{path}' is {(shown ? "not" : "still")} there after {patience} frames");
            yield return Wait.Frame;
        }
    }

    private static IEnumerator<Wait?> Tap(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Two or more arguments of which the first starts with a digit are a place, so "tap 100
        // 200" on a screen 750 high presses at (100, 550). Anything else is read as a path.
        var place = arguments.Count >= 2 && char.IsAsciiDigit(arguments[0][0])
            ? FromDrawing(context, DriveContext.Int(arguments, 0), DriveContext.Int(arguments, 1))
            : Middle(context, DriveContext.Text(arguments, 0));
        var pointer = context.Stage.Pointer;
        // Press and release are reported in separate frames, both at the place found at the start,
        // even if the object moves in between.
        pointer.Report(place, down: true);
        yield return Wait.Frame;
        pointer.Report(place, down: false);
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait?> Drag(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Two arguments are paths, otherwise four numbers are read. The start must take taps, but
        // the end need only be shown: it may be covered.
        var (from, to) = arguments.Count == 2
            ? (Middle(context, arguments[0]), PlaceOf(context, Shown(context, arguments[1])))
            : (FromDrawing(context, DriveContext.Int(arguments, 0), DriveContext.Int(arguments, 1)),
                FromDrawing(context, DriveContext.Int(arguments, 2), DriveContext.Int(arguments, 3)));
        var pointer = context.Stage.Pointer;
        // Frame 0 is at the start, 6 halfway and 12 at the end. Without the cast, whole-number
        // division would keep the pointer at the start until the last step.
        for (var frame = 0; frame <= DragFrames; frame++)
        {
            pointer.Report(Vector2.Lerp(from, to, (float)frame / DragFrames), down: true);
            yield return Wait.Frame;
        }

        pointer.Report(to, down: false);
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait?> Key(DriveContext context, IReadOnlyList<string> arguments)
    {
        context.Stage.Keys.Press(DriveContext.Text(arguments, 0));
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait?> Type(DriveContext context, IReadOnlyList<string> arguments)
    {
        context.Stage.Keys.Type(string.Join(' ', arguments));
        yield return Wait.Frame;
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait?> Clock(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Shifts add up: "clock 60" twice puts the time two minutes ahead. No frame passes here.
        context.Stage.Time.Shift += TimeSpan.FromSeconds(DriveContext.Int(arguments, 0));
        yield break;
    }

    /// <summary>"resize WIDTH HEIGHT": gives the window another size, as a player does who pulls at its edge.</summary>
    private static IEnumerator<Wait?> Resize(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Resize ignores the size the screen already has and any side below 1; the frame is waited
        // for all the same.
        context.Stage.Screen.Resize(new Vector2(DriveContext.Int(arguments, 0), DriveContext.Int(arguments, 1)));
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait?> Print(DriveContext context, IReadOnlyList<string> arguments)
    {
        var path = DriveContext.Text(arguments, 0);
        // Hidden objects are found too and printed as "hidden"; only an unknown path fails.
        var found = context.Objects.Find(path) ?? throw new DriveException($"there is no '{path}'");
        var size = found.Transform.Size;
        // Counted downwards like the places a script gives, so the printed numbers can be used in
        // a tap. The size stays in the transform's own units.
        var place = ToDrawing(context, found.Transform.Middle);
        var text = found.Get<IHasText>()?.Text;
        context.Output.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{path}: {(found.ActiveInTree ? "shown" : "hidden")}{(text is null ? "" : $" \"{text}\"")} at {place.X:0},{place.Y:0} size {size.X:0}x{size.Y:0}"));
        yield break;
    }

    private static IEnumerator<Wait?> Log(DriveContext context, IReadOnlyList<string> arguments)
    {
        context.Output.WriteLine(string.Join(' ', arguments));
        yield break;
    }

    private static IEnumerator<Wait?> Shot(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Before that, what is new in this frame has no place yet.
        yield return Wait.EndOfFrame;
        yield return context.TakePicture(DriveContext.Text(arguments, 0));
    }

    /// <summary>"pace": prints how long the longest frame has taken since the last time.</summary>
    private static IEnumerator<Wait?> Pace(DriveContext context, IReadOnlyList<string> arguments)
    {
        context.Output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"longest frame: {context.Stage.Pace.TakeLongest().TotalMilliseconds:0.0} ms"));
        yield break;
    }

    private static IEnumerator<Wait?> Quit(DriveContext context, IReadOnlyList<string> arguments)
    {
        context.Stage.RequestQuit();
        yield return Wait.Frame;
    }

    /// <summary>
    /// Gives the middle of a shown object, but only if a tap there would reach it; otherwise it
    /// throws and names what lies in the way.
    /// </summary>
    private static Vector2 Middle(DriveContext context, string path)
    {
        var target = Shown(context, path);
        var place = PlaceOf(context, target);
        var hit = context.Stage.Drawing.Hit(place)?.Object;
        // Climbs from what was hit, so a label inside a button counts as the button. The reverse
        // does not hold: if the button is hit, its label is not reached.
        for (var at = hit; at is not null; at = at.Parent)
        {
            if (at == target)
                return place;
        }

        throw new DriveException(hit is null
            ? $"nothing at '{path}' takes taps"
            : $"'{path}' is covered by '{hit.PathInTree()}'");
    }

    private static SceneObject Shown(DriveContext context, string path) =>
        context.Objects.FindShown(path) ?? throw new DriveException($"'{path}' is not shown");

    private static Vector2 PlaceOf(DriveContext context, SceneObject target) => context.Stage.UiCamera.ToScreen(target.Transform.Middle);

    /// <summary>Scripts count pixels downwards, as pictures do.</summary>
    private static Vector2 FromDrawing(DriveContext context, float x, float y) => new(x, context.Stage.Screen.Size.Y - y);

    /// <summary>
    /// Undoes the turn of FromDrawing: on a screen 750 high, 550 from the bottom becomes 200 from
    /// the top.
    /// </summary>
    private static Vector2 ToDrawing(DriveContext context, Vector2 world)
    {
        var place = context.Stage.UiCamera.ToScreen(world);
        return place with { Y = context.Stage.Screen.Size.Y - place.Y };
    }
}
