using Microsoft.Xna.Framework;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.UI.Windows;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Game.Home.Guides;

/// <summary>
/// Darkens the screen but for a hole, points there and says a word. The player is never caught in it: a few taps beside the
/// hole end whatever shows, and so does the back key.
/// </summary>
public sealed class GuideOverlay : Behaviour
{
    private const int TapsToLeave = 3;
    private const float WordsFromHole = 110;

    /// <summary>So near the right or the lower edge, the hand comes from the other side.</summary>
    private const float HandWidth = 90;

    /// <summary>The radius of the ring as it is drawn.</summary>
    private const float DrawnCircle = 100;

    private HoleMask _mask = null!;
    private Color _veil;
    private GuideLook _look = new();
    private SceneObject _circle = null!;
    private SceneObject _arrow = null!;
    private SceneObject _words = null!;
    private SceneObject _more = null!;
    private int _tapsOutside;

    /// <summary>Tells whether a tap was in the hole, and where in the world.</summary>
    public event Action<bool, Vector2>? Tapped;

    /// <summary>The player wants to be left alone.</summary>
    public event Action? Dismissed;

    /// <summary>What is shown can't be done without: the back key changes nothing.</summary>
    public bool IgnoresBackKey { get; set; }

    /// <summary>What the hand shows is two quick taps.</summary>
    public bool AsksForTwoTaps => _look.TapsTwice;

    public bool HasMask => Object.ActiveSelf && _mask.Object.ActiveSelf;

    /// <summary>Makes one that is hidden, in front of all windows.</summary>
    public static GuideOverlay Make(Action<bool, Vector2> tapped, Action dismissed)
    {
        var root = Manager<UIManager>.Instance.Root;
        var made = root.Stage.Templates.Make("UI/Basic/GuideOverlay", root.Object)!.Get<GuideOverlay>()!;
        made.Tapped += tapped;
        made.Dismissed += dismissed;
        made.Hide();
        return made;
    }

    /// <summary>Shows a hole with a hand.</summary>
    /// <param name="place">The hole's middle in the world.</param>
    /// <param name="radius">0 for no hole.</param>
    /// <param name="hasArrow">Whether a hand taps there; without one, a sign tells that any tap goes on.</param>
    /// <param name="key">The text of what is said; empty for nothing.</param>
    /// <param name="look">What else is seen there.</param>
    public void Show(Vector2 place, float radius, bool hasArrow, string key, GuideLook? look = null)
    {
        (_look, _tapsOutside) = (look ?? new GuideLook(), 0);
        Object.SetActive(true);
        _mask.Object.SetActive(true);
        var centre = _mask.Transform.ToLocal(place);
        _mask.Color = _look.IsTransparent ? Color.Transparent : _veil;
        _mask.OpenHole(centre, radius);
        _arrow.SetActive(hasArrow);
        if (hasArrow)
            _arrow.Get<Animator>()!.Play(_look.TapsTwice ? "twice" : "tap");
        _arrow.Transform.LocalPosition = centre;
        var room = (_mask.Transform.Size / 2) - new Vector2(HandWidth);
        _arrow.Transform.Scale = new Vector2(_look.ArrowPointFromLeft2Right || centre.X > room.X ? -1 : 1, centre.Y < -room.Y ? -1 : 1);
        _more.SetActive(!hasArrow);
        _circle.SetActive(_look.HasCircle && radius > 0);
        _circle.Transform.LocalPosition = centre;
        _circle.Transform.Scale = new Vector2(radius / DrawnCircle);
        Say(key, centre.Y < 0 ? centre.Y + radius + WordsFromHole : centre.Y - radius - WordsFromHole);
    }

    /// <summary>Only says something; taps go where they always go.</summary>
    public void ShowWords(string key)
    {
        Object.SetActive(key.Length > 0);
        _mask.Object.SetActive(false);
        _arrow.SetActive(false);
        _circle.SetActive(false);
        _more.SetActive(false);
        Say(key, y: 0);
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnCreated()
    {
        _mask = Object.Find("Mask")!.Get<HoleMask>()!;
        _veil = _mask.Color;
        _arrow = Object.Find("Arrow")!;
        _circle = Object.Find("Circle")!;
        _words = Object.Find("Words")!;
        _more = _words.Find("BgImage/Sheet/More")!;
        _mask.Pressed += OnPressed;
    }

    protected override void OnEnabled() => BackEventManager.Subscribe(OnBack, priority: -1, nameof(GuideOverlay));

    protected override void OnDisabled() => BackEventManager.UnSubscribe(OnBack, priority: -1);

    private void Say(string key, float y)
    {
        _words.SetActive(key.Length > 0);
        if (key.Length == 0)
            return;
        _words.GetInTree<Label>()!.Text = key;
        _words.Transform.LocalPosition = new Vector2(0, y);
        Manager<UIManager>.Instance.Root.FitUIPos(_words.Transform, 20, 20, 0, 0);
    }

    private void OnPressed(bool isInHole, Vector2 point)
    {
        isInHole |= _look.CanTouchAnywhere;
        Tapped?.Invoke(isInHole, _mask.Transform.ToWorld(point));
        if (!isInHole && Object.ActiveSelf && ++_tapsOutside >= TapsToLeave)
            Dismissed?.Invoke();
    }

    private bool OnBack()
    {
        if (!IgnoresBackKey)
            Dismissed?.Invoke();
        return true;
    }
}
