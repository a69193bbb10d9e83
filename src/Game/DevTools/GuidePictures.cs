using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Guides;

namespace Quillo.Game.DevTools;

/// <summary>Takes a picture of each step of each guide, however a script or a player gets there.</summary>
internal static class GuidePictures
{
    /// <summary>Until the light has closed onto its place and the words stand still.</summary>
    private const float SecondsToSettle = 1;

    /// <summary>"watch-guides FOLDER": from now on, each step that shows for the first time leaves its picture there.</summary>
    public static IEnumerator<Wait?> Watch(DriveContext context, IReadOnlyList<string> arguments)
    {
        context.Stage.Routines.Start(Watch(context, DriveContext.Text(arguments, 0)));
        yield break;
    }

    private static IEnumerator<Wait?> Watch(DriveContext context, string folder)
    {
        var (step, since) = ("", 0d);
        while (true)
        {
            yield return Wait.Frame;
            var now = NameOfStep(context);
            if (now != step)
                (step, since) = (now, context.Stage.Time.RealNow);
            var file = Path.Combine(folder, step + ".png");
            if (step.Length == 0 || context.Stage.Time.RealNow - since < SecondsToSettle || File.Exists(file))
                continue;
            yield return Wait.EndOfFrame;
            yield return context.TakePicture(file);
        }
    }

    /// <summary>What is said and what is meant; empty while no guide shows.</summary>
    private static string NameOfStep(DriveContext context)
    {
        if ((context.Objects.FindShown("GuideOverlay") ?? context.Objects.FindShown("UIGuidePortrait")) is not { } guide)
            return "";
        var (level, world) = (Manager<GameGuideManager>.Instance, Manager<WorldGuideManager>.Instance);
        var labels = new List<Label>();
        guide.CollectInTree(labels, includeHidden: false);
        string?[] parts =
        [
            level.IsRunning ? $"{level.LevelCollection?.LevelId}" : world.CurrentStep?.ToString(),
            (world.Target ?? UIGuidePortraitController.Target)?.Name,
            labels.FirstOrDefault()?.Term.Replace("&key.", ""),
        ];
        return string.Join('-', parts.Where(static part => !string.IsNullOrEmpty(part))).Replace("(Clone)", "");
    }
}
