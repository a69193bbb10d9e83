using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.UI.Windows;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Game.Home.Guides;

/// <summary>
/// Darkens the screen but for what it means, points there and says a word. Taps beside it let the hand wave; a few of them end
/// whatever shows, and so does the back key.
/// </summary>
public sealed class GuideOverlay : Behaviour, IUpdate
{
    private readonly StrayTaps _strayTaps = new();
    private HoleMask _mask = null!;
    private Color _veil;
    private GuideLook _look = new();
    private SceneObject _frame = null!;
    private GuideHand _hand = null!;
    private SceneObject _words = null!;
    private SceneObject _more = null!;
    private (Vector2 Centre, Vector2 Size) _arrangedAround;

    /// <summary>Tells whether a tap meant what is shown.</summary>
    public event Action<bool>? Tapped;

    /// <summary>The player wants to be left alone.</summary>
    public event Action? Dismissed;

    /// <summary>What is shown can't be done without: neither taps beside it nor the back key end it.</summary>
    public bool Stays { get; set; }

    /// <summary>What the hand shows is two quick taps.</summary>
    public bool AsksForTwoTaps => _look.TapsTwice;

    public bool HasMask => Object.ActiveSelf && _mask.Object.ActiveSelf;

    /// <summary>Makes one that is hidden, in front of all windows.</summary>
    public static GuideOverlay Make(Action<bool> tapped, Action dismissed)
    {
        var root = Manager<UIManager>.Instance.Root;
        var made = root.Stage.Templates.Make("UI/Basic/GuideOverlay", root.Object)!.Get<GuideOverlay>()!;
        made.Tapped += tapped;
        made.Dismissed += dismissed;
        made.Hide();
        return made;
    }

    /// <summary>Shows one thing with a hand, as large as it is.</summary>
    /// <param name="target">The thing; null for nothing.</param>
    /// <param name="hasArrow">Whether a hand taps there; without one, a sign tells that any tap goes on.</param>
    /// <param name="key">The text of what is said; empty for nothing.</param>
    /// <param name="look">What else is seen there.</param>
    public void Show(SceneObject? target, bool hasArrow, string key, GuideLook? look = null)
    {
        Begin(look);
        if (target is null)
            _mask.OpenHole(Vector2.Zero, 0);
        else
            _mask.OpenHole(target);
        Complete(hasArrow, key);
    }

    /// <summary>Shows a round place.</summary>
    /// <param name="place">Its middle in the world.</param>
    /// <param name="radius">Its radius.</param>
    /// <param name="key">The text of what is said; any tap goes on.</param>
    /// <param name="look">What else is seen there.</param>
    public void Show(Vector2 place, float radius, string key, GuideLook? look = null)
    {
        Begin(look);
        _mask.OpenHole(_mask.Transform.ToLocal(place), radius);
        Complete(hasArrow: false, key);
    }

    /// <summary>Only says something; taps go where they always go.</summary>
    /// <param name="key">The text; empty for nothing.</param>
    /// <param name="surroundings">The part of the world that the words leave free.</param>
    public void ShowWords(string key, Rect surroundings)
    {
        Object.SetActive(key.Length > 0);
        _mask.Object.SetActive(false);
        _frame.SetActive(false);
        _more.SetActive(false);
        _hand.Hide();
        Say(key);
        _words.Transform.LocalPosition = SpeakerPlace.Find(Object.Transform.Size, ToLocal(surroundings), _words.Transform.Size);
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>What is shown may still be flying in, or growing.</summary>
    public void Update()
    {
        if (HasMask && (_mask.HoleCentre, _mask.HoleSize) != _arrangedAround)
            Arrange();
    }

    protected override void OnCreated()
    {
        _mask = Object.Find("Mask")!.Get<HoleMask>()!;
        _veil = _mask.Color;
        _hand = new GuideHand(Object.Find("Arrow")!);
        _frame = Object.Find("Frame")!;
        _words = Object.Find("Words")!;
        _more = _words.Find("BgImage/Sheet/More")!;
        _mask.Pressed += OnPressed;
    }

    protected override void OnEnabled() => BackEventManager.Subscribe(OnBack, priority: -1, nameof(GuideOverlay));

    protected override void OnDisabled() => BackEventManager.UnSubscribe(OnBack, priority: -1);

    private void Begin(GuideLook? look)
    {
        if (!HasMask)
            _strayTaps.Appear(Stage.Time.RealNow);
        _strayTaps.Forget();
        _look = look ?? new GuideLook();
        Object.SetActive(true);
        _mask.Object.SetActive(true);
        _mask.Color = _look.IsTransparent ? Color.Transparent : _veil;
    }

    private void Complete(bool hasArrow, string key)
    {
        if (hasArrow)
            _hand.Show(_look.TapsTwice);
        else
            _hand.Hide();
        _more.SetActive(!hasArrow);
        _frame.SetActive(_look.HasCircle && _mask.HoleRadius > 0);
        Say(key);
        Arrange();
    }

    private void Say(string key)
    {
        _words.SetActive(key.Length > 0);
        if (key.Length > 0)
            _words.GetInTree<Label>()!.Text = key;
    }

    private void Arrange()
    {
        var (centre, size) = _arrangedAround = (_mask.HoleCentre, _mask.HoleSize);
        _hand.PointAt(_look.Button is { IsDestroyed: false } button ? _mask.Transform.ToLocal(button.Transform.Middle) : centre, _mask.Transform.Size, _look.ArrowPointFromLeft2Right);
        _frame.Transform.LocalPosition = centre;
        _frame.Transform.Size = size;
        _words.Transform.LocalPosition = _mask.HoleRadius > 0 || _look.Surroundings != Rect.Nothing
            ? SpeakerPlace.Find(_mask.Transform.Size, FindSubject(), _words.Transform.Size)
            : Vector2.Zero;
    }

    private Rect FindSubject()
    {
        var subject = _mask.FindSubject().With(_hand.Covered);
        return _look.Surroundings == Rect.Nothing ? subject : subject.With(ToLocal(_look.Surroundings));
    }

    private Rect ToLocal(in Rect world) => new(Transform.ToLocal(world.Min), Transform.ToLocal(world.Max));

    private void OnPressed(bool isInHole, Vector2 point)
    {
        var place = _mask.Transform.ToWorld(point);
        var isMeant = isInHole || _mask.IsOnTarget(place) || _hand.Covers(place);
        if (_strayTaps.IsTooSoon(Stage.Time.RealNow) && !(isMeant && _hand.IsShown))
            return;
        Tapped?.Invoke(isMeant || _look.CanTouchAnywhere);
        if (isMeant || _look.CanTouchAnywhere || !HasMask)
            return;
        _hand.Wave();
        if (_strayTaps.Add() && !Stays)
            Dismissed?.Invoke();
    }

    private bool OnBack()
    {
        if (Stays)
            _hand.Wave();
        else
            Dismissed?.Invoke();
        return true;
    }
}
