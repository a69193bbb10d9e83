using System.Globalization;
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;

namespace Quillo.Game.DevTools.Career;

/// <summary>Plays like a small child: taps anything, often twice or beside it, and leaves windows before they have opened.</summary>
internal static class ChildCommands
{
    /// <summary>So many seconds without anything to tap are no animation any more.</summary>
    private const double LongestPause = 30;

    /// <summary>"child 60": taps about for that many seconds, and fails when nothing answers any more. Each tap is told, so that it can be done again.</summary>
    public static IEnumerator<Wait?> Child(DriveContext context, IReadOnlyList<string> arguments)
    {
        var stage = context.Stage;
        var sight = new Sight(stage);
        var end = stage.Time.Now + DriveContext.Int(arguments, 0);
        var answered = stage.Time.Now;
        while (stage.Time.Now < end)
        {
            var seen = sight.Look().Where(static control => control.Name != "QuitButton").ToArray();
            if (seen.Length > 0)
                answered = stage.Time.Now;
            else if (stage.Time.Now - answered > LongestPause)
                throw new DriveException("nothing can be tapped any more");

            var size = stage.Screen.Size;
            var anywhere = new Vector2(stage.Random.Next((int)size.X), stage.Random.Next((int)size.Y));
            var what = stage.Random.Next(10);
            if (what == 0)
            {
                Tell(context, "Escape");
                stage.Keys.Press("Escape");
            }
            else if (what <= 2 || seen.Length == 0)
            {
                // The game goes on.
                if (context.Objects.FindShown("QuitButton") is null)
                {
                    Tell(context, $"somewhere: {anywhere}");
                    yield return Wait.For(stage.Routines.Start(Tap(stage, anywhere, times: 1)));
                }
            }
            else
            {
                // What lies in front is tapped more often.
                var control = seen[stage.Random.Next(1 + stage.Random.Next(seen.Length))];
                Tell(context, control.ToString());
                yield return Wait.For(stage.Routines.Start(Tap(stage, control.Place, times: 1 + (what / 8))));
            }

            // Sometimes at once, and sometimes after a look at what has happened.
            for (var frames = stage.Random.Next(3) == 0 ? 1 : stage.Random.Next(60); frames > 0; frames--)
                yield return Wait.Frame;
        }
    }

    private static void Tell(DriveContext context, string what) =>
        context.Output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{context.Stage.Time.Now:0.00} {what}"));

    private static IEnumerator<Wait?> Tap(Stage stage, Vector2 place, int times)
    {
        for (; times > 0; times--)
        {
            stage.Pointer.Report(place, down: true);
            yield return Wait.Frame;
            stage.Pointer.Report(place, down: false);
            yield return Wait.Frame;
        }
    }
}
