using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.DevTools.Restless;

/// <summary>Lets somebody play who taps anything, and tells where they would be stuck.</summary>
internal static class RestlessCommands
{
    /// <summary>So many of the last lines tell what has led there.</summary>
    private const int LastLines = 40;

    /// <summary>"watch": from here on, ends the script where a restless player would find fault.</summary>
    public static IEnumerator<Wait?> Watch(DriveScript script, DriveContext context)
    {
        context.Stage.Routines.Start(Oversee(script, context));
        yield break;
    }

    /// <summary>
    /// "restless 900 7": taps anything for that many seconds, in the seventh of many ways. What fails is told with the last taps;
    /// all of them are in the data folder, as a script that does the same once more. "restless 900 7 all" goes on after buttons
    /// that do not answer, and lists them in the end.
    /// </summary>
    public static IEnumerator<Wait?> Play(DriveScript script, DriveContext context, IReadOnlyList<string> arguments)
    {
        var stage = context.Stage;
        var end = stage.Time.Now + DriveContext.Int(arguments, 0);
        var player = new RestlessPlayer(context, DriveContext.Int(arguments, 1, 1));
        var diary = new TapDiary();
        using var inspector = new Inspector(context) { ForgivesButtons = arguments.Contains("all") };
        stage.Routines.Start(inspector.Follow(() => player.HasTriedAll));
        while (stage.Time.Now < end)
        {
            for (var left = player.FramesUntilNext(); left > 0 && inspector.Fault is null; left--)
            {
                diary.Wait(1);
                yield return Wait.Frame;
            }

            if (inspector.Fault is not null)
                break;
            foreach (var line in player.Act(inspector.IsWaitingForAnswer))
            {
                diary.Add(line);

                // Should the game end here, the log is all that is left.
                stage.Log.Info($"restless: {line}");
                for (var steps = script.Do(context, line); steps.MoveNext();)
                    yield return steps.Current;
            }
        }

        var folder = stage.Services.Get(static () => new AssetPlaces()).DataFolder;
        diary.Save(Path.Combine(folder, "restless.txt"));
        if (inspector.Fault is null)
        {
            context.Output.WriteLine($"restless: {diary.Count} taps, {inspector.Journey}");
            foreach (var button in inspector.Forgiven)
                context.Output.WriteLine(button);
            yield break;
        }

        yield return context.TakePicture(Path.Combine(folder, "restless.png"));
        throw new DriveException($"{inspector.Fault}\nOpen: {inspector.OpenWindows}\nThe last taps:\n{diary.Last(LastLines)}");
    }

    private static IEnumerator<Wait?> Oversee(DriveScript script, DriveContext context)
    {
        using var inspector = new Inspector(context);
        yield return Wait.For(context.Stage.Routines.Start(inspector.Follow(static () => false)));
        script.End(context, $"{inspector.Fault}\nOpen: {inspector.OpenWindows}");
    }
}
