using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.DevTools.Restless;

/// <summary>Lets somebody play who taps anything, and tells where they would be stuck.</summary>
internal static class RestlessCommands
{
    /// <summary>So many of the last lines tell what has led there.</summary>
    private const int LastLines = 40;

    /// <summary>Between two looks at what is wrong.</summary>
    private const int FramesPerLook = 15;

    /// <summary>
    /// "restless 900 7": taps anything for that many seconds, in the seventh of many ways. What fails is told with the last taps;
    /// all of them are in the data folder, as a script that does the same once more.
    /// </summary>
    public static IEnumerator<Wait?> Play(DriveScript script, DriveContext context, IReadOnlyList<string> arguments)
    {
        var stage = context.Stage;
        var end = stage.Time.Now + DriveContext.Int(arguments, 0);
        var player = new RestlessPlayer(context, DriveContext.Int(arguments, 1, 1));
        var diary = new TapDiary();
        using var inspector = new Inspector(context);
        while (stage.Time.Now < end)
        {
            for (var left = player.FramesUntilNext(); left > 0 && inspector.Fault is null; left -= FramesPerLook)
            {
                var frames = Math.Min(left, FramesPerLook);
                diary.Wait(frames);
                for (; frames > 0; frames--)
                    yield return Wait.Frame;
                inspector.Look(player.HasTriedAll);
            }

            if (inspector.Fault is not null)
                break;
            foreach (var line in player.Act(inspector.IsWaitingForAnswer))
            {
                diary.Add(line);
                for (var steps = script.Do(context, line); steps.MoveNext();)
                    yield return steps.Current;
            }
        }

        if (inspector.Fault is null)
        {
            context.Output.WriteLine($"restless: {diary.Count} taps, {inspector.WindowsSeen} windows");
            yield break;
        }

        var folder = stage.Services.Get(static () => new AssetPlaces()).DataFolder;
        yield return context.TakePicture(Path.Combine(folder, "restless.png"));
        diary.Save(Path.Combine(folder, "restless.txt"));
        throw new DriveException($"{inspector.Fault}\nOpen: {inspector.OpenWindows}\nThe last taps:\n{diary.Last(LastLines)}");
    }
}
