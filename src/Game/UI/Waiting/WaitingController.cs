using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Waiting;

/// <summary>Catches all touches, shows a spinner after a while, and hides when nobody ends the wait.</summary>
public sealed class WaitingController : UIWindowController, IUpdate
{
    private const float UsualTimeOut = 30;
    private const float FadeSeconds = 0.15f;

    private readonly WaitingView _view = new();
    private float _tick;
    private float _timeOut;

    public void Update()
    {
        _tick += Stage.Time.Delta;
        if (_tick >= _timeOut)
            CloseWindowWithinUIMgr(destroy: false);
    }

    /// <summary>The player has to wait.</summary>
    public override bool OnBack() => true;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        _view.FindChildren(Object);
    }

    /// <summary>Takes the seconds until it hides and those before the spinner shows.</summary>
    protected override void OnOpenWindow(object[] arguments)
    {
        _tick = 0;
        _timeOut = arguments is [float timeOut, ..] ? timeOut : UsualTimeOut;
        var delay = arguments is [_, float seconds, ..] ? seconds : 0;

        // One that had timed out comes back in front of what was opened since.
        Manager<UIManager>.Instance.Root.SetCanvasOrder(this);
        StopRoutines();
        StartRoutine(ShowAfter(delay));
    }

    private IEnumerator<Wait?> ShowAfter(float delay)
    {
        var look = _view.__Look;
        look.SetActive(false);
        if (delay > 0)
            yield return Wait.RealSeconds(delay);
        look.SetActive(true);
        look.Alpha = 0;
        look.FadeTo(1, FadeSeconds);
    }
}
