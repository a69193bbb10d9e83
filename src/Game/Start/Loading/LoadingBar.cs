/*
 * Moves the loading bar towards a goal that is set from outside, a step at each call, so that a
 * jump in the goal still looks like progress. LoadingController raises Goal and calls Update,
 * which changes the tip, lets Step choose the distance, then writes and reports the percentage.
 * The loading routine waits for HasCaughtUp before it leaves the screen, so Update must be called
 * until then.
 */
using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.UI.Waiting;

namespace Quillo.Game.Start.Loading;

/// <summary>Syrup runs over a waffle as the loading goes on, and a tip shortens the time.</summary>
internal sealed class LoadingBar
{
    private const double SecondsPerTip = 5;

    /// <summary>From here on the bar hurries.</summary>
    private const float NearlyDone = 70;

    /// <summary>There is nothing left to wait for, so nobody waits for the bar either.</summary>
    private const float Done = 100;

    private readonly Stage _stage = Stage.Current;
    private readonly ProgressBar _slider;
    private readonly Label _text;
    private readonly Label _tip;
    /// <summary>
    /// Minus infinity makes the first Update find the five seconds gone, so a tip shows at once.
    /// </summary>
    private double _lastTip = double.NegativeInfinity;
    private float _shown;

    /// <param name="overlay">The loading screen.</param>
    public LoadingBar(SceneObject overlay)
    {
        var slider = overlay.Find("Slider")!;
        _slider = slider.Get<ProgressBar>()!;
        _text = slider.Find("progressinfo")!.Get<Label>()!;
        _tip = slider.Find("loadingtips")!.Get<Label>()!;
        _slider.JumpTo(0);
        Write();
    }

    /// <summary>Where the bar is heading, in percent.</summary>
    public float Goal { get; set; }

    /// <summary>
    /// A step may pass the goal: with a goal of 85, 84.5 goes on to 85.5.
    /// </summary>
    public bool HasCaughtUp => _shown >= Goal;

    public void Update()
    {
        if (_stage.Time.RealNow - _lastTip >= SecondsPerTip)
        {
            _lastTip = _stage.Time.RealNow;
            _tip.Text = GameTextUtils.GetRandomTip();
        }

        if (HasCaughtUp)
            return;
        // A goal of 100 fills the bar in one update. HasCaughtUp then ends later updates early, so
        // the finish is not reported again.
        _shown = Goal >= Done ? Done : _shown + Step();
        _slider.Value = _shown / 100;
        Write();
        Report();
    }

    /// <summary>
    /// Takes a tenth of the gap but keeps a floor, as tenths alone would come ever closer and not
    /// arrive. From 0 towards 70 the first step is 7; with 0.1 left it is 0.02.
    /// </summary>
    private float Step()
    {
        var gap = Goal - _shown;
        var least = Goal > NearlyDone ? 1 : gap < 0.5f ? 0.02f : 0.1f;
        return Math.Max(least, gap / 10);
    }

    private void Write() => _text.Text = Texts.Get(
        "&key.UI_loading_progress_text", _shown.ToString("#0.0", CultureInfo.InvariantCulture));

    private void Report()
    {
        if (_shown >= Done)
        {
            Manager<EventDispatcher>.Instance.DispatchEvent(new SpeedUpLoadingAnimation(400));
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LOADING_FINISH);
        }
        else if ((int)_shown % 10 == 0)
        {
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LOADING_PROGRESS, ((int)_shown).ToString(CultureInfo.InvariantCulture));
        }
    }
}
