using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>
/// Something that is pressed. It gives way under the finger and springs back, and does its work at the release, so
/// that a press that becomes a drag does nothing.
/// </summary>
public abstract class PressControl : Behaviour, IPointerPressHandler, IPointerClickHandler
{
    private const float Pressed = 0.94f;
    private const float Sprung = 1.04f;
    private const float PressSeconds = 0.07f;
    private const float ReleaseSeconds = 0.16f;

    private bool _interactable = true;
    private double _shownSince;
    private Tween? _motion;
    private SeenPrice? _price;
    private int _openSeries;

    public event Action<bool>? InteractableChanged;

    /// <summary>It was clicked while it answers no touches.</summary>
    public event Action? Refused;

    /// <summary>Off: the control still catches touches, but answers none.</summary>
    [Authored]
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            InteractableChanged?.Invoke(value);
        }
    }

    /// <summary>Played at a click, where the game's code does not do it.</summary>
    [Authored]
    public string Sound { get; set; } = "";

    /// <summary>Whether it gives way when it is pressed.</summary>
    [Authored]
    public bool Springs { get; set; } = true;

    /// <summary>
    /// For what costs the player something: of quick taps, it hears only one, if the first was on it, and only once its price has
    /// stood there long enough to be seen. Whoever was tapping there when the price came or changed has to pause first.
    /// </summary>
    [Authored]
    public bool Once { get; set; }

    /// <summary>The second half of a double tap is never meant for what has just come under the finger.</summary>
    private bool IsEcho => Stage.Pointer.FirstHalf is { } first && _shownSince >= first;

    public void OnPointerDown()
    {
        if (!Interactable || !Springs)
            return;
        _motion?.Stop();
        _motion = SqueezeTo(Pressed, PressSeconds);
    }

    public void OnPointerUp()
    {
        if (Transform.Squeeze == 1 && _motion is null or { IsDone: true })
            return;
        _motion?.Stop();
        _motion = Stage.Tweens.Sequence(Object)
            .Append(SqueezeTo(Sprung, ReleaseSeconds * 0.55f))
            .Append(SqueezeTo(1, ReleaseSeconds * 0.45f, Ease.InOutSine));
    }

    public void OnPointerClick()
    {
        if (Once ? !TakeSeries() : IsEcho)
            return;
        if (!Interactable)
        {
            Refused?.Invoke();
            return;
        }

        if (Sound.Length > 0)
            Stage.Audio.Sounds.Play(Sound);
        OnClick();
    }

    protected abstract void OnClick();

    /// <summary>Makes sure that touches land here, whatever the object looks like.</summary>
    protected override void OnCreated()
    {
        if (Object.Graphic is { } graphic)
            graphic.Touch = true;
        else if (!CatchesBelow(Object))
            Object.Add<TouchArea>();
        if (Once)
            _price = Object.GetOrAdd<SeenPrice>();
    }

    protected override void OnEnabled() => _shownSince = Stage.Time.RealNow;

    protected override void OnDisabled()
    {
        _motion?.Stop();
        _motion = null;
        Transform.Squeeze = 1;
    }

    /// <summary>
    /// Whoever was too fast for a price that they had come for taps again at once, and means it. One that has come under a tapping
    /// finger waits until the finger has paused.
    /// </summary>
    private bool TakeSeries()
    {
        var taps = Stage.Pointer.Rhythm;
        if (!taps.IsInSeries)
            _openSeries = taps.Series;
        if (_openSeries != taps.Series || _price is { } price && (price.HasComeAfter(taps.Since) || !price.WasSeenBefore(taps.PressedAt)))
            return false;
        _openSeries = 0;
        return true;
    }

    private static bool CatchesBelow(SceneObject sceneObject)
    {
        foreach (var child in sceneObject.Children)
        {
            if (child.Graphic is { Touch: true } || CatchesBelow(child))
                return true;
        }

        return false;
    }

    private Tween SqueezeTo(float to, float seconds, Ease ease = Ease.OutQuad) => Transform.SqueezeTo(to, seconds, ease);
}
