using Quillo.Engine;
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.DevTools.Career;
using Quillo.Game.Level.Host;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.States;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with windows.</summary>
internal static class WindowCommands
{
    /// <summary>When a window has popped in and its light shines.</summary>
    private const float SecondsOfOpening = 1.1f;

    private const int SampleLevel = 1031;
    private const float SecondsUntilLevelIsBusy = 12;
    private const float SecondsUntilVisit = 5;

    /// <summary>"open Common/Notice": shows a window with something plausible in it; "own" behind it, with what the player has.</summary>
    public static IEnumerator<Wait?> Open(DriveContext context, IReadOnlyList<string> arguments)
    {
        var name = DriveContext.Text(arguments, 0);
        if (!WindowSamples.Names.Contains(name))
            throw new DriveException($"there is no window '{name}': there are {string.Join(", ", WindowSamples.Names)}");
        Manager<WindowSamples>.Instance.Open(name, arguments is [_, "own"]);
        yield return Wait.Frame;
    }

    /// <summary>"look": tells all that can be tapped now, the frontmost first.</summary>
    public static IEnumerator<Wait?> Look(DriveContext context, IReadOnlyList<string> arguments)
    {
        foreach (var control in new Sight(context.Stage).Look())
            context.Output.WriteLine(control);
        yield break;
    }

    /// <summary>"sheet pictures": takes a picture of every window into a folder, and lists what is written too small in them.</summary>
    public static IEnumerator<Wait?> Sheet(DriveContext context, IReadOnlyList<string> arguments)
    {
        var folder = DriveContext.Text(arguments, 0);
        var small = new List<SmallText>();

        if (IHomeWindow.Opened is not null)
            yield return Wait.For(context.Stage.Routines.Start(KeepHomeQuiet()));
        foreach (var name in WindowSamples.Names.OrderBy(WindowSamples.NeedsLevel))
        {
            if (WindowSamples.NeedsLevel(name) && !Main.Game.IsInTinyGame())
            {
                CookingDataUtils.PlayLevel(SampleLevel);
                yield return Wait.Seconds(SecondsUntilLevelIsBusy);
            }

            var windows = Manager<UIManager>.Instance;
            var wasOpen = windows.GetOpenedWindowByPath<UIWindow>(name) is { IsOpen: true };
            if (!wasOpen)
                Manager<WindowSamples>.Instance.Open(name);
            yield return Wait.Seconds(SecondsOfOpening);
            yield return context.TakePicture(Path.Combine(folder, name.Replace('/', '-') + ".png"));
            if (windows.GetOpenedWindowByPath<UIWindow>(name) is { } window)
            {
                // What comes in late is still growing.
                if (SmallText.In(name, window).Any())
                    yield return Wait.Seconds(SecondsOfOpening);
                small.AddRange(SmallText.In(name, window));
            }

            if (!wasOpen)
                windows.CloseWindow(name, destroy: true);
            yield return Wait.Frame;
        }

        File.WriteAllLines(Path.Combine(folder, "small-texts.txt"), small.Select(static text => $"{text}"));
        context.Output.WriteLine(small.Count == 0 ? "No text is too small." : $"{small.Count} texts are too small: see small-texts.txt.");
    }

    /// <summary>What the home tells or offers by itself would cover the other windows. Behind a guide, it tells nothing.</summary>
    private static IEnumerator<Wait?> KeepHomeQuiet()
    {
        for (var left = SecondsUntilVisit; Manager<PopUIManager>.Instance.Visit is null && left > 0; left -= Stage.Current.Time.Delta)
            yield return Wait.Frame;
        Manager<PopUIManager>.Instance.Visit?.Count(PopKind.News);
        Manager<PopUIManager>.Instance.Visit?.Count(PopKind.Offer);
    }

    /// <summary>"language de": what is shown from now on speaks another language.</summary>
    public static IEnumerator<Wait?> Language(DriveContext context, IReadOnlyList<string> arguments)
    {
        var code = DriveContext.Text(arguments, 0);
        if (!LocalizationManager.SupportedLocale.Contains(code))
            throw new DriveException($"'{code}' is none of {string.Join(", ", LocalizationManager.SupportedLocale)}");
        Manager<LocalizationManager>.Instance.SetCurrentLocale(code);
        yield break;
    }
}
