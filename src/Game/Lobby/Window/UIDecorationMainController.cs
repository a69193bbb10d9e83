using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Lobby.Buttons;
using Quillo.Game.Lobby.Finished;
using Quillo.Game.Lobby.Looks;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sounds;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Window;

/// <summary>
/// The home's window, which lies over the room: the pins of what can be furnished, the ways to choose and pay it, and the
/// buttons to everything else.
/// </summary>
public sealed partial class UIDecorationMainController : UIWindowController, IHomeWindow, IUpdate
{
    private const float StepAsideSeconds = 0.12f;

    /// <summary>So long newcomers look at what they have just paid for before they hear of the next pins.</summary>
    private const float SecondsBeforePins = 0.8f;

    private HomeLobby _lobby = null!;
    private HomeLooks _looks = null!;
    private HomeStreet _street = null!;
    private HomeBroom _broom = null!;
    private RoomShow _show = null!;
    private RoomCelebration _celebration = null!;
    private HomeBubbles _bubbles = null!;
    private UIBubbleOperationPanel _buildPanel = null!;
    private UIItemGroup _styles = null!;
    private Routine? _finish;
    private bool _isBroomUnseen;
    private bool _isArriving;
    private bool _hasNewPins;
    private bool _hasViewChanged;
    private float _quietSeconds;

    /// <summary>The home's window while it is open.</summary>
    public static UIDecorationMainController? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindow<UIDecorationMainController>() is { IsOpen: true } home ? home : null;

    /// <summary>Nothing lies over the home, and the player is neither busy with a place in it nor leaving.</summary>
    public bool IsInFront => !IsCelebrating && !IsFurnishing && !IsInMoment && !Main.Game.IsLeaving && !Manager<UIManager>.Instance.IsCovered(this);

    /// <summary>The player is busy with a place, and the buttons around the room are away.</summary>
    public bool IsFurnishing => _buildPanel.IsShown || _styles.IsShown || _looks.IsShown;

    /// <summary>The way to the restaurants, from which rewards of a level come.</summary>
    public SceneObject PlayButton => GetItem("PlayButton")!;

    /// <summary>The way to the Food Street; null when the player is there.</summary>
    public SceneObject? StreetButton => Object.Find("MsgUI/" + LobbyButtons.Street);

    /// <summary>One came flying in this visit.</summary>
    public bool HasNewButton => _lobby.HasArrival;

    /// <summary>The room is being swept, or a new piece is looked at; what is said of it follows.</summary>
    public bool IsInMoment => _moment is { IsDone: false };

    /// <summary>A finished room shows how it came to be.</summary>
    private bool IsCelebrating => _finish is { IsDone: false };

    private static Room? Room => GlobalSystem<RoomManager>.Instance.GetCurrentRoom();

    private static RoomLevel? Level => GlobalSystem<LevelManager>.Instance.CurrentRoomLevel;

    /// <summary>The place to which a boost flies: cupcakes to their machine, the others to the store. Newcomers have neither yet.</summary>
    public Vector2 ShelfOf(BoostTypeEnum boost) =>
        (boost == BoostTypeEnum.E_SmallFood ? _lobby.PlaceOf(HourlyBonusButton.Name) : null)
        ?? _lobby.PlaceOf(LobbyButtons.Store)
        ?? PlayButton.Transform.Position;

    /// <summary>Whether the buttons around the room answer now. When not, the broom waves: it comes first.</summary>
    public bool IfCanClickButton()
    {
        if (!HomeGuides.IsCleaningFirst)
            return true;
        GetItem<Animator>("CleanButton/PlaceBg")!.Play("wave");
        return false;
    }

    /// <summary>Windows over the room hide its buttons and counters, and show them again when they close.</summary>
    public void ShowRoomInfo(bool show, bool ignoreCurrency = false)
    {
        if (show && (_styles.IsShown || _buildPanel.IsShown || Level is { IsCelebrationDue: true }))
            return;
        _lobby.Show(show);
        _street.Show(show);
        ShowNextLevel();
        GetItem("CleanButton")!.SetActive(show && Level is { IsCleaned: false });
        if (show)
            _looks.Hide(Room);
        if (!ignoreCurrency)
            ShowCounters(show);
    }

    /// <summary>Names the level to which the button for playing leads.</summary>
    public void ShowNextLevel()
    {
        GetItem<Label>("PlayButton/Text")!.Text = LevelRoad.PlayText;
        GetItem<Image>("PlayButton/Icon")!.Sprite = Stage.Assets.Sprite($"LobbyAtlas/play-{LevelRoad.Restaurant}", nameof(UIDecorationMainController));
    }

    /// <summary>The room is furnished: the player sees what became of it, and gets its reward, once, and a photo.</summary>
    public void ActionWhenFinishRoomAnimator(RoomLevel level)
    {
        if (IsCelebrating)
            return;
        ShowRoomInfo(false);
        _finish = StartRoutine(_celebration.Run(level));
    }

    /// <summary>For developers: gives the room's reward at once, and as often as they like.</summary>
    public static void DebugFinishRoomReward()
    {
        if (Level is { } level)
            RoomCelebration.Reward(level, closed: null);
    }

    /// <summary>For developers: takes the buttons on the left away, or brings them back.</summary>
    public void DebugSetCookingVisible() => GetItem("LeftUI")!.SetActive(!GetItem("LeftUI")!.ActiveSelf);

    /// <summary>Shows the drawing of the room, in which the player changes styles and sees what comes later.</summary>
    public void EnterBubbleTree()
    {
        if (Room is not { } room || Level is not { } level)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_HOME_ROOM_DRAWING_ENTER);
        UIGuidePortraitController.HideGuide();

        // Whoever has found the way is not shown it any more.
        IsFirst(WayToLooks);
        if (_buildPanel.IsShown)
            CloseBuildPanel();
        ShowRoomInfo(false);
        _looks.Show(room, level);
        if (IsFirst("BubbleTree_InGuide"))
            Guides.TryShowNormalGuide("&key.UI_Roomdrawings_Guide_msg2");
    }

    public void BackBubbleTree()
    {
        ShowRoomInfo(true);
        _bubbles.ShowAll(true);
    }

    /// <summary>There is nothing behind the home; a choice that is open is given up first.</summary>
    public override bool OnBack()
    {
        if (IsCelebrating)
            _show.Skip();
        else if (_styles.IsShown)
            _styles.OnBack();
        else if (_buildPanel.IsShown)
            CloseBuildPanel();
        else if (_looks.IsShown)
            BackBubbleTree();
        else
            return _lobby.CloseMenu();
        return true;
    }

    public void Update()
    {
        if (_hasViewChanged)
            PlaceBubbles();
        StepAside();
        PointAtCleaning();
        _hasNewPins |= _bubbles.LayOut();
        if (!_hasNewPins || _isArriving || !IsInFront || EffectManager.IsFlying)
            _quietSeconds = 0;
        else if ((_quietSeconds += Stage.Time.Delta) >= SecondsBeforePins)
            PointAtPins();
        _lobby.Tick(Stage.Time.Delta);
        _street.Tick(Stage.Time.Delta);
        RemindOfPins();
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        Object.Add<ClipAfterBreak>();
        _bubbles = new HomeBubbles(GetItem("ScreenOrigin/FurniturePointButton")!, OnBubble);
        _buildPanel = new UIBubbleOperationPanel(GetItem("BuildPanel")!);
        _styles = new UIItemGroup(GetItem("SelectUI")!, OnStyleEvent);
        GetItem<RoomTouch>("RoomTouch")!.Tapped += OnRoomTapped;
        BindEvent("BuildPanel/CloseBuild", _ => CloseBuildPanel());
        BindEvent("CleanButton", _ => OnButtonClean());
        BindEvent("PlayButton", _ => OnButtonPlay());
        _lobby = new HomeLobby(Object, IsFree, IfCanClickButton);
        _street = new HomeStreet(Object);
        _looks = new HomeLooks(GetItem("DisplayAll")!, OnLooksPiece, BackBubbleTree);
        _broom = new HomeBroom(GetItem("EffectClean")!);
        _show = new RoomShow(GetItem("RoomShow")!, place => ShowStars(Stage.UiCamera.ToWorld(place)));
        _celebration = new RoomCelebration(this, _show);
    }

    protected override void OnEnabled()
    {
        Stage.Screen.Resized += OnViewChanged;
        Manager<EventManager>.Instance.Subscribe<BundleMendedEvent>(OnMended);
    }

    protected override void OnDisabled()
    {
        Stage.Screen.Resized -= OnViewChanged;
        Manager<EventManager>.Instance.Unsubscribe<BundleMendedEvent>(OnMended);
    }

    protected override void OnOpenWindow()
    {
        _isArriving = Manager<ClientMgr>.Instance is var client && client.CreateWorldController();
        if (_isArriving)
            client.WorldController!.Object.Add<Homecoming>().Begin(client.WorldController, pointsAtCleaning: true);
        Level?.UpdateCurrentOpenNode();
        _bubbles.Update(Room, Level);
        ShowRoomInfo(true);
        CurrencyUtils.StaticUpdate();
        if (Level is { IsCelebrationDue: true } level)
            ActionWhenFinishRoomAnimator(level);
        _isBroomUnseen |= !_isArriving;
        PointAtCleaning();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (_styles.IsShown)
            _styles.OnSelectionCancel();
        _looks.Hide(Room);
        UIGuidePortraitController.HideGuide();
        CurrencyUtils.Close(destroy);
    }

    /// <summary>Behind a window, the home's own buttons and pins would show through between its buttons.</summary>
    private void StepAside()
    {
        var step = Stage.Time.Delta / StepAsideSeconds;
        Object.Alpha = Math.Clamp(Object.Alpha + (Manager<UIManager>.Instance.IsVeiled(this) ? -step : step), 0, 1);
    }

    /// <summary>The pins follow in the next frame: by then the room's camera knows the new size, too.</summary>
    private void OnViewChanged() => _hasViewChanged = true;

    /// <summary>The room may have got its places only now.</summary>
    private void OnMended(BundleMendedEvent mended) => OnViewChanged();

    /// <summary>The room looks different in a window of another shape.</summary>
    private void PlaceBubbles()
    {
        _hasViewChanged = false;
        _bubbles.Update(Room, Level);
        if (_buildPanel.IsShown || _styles.IsShown || IsCelebrating)
            _bubbles.ShowAll(false);
        if (_looks.IsShown && Room is { } room)
            _looks.Place(room);
        if (_buildPanel.IsShown)
            _buildPanel.Place();
    }

    private void OnButtonPlay()
    {
        if (IfCanClickButton() && !HomeStreet.TellOfEnd(GoOnCooking))
            GoOnCooking();
    }

    private static void GoOnCooking()
    {
        HomeGuides.Finish(GuideId.FirstClickGotoTinyGame);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_HOME_LEVEL_LIST);
        CookingDataUtils.OpenCookingStart(-1);
    }

    private void ShowCounters(bool show)
    {
        CurrencyUtils.Show(show, show, show);

        // What was open before the home came lies below it, out of reach.
        if (CurrencyUtils.InsUi is { } bar && bar.CanvasOffset < CanvasOffset)
            Manager<UIManager>.Instance.Root.SetCanvasOrder(bar);
    }

    /// <summary>Buttons keep off the places that can be furnished, and off their pins.</summary>
    private bool IsFree(Rect world) => !_bubbles.Touch(Room, world);

    private void OnRoomTapped(Vector2 place)
    {
        _autoGuideTipDelta = 0;
        if (IsCelebrating)
        {
            _show.Skip();
            return;
        }

        SetBubbleGuideTipVisible(false, "", checkRes: false);
        if (_buildPanel.IsShown)
        {
            if (_buildPanel.OnTapped(Stage.UiCamera.ToWorld(place)))
                return;
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
            CloseBuildPanel();
        }
        else if (!_styles.IsShown && !_looks.IsShown && Room is { } room)
        {
            if (room.TapDweller(place))
                Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_tap);
            else if (Level is { IsCleaned: true })
                ChoosePiece(place);
        }
    }

    private void ChoosePiece(Vector2 place)
    {
        Stage.Log.Info($"click screen:({place.X}, {place.Y})");
        if (Room?.TapTest(place) is { } node)
            ShowNodeItems(node.Cfg);
    }
}
