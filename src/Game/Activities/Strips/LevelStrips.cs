using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Level;

namespace Quillo.Game.Activities.Strips;

/// <summary>
/// The strips of all events beside the window of a level that has ended. Their bars fill together; then each event whose
/// bar is full has its say, one after the other.
/// </summary>
public static class LevelStrips
{
    private const string Column = "UI/Cooking/Common/EventStrips";
    private const string Strip = "UI/Cooking/Common/EventStrip";

    /// <param name="level">The level that has ended.</param>
    /// <param name="group">A place in its window, as large as the screen.</param>
    public static IEnumerator<Wait?> Show(LevelCollection level, SceneObject group)
    {
        var shown = new List<(ActivityEntityBaseModel Activity, LevelStrip Content, LevelStripView View)>();
        SceneObject? column = null;
        foreach (var activity in Manager<ActivityList>.Instance.BesideLevels)
        {
            if (activity.GetLevelStrip(level) is not { } content)
                continue;
            column ??= group.Stage.Templates.Make(Column, group)!;
            shown.Add((activity, content, new LevelStripView(group.Stage.Templates.Make(Strip, column)!, content)));
        }

        shown.ForEach(static entry => entry.View.Grow(entry.Content));
        var full = shown.FindAll(static entry => entry.Content is { IsFull: true, OpensItself: true });
        if (full.Exists(static entry => entry.Content.Now > entry.Content.Before))
            yield return Wait.Seconds(LevelStripView.FillSeconds);
        foreach (var (activity, content, view) in full)
        {
            view.Hop();
            yield return Wait.Seconds(LevelStripView.HopSeconds);
            if (content.Open() is { } window)
                yield return Wait.Until(() => window.IsDestroyed);
            view.Renew(activity.GetLevelStrip(level));
        }
    }
}
