using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Waiting;

/// <summary>Catches all touches, shows a spinner after a while, and hides when nobody ends the wait.</summary>
public sealed class WaitingController : UIWindowController, IUpdate
{
    private const float FadeSeconds = 0.15f;

    private readonly WaitingView _view = new();
    private float _tick;

    /// <summary>Seconds until it hides.</summary>
    public float TimeOut { get; set; }

    /// <summary>Seconds before the spinner shows.</summary>
    public float Delay { get; set; }

    /// <summary>Hears that it has hidden by itself.</summary>
    public Action? TimedOut { get; set; }

    public void Update()
    {
        _tick += Stage.Time.Delta;
        if (_tick < TimeOut)
            return;
        CloseWindowWithinUIMgr(destroy: false);
        TimedOut?.Invoke();
    }

    /// <summary>The player has to wait.</summary>
    public override bool OnBack() => true;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        _view.FindChildren(Object);
    }

    protected override void OnOpenWindow()
    {
        _tick = 0;

        // One that had timed out comes back in front of what was opened since.
        Manager<UIManager>.Instance.Root.SetCanvasOrder(this);
        StopRoutines();
        StartRoutine(ShowLater());
    }

    private IEnumerator<Wait?> ShowLater()
    {
        var look = _view.__Look;
        look.SetActive(false);
        if (Delay > 0)
            yield return Wait.RealSeconds(Delay);
        look.SetActive(true);
        look.Alpha = 0;
        look.FadeTo(1, FadeSeconds);
    }
}
