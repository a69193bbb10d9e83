using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Level.Activities;

/// <summary>
/// The strips of all events beside the window of a level that has ended. They are read before the level's prize is paid, so
/// that their bars fill by it, all together; then each event whose bar is full has its say, one after the other.
/// </summary>
/// <param name="level">The level that has ended.</param>
public sealed class LevelStrips(LevelCollection level)
{
    private const string Column = "UI/Cooking/Common/EventStrips";
    private const string Strip = "UI/Cooking/Common/EventStrip";

    /// <summary>More strips than that reach up to the tab at the window's edge, and stand back from it.</summary>
    private const int Roomy = 3;
    private const float NarrowScale = 0.86f;

    private readonly List<(LevelActivity Activity, LevelStrip Content)> _strips = Read(level);

    /// <param name="group">A place in the level's window, as large as the screen.</param>
    public IEnumerator<Wait?> Show(SceneObject group)
    {
        if (_strips.Count == 0)
            yield break;
        var column = group.Stage.Templates.Make(Column, group)!;
        if (_strips.Count > Roomy)
            column.Transform.Scale = new Vector2(NarrowScale);
        var shown = _strips.ConvertAll(strip =>
            (strip.Activity, strip.Content, View: new LevelStripView(group.Stage.Templates.Make(Strip, column)!, strip.Content)));
        shown.ForEach(static entry => entry.View.Grow(entry.Content));
        if (shown.Exists(static entry => entry.Content.Grows))
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.settle_strip_growth);
        var full = shown.FindAll(static entry => entry.Content is { IsFull: true, OpensItself: true });
        if (full.Exists(static entry => entry.Content.Grows))
            yield return FillOrTap(group.Stage);
        foreach (var (activity, content, view) in full)
        {
            view.Hop();
            yield return Wait.Seconds(LevelStripView.HopSeconds);
            if (content.Open() is { } window)
            {
                TapShield.RaiseOverResult(window);
                yield return Wait.Until(() => window.IsDestroyed);
            }

            view.Renew(activity.GetLevelStrip(level));
        }
    }

    /// <summary>Whoever has seen enough taps.</summary>
    private static Wait FillOrTap(Stage stage)
    {
        var end = stage.Time.Now + LevelStripView.FillSeconds;
        return Wait.Until(() => stage.Time.Now >= end || stage.Pointer.WasPressed);
    }

    private static List<(LevelActivity Activity, LevelStrip Content)> Read(LevelCollection level)
    {
        var strips = new List<(LevelActivity Activity, LevelStrip Content)>();
        foreach (var activity in Stage.Current.Services.Find<ILevelActivities>()?.BesideLevels ?? [])
        {
            if (activity.GetLevelStrip(level) is { } content)
                strips.Add((activity, content));
        }

        return strips;
    }
}
