using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Guides;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Lobby.Window;

/// <summary>Tells what a place costs; the player drags a plate with the furniture onto it to buy.</summary>
public sealed class UIBubbleOperationPanel : UISceneObjectWrapper
{
    private const string Right = "BuildInteractableGoup/BuildTouchInformationGroup";
    private const string Left = Right + "Invert";
    private const string Origin = "/TouchPointOrigin/";
    private const float HoleRadius = 150;
    private const float HandSeconds = 2;

    /// <summary>How near the card comes to the edge of the screen.</summary>
    private const float Margin = 16;

    /// <summary>The counters lie along the upper edge, and the plate is a little higher than its card.</summary>
    private const float UpperMargin = 88;

    private static readonly Vector2 Largest = new(96, 84);

    private readonly SceneObject _object;
    private readonly Dictionary<string, UIItemData> _prices = [];
    private Action<bool>? _onConfirm;
    private Action? _onOver;
    private Func<Vector2> _findPlace = static () => Vector2.Zero;
    private string _group = Right;
    private GuideId _currentGuideId;
    private Tween? _currentAnimGuide;
    private bool _isWayShown;

    public UIBubbleOperationPanel(SceneObject panel)
        : base(panel)
    {
        _object = panel;
        foreach (var group in new[] { Left, Right })
        {
            var price = group + Origin + "InformationGroup/PriceGroup/";
            _prices[group] = new UIItemData(GetItem<Image>(price + "Icon"), GetItem<Label>(price + "NumberText"));
            var plate = GetItem<DragItem>(group + Origin + "MiddleImage")!;
            plate.Target = Target;
            plate.Dropped += OnDropped;
            plate.Tapped += ShowWay;
            plate.OverTargetChanged += over =>
            {
                Target.Get<Animator>()?.Play(over ? "snap" : "turn");
                GuideHand.SetActive(_isWayShown && !over);
                if (over)
                    _onOver?.Invoke();
            };
        }
    }

    public bool IsShown => _object.ActiveSelf;

    private SceneObject GuideHand => GetItem("GuidePoint")!;

    private SceneObject Target => GetItem("BuildInteractableGoup/TargetFrame")!;

    /// <summary>Opens over a place; the label goes to the side that has more room.</summary>
    /// <param name="findPlace">Tells the middle of the place in the world, which is another one when the window changes its shape.</param>
    /// <param name="icon">What lies on the plate.</param>
    /// <param name="cost">What the player will pay.</param>
    /// <param name="name">What it is called, in the player's language.</param>
    /// <param name="onConfirm">Hears of each drop, on the place or beside it.</param>
    /// <param name="onOver">Runs whenever the plate comes over the place.</param>
    public void Open(Func<Vector2> findPlace, Sprite icon, ItemData cost, string name, Action<bool> onConfirm, Action? onOver = null)
    {
        _object.SetActive(true);
        (_findPlace, _onConfirm, _onOver) = (findPlace, onConfirm, onOver);
        foreach (var group in _prices.Keys)
            SetInfo(group, icon, cost, name);
        var guide = GlobalSystem<GuideSubSystem>.Instance.GetShowingGuideId();
        _currentGuideId = guide is GuideId.FirstDragBubble or GuideId.SecondDragBubble ? guide : GuideId.None;
        _isWayShown = _currentGuideId != GuideId.None;
        Place();
    }

    /// <summary>Lays everything out around the place.</summary>
    public void Place()
    {
        var group = GetItem("BuildInteractableGoup")!;
        group.Transform.Position = _findPlace();
        Target.Transform.LocalPosition = Vector2.Zero;
        Manager<UIManager>.Instance.Root.FitUIPos(Target.Transform);
        _group = group.Transform.LocalPosition.X < 0 ? Right : Left;
        GetItem(Right)!.SetActive(_group == Right);
        GetItem(Left)!.SetActive(_group == Left);
        GetItem<HoleMask>("Mask")!.OpenHole(Target, HoleRadius);
        FitInfo();
        MoveHand();
    }

    /// <summary>Whoever taps the card or the frame wants the piece, and does not know yet that it is dragged.</summary>
    /// <returns>Whether anything of the panel lies there.</returns>
    public bool OnTapped(Vector2 world)
    {
        if (!Target.Transform.Contains(world) && !GetItem(_group + Origin + "InformationGroup")!.Transform.Contains(world))
            return false;
        ShowWay();
        return true;
    }

    /// <summary>A hand that showed how to drag has been of no use, and comes again the next time.</summary>
    public void Hide()
    {
        if (_currentGuideId != GuideId.None)
            GlobalSystem<GuideSubSystem>.Instance.ClearShowingGuide();
        _currentGuideId = GuideId.None;
        _currentAnimGuide?.Stop();
        _object.SetActive(false);
    }

    private void ShowWay()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_tap);
        _isWayShown = true;
        MoveHand();
    }

    /// <summary>A hand goes from the plate to the frame, again and again.</summary>
    private void MoveHand()
    {
        GuideHand.SetActive(_isWayShown);
        _currentAnimGuide?.Stop();
        if (!_isWayShown)
            return;
        var (from, to) = (GetItem(_group + Origin + "MiddleImage")!.Transform.Position, Target.Transform.Position);
        _currentAnimGuide = _object.Stage.Tweens
            .Number(0, 1, HandSeconds, way => GuideHand.Transform.Position = Vector2.Lerp(from, to, way), Ease.InOutQuad, _object)
            .Repeat();
    }

    /// <summary>Beside a place at the edge, the card moves back into the window, and takes its plate along.</summary>
    private void FitInfo()
    {
        var origin = GetItem(_group + "/TouchPointOrigin")!.Transform;
        var card = GetItem(_group + Origin + "InformationGroup")!.Transform;
        origin.LocalPosition = Vector2.Zero;
        var (place, inOrigin) = (card.Position, card.LocalPosition);
        if (!Manager<UIManager>.Instance.Root.FitUIPos(card, UpperMargin, Margin, Margin, Margin))
            return;
        origin.Position += card.Position - place;
        card.LocalPosition = inOrigin;
    }

    private void SetInfo(string group, Sprite icon, ItemData cost, string name)
    {
        var info = group + Origin + "InformationGroup/";
        var owned = GlobalSystem<UserData>.Instance.GetRes(cost.Id);
        RoomPictures.Fit(GetItem<Image>(group + Origin + "MiddleImage/IconImage")!, icon, Largest);
        GetItem<Label>(info + "TitleText")!.Text = name;
        _prices[group].SetData(cost, redIfLack: true);
        GetItem<Label>(info + "Owned")!.Text = Manager<LocalizationManager>.Instance
            .GetLocalizedStringWithFormat("&key.UI_you_have", Utils.FormatNumber(owned));
    }

    private void OnDropped(bool hit)
    {
        if (hit)
        {
            if (_currentGuideId != GuideId.None)
                GlobalSystem<GuideSubSystem>.Instance.SetFinished(_currentGuideId);
            Hide();
        }

        _onConfirm?.Invoke(hit);
    }
}
