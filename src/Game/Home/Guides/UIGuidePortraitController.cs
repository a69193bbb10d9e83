using Microsoft.Xna.Framework;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Rows;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Game.Home.Guides;

/// <summary>
/// Darkens the home but for a hole, through which taps go to what the guide means. The hand waves to whoever taps elsewhere; a
/// few such taps, or one where no hand asks for anything, and the guide goes, to come again another time.
/// </summary>
public sealed class UIGuidePortraitController : UIWindowController, IUpdate
{
    /// <summary>As much as most pieces of furniture reach to each side.</summary>
    private const float HalfOfPiece = 130;

    private readonly StrayTaps _strayTaps = new();
    private HoleMask _mask = null!;
    private Color _veil;
    private GuideHand _hand = null!;
    private SceneObject _npcTips = null!;

    /// <summary>The sign that a tap goes on.</summary>
    private SceneObject _more = null!;
    private SceneObject _smallTip = null!;
    private Action? _normalGuideCallback;

    /// <summary>Lays out what stands by the hole.</summary>
    private Action? _arrange;
    private Vector2 _arrangedAt;

    private static GuideSubSystem Guides => GlobalSystem<GuideSubSystem>.Instance;

    private static UIGuidePortraitController? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindow<UIGuidePortraitController>() is { IsOpen: true } window ? window : null;

    /// <summary>What is being pointed at, or null.</summary>
    public static SceneObject? Target => Opened?._mask.Target;

    public static bool IsPointingAt(SceneObject target) => Target == target;

    /// <summary>Points at a target, unless the player knows the guide already.</summary>
    public static bool TryShowGuide(SceneObject target, GuideId guide, bool showArrow = false)
    {
        if (Guides.IsFinished(guide) || !Manager<UIManager>.Instance.IsInReach(target) || Open() is not { } window)
            return false;
        window.ShowGuide(target, GlobalSystem<DataVisiter>.Instance.GetTableGuide((int)guide)?.en, showArrow);
        Guides.SetShowingGuide(guide);
        return true;
    }

    /// <summary>Shows a tip that belongs to no guide.</summary>
    public static bool TryShowGuideWithTip(
        SceneObject? target, string i18nKey, Vector2 offset, bool isSmallTip, bool showArrow = false)
    {
        if (target is null || !Manager<UIManager>.Instance.IsInReach(target) || Open() is not { } window)
            return false;
        window.ShowTip(target, i18nKey, offset, isSmallTip, showArrow);
        return true;
    }

    /// <summary>Says something without pointing anywhere, until the player taps.</summary>
    /// <param name="key">The text.</param>
    /// <param name="callback">What follows.</param>
    /// <param name="piece">The place in the world of a piece that it speaks of: nothing is darkened then, and the words stand beside it.</param>
    public static bool TryShowNormalGuide(string key, Action? callback, Vector2? piece = null)
    {
        if (Open() is not { } window)
            return false;
        window._normalGuideCallback = callback;
        window._mask.CloseHole();
        window.Say(window._npcTips, key);
        window._more.SetActive(true);
        window._npcTips.Transform.LocalPosition = Vector2.Zero;
        if (piece is not { } world)
            return true;
        window._mask.Color = Color.Transparent;
        var middle = window._mask.Transform.ToLocal(world);
        window._npcTips.Transform.LocalPosition = SpeakerPlace.Find(
            window._mask.Transform.Size, new Rect(middle, middle).Grown(HalfOfPiece), window._npcTips.Transform.Size);
        return true;
    }

    public static void HideGuide()
    {
        Manager<UIManager>.Instance.CloseWindow(UINameConst.UIGuidePortrait, destroy: false);
        if (Guides.IsShowingGuide())
            Guides.ClearShowingGuide();
    }

    public static void TryHideGuideWithSmallTip()
    {
        if (Opened is { _smallTip.ActiveSelf: true })
            Manager<UIManager>.Instance.CloseWindow(UINameConst.UIGuidePortrait, destroy: true);
    }

    /// <summary>What is pointed at may still be flying in. When it goes, or a window covers it, the guide goes as well.</summary>
    public void Update()
    {
        if (_mask.Target is { } target && !Manager<UIManager>.Instance.IsInReach(target))
        {
            HideGuide();
            return;
        }

        if (_mask.HoleCentre != _arrangedAt)
            Arrange();
    }

    public override bool OnBack()
    {
        Dismiss();
        return true;
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = IsPlayDefaultCloseAudio = false;
        _mask = GetItem<HoleMask>("Mask")!;
        _veil = _mask.Color;
        _hand = new GuideHand(GetItem("Arrow")!);
        _npcTips = GetItem("UIGuideNPC")!;
        _more = GetItem("UIGuideNPC/BgImage/Sheet/More")!;
        _smallTip = GetItem("UI_Guide")!;
        _mask.Pressed += (_, point) => OnPressed(point);
    }

    /// <summary>The window is used again and again: nothing of the last guide may stay.</summary>
    private static UIGuidePortraitController? Open()
    {
        if (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIGuidePortrait) is not UIGuidePortraitController window)
            return null;
        window._strayTaps.Appear(window.Stage.Time.RealNow);
        window._strayTaps.Forget();
        window._normalGuideCallback = null;
        window._arrange = null;
        window._hand.Hide();
        window._mask.Color = window._veil;
        foreach (var part in new[] { window._npcTips, window._smallTip, window._more })
            part.SetActive(false);
        return window;
    }

    /// <summary>A tap on the hand means what it shows, and so does one on what stands out of the hole.</summary>
    private void OnPressed(Vector2 point)
    {
        var place = _mask.Transform.ToWorld(point);
        if ((_hand.Covers(place) || _mask.IsOnTarget(place)) && (_mask.Target?.GetInTree<Button>() ?? _mask.Target?.GetAbove<Button>()) is { } meant)
        {
            meant.OnPointerClick();
            return;
        }

        if (_strayTaps.IsTooSoon(Stage.Time.RealNow))
            return;
        _hand.Wave();
        if (_hand.IsShown && !_strayTaps.Add())
            return;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_tap_bubble);
        Dismiss();
    }

    private void Dismiss()
    {
        var callback = _normalGuideCallback;
        _normalGuideCallback = null;
        HideGuide();
        callback?.Invoke();
    }

    private void ShowGuide(SceneObject target, string? key, bool showArrow)
    {
        _mask.OpenHole(target);
        if (key is not null)
            Say(_npcTips, key);
        ShowHand(showArrow);
        _arrange = PlaceSpeaker;
        Arrange();
    }

    private void ShowTip(SceneObject target, string key, Vector2 offset, bool isSmallTip, bool showArrow)
    {
        _mask.OpenHole(target);
        var tip = isSmallTip ? _smallTip : _npcTips;
        Say(tip, key);
        ShowHand(showArrow);
        _arrange = isSmallTip ? () => tip.Transform.LocalPosition = _mask.HoleCentre + offset : PlaceSpeaker;
        Arrange();
    }

    private void PlaceSpeaker() =>
        _npcTips.Transform.LocalPosition = SpeakerPlace.Find(_mask.Transform.Size, _mask.FindSubject().With(_hand.Covered), _npcTips.Transform.Size);

    private void Arrange()
    {
        _arrangedAt = _mask.HoleCentre;
        _hand.PointAt(_arrangedAt, _mask.Transform.Size, fromLeft: true);
        _arrange?.Invoke();
    }

    private void ShowHand(bool visible)
    {
        if (visible)
            _hand.Show();
    }

    private void Say(SceneObject bubble, string key)
    {
        bubble.SetActive(true);
        bubble.GetInTree<Label>()!.Text = key;
    }
}
