using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.App.Audio;
using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Home.Finished;
using Quillo.Game.Home.Lobby;
using Quillo.Game.Home.Looks;
using Quillo.Game.Popups;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.CurrencyBar;

namespace Quillo.Game.Home;

/// <summary>
/// The home's window, which lies over the room: the pins of what can be furnished, the ways to choose and pay it, and the
/// buttons to everything else.
/// </summary>
public sealed class UIDecorationMainController : UIWindowController, IUpdate, IApplicationListener
{
    private const float AutoPlayDuration = 30;
    private const float AfterCleaning = 0.5f;
    private const float StarSeconds = 1;
    private const int FirstSelectItemGuide = 9;

    private HomeLobby _lobby = null!;
    private HomeLooks _looks = null!;
    private HomeStreet _street = null!;
    private HomeBroom _broom = null!;
    private RoomShow _show = null!;
    private RoomCelebration _celebration = null!;
    private HomeBubbles _bubbles = null!;
    private UIBubbleOperationPanel _buildPanel = null!;
    private UIItemGroup _styles = null!;
    private float _autoGuideTipDelta;
    private bool _isFinishAnimNow;

    /// <summary>The home's window while it is open.</summary>
    public static UIDecorationMainController? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindow<UIDecorationMainController>() is { IsOpen: true } home ? home : null;

    /// <summary>Nothing lies over the home, and the player is not busy with a place in it.</summary>
    public bool IsInFront => !_isFinishAnimNow && !IsFurnishing && !Manager<UIManager>.Instance.IsCovered(this);

    /// <summary>The player is busy with a place, and the buttons around the room are away.</summary>
    public bool IsFurnishing => _buildPanel.IsShown || _styles.IsShown || _looks.IsShown;

    /// <summary>While it is set, the window shows no words of its own beside the pins.</summary>
    public bool GuideTipLock { get; set; }

    /// <summary>The way to what is needed less often.</summary>
    public SceneObject MenuButton => GetItem("TopUI/IntegrationButton")!;

    /// <summary>The way to the restaurants, from which rewards of a level come, and to which boosts go.</summary>
    public SceneObject PlayButton => GetItem("PlayButton")!;

    /// <summary>The way to the Food Street, once the player has heard of it.</summary>
    public SceneObject? StreetButton => Object.Find("MsgUI/" + LobbyButtons.Street);

    private static GuideSubSystem Guides => GlobalSystem<GuideSubSystem>.Instance;

    private static Room? Room => GlobalSystem<RoomManager>.Instance.GetCurrentRoom();

    private static RoomLevel? Level => GlobalSystem<LevelManager>.Instance.GetRoomLevel(GlobalSystem<LevelManager>.Instance.CurrentInRoomId);

    /// <summary>Windows over the room hide its buttons and counters, and show them again when they close.</summary>
    public void ShowRoomInfo(bool show, bool ignoreCurrency = false)
    {
        if (show && (_styles.IsShown || _buildPanel.IsShown || Level is { IsCelebrationDue: true }))
            return;
        _lobby.Show(show);
        _street.Show(show);
        GetItem<Label>("PlayButton/Text")!.Text = LevelRoad.PlayText;
        GetItem("CleanButton")!.SetActive(show && Level is { IsCleaned: false });
        if (show)
            _looks.Hide(Room);
        if (!ignoreCurrency)
            ShowCounters(show);
    }

    /// <summary>Points at the way to the next level.</summary>
    public void ShowGotoTinyGameGuide()
    {
        if (UIGuidePortraitController.TryShowGuide(PlayButton, GuideId.FirstClickGotoTinyGame, showArrow: true))
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_COLOR_LEVEL_GUIDE_1);
    }

    /// <summary>Shows a word beside one pin.</summary>
    /// <param name="visible">False hides all words.</param>
    /// <param name="key">What it says.</param>
    /// <param name="checkRes">Only beside a place that the player can pay.</param>
    public void SetBubbleGuideTipVisible(bool visible, string key, bool checkRes)
    {
        foreach (var bubble in _bubbles.All)
            bubble.SetGuideTipVisible(false, "");
        if (visible)
            _bubbles.All.FirstOrDefault(bubble => !checkRes || Level?.CheckWatchNode(bubble.GetId()) == LevelError.Success)?.SetGuideTipVisible(true, key);
    }

    /// <summary>The room is furnished: the player sees what became of it, and gets its reward, once, and a photo.</summary>
    public void ActionWhenFinishRoomAnimator(RoomLevel level)
    {
        if (_isFinishAnimNow)
            return;
        _isFinishAnimNow = true;
        ShowRoomInfo(false);
        StartRoutine(_celebration.Run(level));
    }

    /// <summary>Shows the drawing of the room, in which the player changes styles and sees what comes later.</summary>
    public void EnterBubbleTree()
    {
        if (Room is not { } room || Level is not { } level)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_HOME_ROOM_DRAWING_ENTER);
        if (_buildPanel.IsShown)
            CloseBuildPanel();
        ShowRoomInfo(false);
        _bubbles.ShowAll(false);
        _looks.Show(room, level);
        if (IsFirst("BubbleTree_InGuide"))
            Guides.TryShowNormalGuide("&key.UI_Roomdrawings_Guide_msg2");
    }

    public void BackBubbleTree()
    {
        ShowRoomInfo(true);
        _bubbles.ShowAll(true);
    }

    /// <summary>Points at the way to the room's drawing, once, when the player knows how to furnish a place.</summary>
    public bool TryShowEnterBubbleTreeGuide() =>
        !IsFurnishing
        && Guides.IsFinished(FirstSelectItemGuide, checkSave: true)
        && IsFirst("BubbleTree_EnterGuide")
        && Guides.TryShowGuideWithTip(MenuButton, "&key.UI_Roomdrawings_Guide_msg1", Vector2.Zero, isSmallTip: false, radius: 60, showArrow: true);

    /// <summary>Points at the way to the levels of the Food Street, once.</summary>
    public bool TryShowEnterFSCookingGuide() =>
        IsFirst("FSCooking_EnterGuide")
        && Guides.TryShowGuideWithTip(PlayButton, "&key.UI_share_unlock_restaurant_msg", Vector2.Zero, isSmallTip: false, radius: 80, showArrow: true);

    /// <summary>Points at the way to the other rooms when this one is finished and the player has not seen the next.</summary>
    public bool TryShowEnterChapterMapGuide()
    {
        var levels = GlobalSystem<LevelManager>.Instance;
        var room = levels.CurrentInRoomId;
        if (IsFurnishing || Level is not { IsFinished: true } || levels.GetCurrentRoomId(RoomType.Main) == room)
            return false;
        var next = levels.GetNextRoomId(levels.GetChapterIdByRoomId(room), room);
        return DataUtils.IsIdValid(next)
            && levels.GetRoomLevel(next) is { } nextLevel
            && !nextLevel.IsFinishChapterRoom_Enter_Guide()
            && Object.Find("MsgUI/BtnRoomList") is { } button
            && Guides.TryShowGuideWithTip(button, "&key.UI_Special_Tips_New_Room_Unlocked", new Vector2(60, 120), isSmallTip: true);
    }

    /// <summary>There is nothing behind the home; a choice that is open is given up first.</summary>
    public override bool OnBack()
    {
        if (_isFinishAnimNow)
            _show.Skip();
        else if (_styles.IsShown)
            _styles.OnSelectionCancel();
        else if (_buildPanel.IsShown)
            CloseBuildPanel();
        else if (_looks.IsShown)
            BackBubbleTree();
        else
            return false;
        return true;
    }

    public void Update()
    {
        _bubbles.LayOut();
        _lobby.Tick(Stage.Time.Delta);
        _street.Tick(Stage.Time.Delta);
        _autoGuideTipDelta += Stage.Time.Delta;
        if (_autoGuideTipDelta <= AutoPlayDuration)
            return;
        _autoGuideTipDelta = 0;
        if (!GuideTipLock && !_bubbles.All.Any(bubble => bubble.IsGuideTipVisible))
            SetBubbleGuideTipVisible(true, "&key.UI_Special_Tips_Node_Ready", checkRes: true);
    }

    /// <summary>Who was away for a while may see a clip of the street.</summary>
    public void OnPause(bool paused)
    {
        if (!paused)
            Manager<AdLogicManager>.Instance.TryShowInterstitial(InterstitialEnumeration.E_Background);
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        _bubbles = new HomeBubbles(GetItem("ScreenOrigin/FurniturePointButton")!, OnBubble);
        _buildPanel = new UIBubbleOperationPanel(GetItem("BuildPanel")!);
        _styles = new UIItemGroup(GetItem("SelectUI")!, OnStyleEvent);
        GetItem<RoomTouch>("RoomTouch")!.Tapped += OnRoomTapped;
        BindEvent("BuildPanel/CloseBuild", _ => CloseBuildPanel());
        BindEvent("CleanButton", _ => OnButtonClean());
        BindEvent("PlayButton", static _ => OnButtonPlay());
        _lobby = new HomeLobby(Object, IsFree);
        _street = new HomeStreet(Object);
        _looks = new HomeLooks(GetItem("DisplayAll")!, OnLooksPiece, BackBubbleTree);
        _broom = new HomeBroom(GetItem("EffectClean")!);
        _show = new RoomShow(GetItem("RoomShow")!, place => ShowStars(Stage.UiCamera.ToWorld(place)));
        _celebration = new RoomCelebration(this, _show);
    }

    protected override void OnEnabled() => Stage.Screen.Resized += PlaceBubbles;

    protected override void OnDisabled() => Stage.Screen.Resized -= PlaceBubbles;

    protected override void OnOpenWindow(object[] arguments)
    {
        Manager<ClientMgr>.Instance.CreateWorldController();
        Level?.UpdateCurrentOpenNode();
        _bubbles.Update(Room, Level);
        ShowRoomInfo(true);
        CurrencyUtils.StaticUpdate();
        GetItem<Image>("PlayButton/Icon")!.Sprite = Stage.Assets.Sprite($"LobbyAtlas/play-{LevelRoad.Restaurant}", nameof(UIDecorationMainController));
        if (Level is { IsCelebrationDue: true } level)
            ActionWhenFinishRoomAnimator(level);
        if (arguments is [true, ..])
            HomeGuides.PointAtCleaning(GetItem("CleanButton/PlaceBg")!);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        _isFinishAnimNow = false;
        if (_styles.IsShown)
            _styles.OnSelectionCancel();
        _looks.Hide(Room);
        UIGuidePortraitController.HideGuide();
        CurrencyUtils.Close(destroy);
    }

    /// <summary>The room looks different in a window of another shape.</summary>
    private void PlaceBubbles() => _bubbles.Update(Room, Level);

    private static void OnButtonPlay()
    {
        if (HomeStreet.TellOfEnd())
            return;
        HomeGuides.Finish(GuideId.FirstClickGotoTinyGame);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_HOME_LEVEL_LIST);
        CookingDataUtils.OpenCookingStart(-1);
    }

    /// <summary>In the first level, the player has only heard of coins.</summary>
    private static void ShowCounters(bool show)
    {
        var hasPlayed = show && Manager<ClientMgr>.Instance.MainMaxLevel > 0;
        CurrencyUtils.Show(hasPlayed, show, hasPlayed);
    }

    /// <summary>Buttons keep off the places that can be furnished, and off their pins.</summary>
    private bool IsFree(Rect world) => !_bubbles.Touch(Room, world);

    private void OnRoomTapped(Vector2 place)
    {
        _autoGuideTipDelta = 0;
        if (_isFinishAnimNow)
        {
            _show.Skip();
            return;
        }

        if (!GuideTipLock)
            SetBubbleGuideTipVisible(false, "", checkRes: false);
        if (_buildPanel.IsShown)
            CloseBuildPanel();
        else if (!_styles.IsShown && !_looks.IsShown && Room is { } room && !room.TapDweller(place) && Level is { IsCleaned: true })
            ChoosePiece(place);
    }

    private void ChoosePiece(Vector2 place)
    {
        Stage.Log.Info($"click screen:({place.X}, {place.Y})");
        if (Room?.TapTest(place) is { } node)
            ShowNodeItems(node.Cfg);
    }

    private void OnBubble(TableRoom_Node node, UIBubble2 bubble)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_tap_bubble);
        HomeGuides.OnPinTapped(bubble);
        if (Level is not { } level || Room?.GetNode(node.id) is not { } place)
            return;
        OpenBuildPanel(
            Stage.UiCamera.ToWorld(place.ScreenPos),
            RoomPictures.OfStyle(node, 0),
            level.GetCost(node),
            Texts.Get(node.Nod_Name),
            () => OpenNodeItems(level, node),
            () => place.CurrentItem?.Shiver());
    }

    private void OnButtonClean()
    {
        if (Level is not { } level || level.GetCleanCost() is not { } cost)
            return;
        HomeGuides.OnCleanTapped();
        OpenBuildPanel(
            Vector2.Zero,
            Stage.Assets.Sprite("HomeAtlas/clean-broom", nameof(UIDecorationMainController)),
            cost,
            level.GetCleanText()!,
            () => StartRoutine(CleanRoom(level, cost)));
    }

    private void OpenBuildPanel(Vector2 place, Sprite icon, ItemData cost, string name, Action onDropped, Action? onOver = null)
    {
        _bubbles.ShowAll(false);
        ShowRoomInfo(false, ignoreCurrency: true);
        _buildPanel.Open(place, icon, cost, name, OnDropped, onOver);

        void OnDropped(bool isHit)
        {
            if (!isHit)
                return;
            ShowStars(place);
            ShowRoomInfo(true);
            _bubbles.ShowAll(true);
            onDropped();
        }
    }

    private void CloseBuildPanel()
    {
        _buildPanel.Hide();
        ShowRoomInfo(true);
        _bubbles.ShowAll(true);
    }

    private void OpenNodeItems(RoomLevel level, TableRoom_Node node)
    {
        switch (level.CheckWatchNode(node.id))
        {
            case LevelError.Success:
                ShowNodeItems(node);
                break;
            case LevelError.LackRes:
                if (!HomeGuides.ExplainStars(level.GetCost(node), PlayButton)
                    && !HomeStreet.SellMissing(level.GetCost(node), $"{node.id}", () => OpenNodeItems(level, node)))
                    UIInterface.ShowLackResMsgBox(level.GetCost(node));
                break;
        }
    }

    /// <summary>The drawing rolls up, so that the player sees what they choose.</summary>
    private void OnLooksPiece(TableRoom_Node node)
    {
        _looks.Hide(Room);
        ShowNodeItems(node, isFromButton: true);
    }

    private void ShowNodeItems(TableRoom_Node node, bool isFromButton = false)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_tap);
        if (Room is { } room)
            room.RoomStatus = RoomStatus.SelectUIShowing;
        ShowRoomInfo(false, ignoreCurrency: true);
        _bubbles.ShowAll(false);
        _styles.SetData(node, isFromButton);
    }

    private void OnStyleEvent(UIItemGroup.Event how, TableRoom_Node? node)
    {
        Room?.FocusOff();
        if (Room is { } room)
            room.RoomStatus = RoomStatus.Waiting;
        if (!IsOpen)
            return;
        ShowRoomInfo(true);
        _bubbles.Update(Room, Level);
        CurrencyUtils.StaticUpdate();
        if (how != UIItemGroup.Event.SelectionConfirm)
            return;
        if (Room?.GetNode(node!.id) is { } place)
        {
            ShowStars(Stage.UiCamera.ToWorld(place.ScreenPos));
            if (_styles.Paid is { } cost)
                Manager<EffectManager>.Instance.FlyPayment(cost, Stage.UiCamera.ToWorld(place.ScreenPos));
        }

        HomeGuides.TellAfterNode(node!.id, () => TellStories(node));
    }

    /// <summary>First what the new piece has to tell, then, with the last one, the room itself.</summary>
    private void TellStories(TableRoom_Node node) =>
        GlobalSystem<StorySubSystem>.Instance.StartDialog(node.First_Finish_Dialog, () =>
        {
            HomeGuides.ReturnHome();
            if (Level is { IsCelebrationDue: true } level)
                ActionWhenFinishRoomAnimator(level);
            else
                _bubbles.Update(Room, Level);
        });

    private IEnumerator<Wait?> CleanRoom(RoomLevel level, ItemData cost)
    {
        if (level.CheckClean() != LevelError.Success)
        {
            if (!HomeStreet.SellMissing(cost, $"clear room {level.GetID()}", () => StartRoutine(CleanRoom(level, cost))))
                UIInterface.ShowLackResMsgBox(cost);
            yield break;
        }

        QuilloBI.SendDecoEvent("clear room", level);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_CLEAN_DONE);
        var wallet = GlobalSystem<UserData>.Instance;
        if (cost.Count > 0)
            wallet.SetRes(cost.Id, wallet.GetRes(cost.Id) - cost.Count, new ItemChangeReasonArgs(ItemChangeReason.PuchaseDecoration));
        Manager<EffectManager>.Instance.FlyPayment(cost, Vector2.Zero);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_sparkles);
        level.Clean();
        ShowRoomInfo(false, ignoreCurrency: true);
        if (Room is { } room)
        {
            yield return Wait.For(StartRoutine(_broom.Sweep(room)));
            room.SetCleaned(true);
        }

        // The buttons come behind the talk: whoever leaves before it would miss the first place to furnish.
        yield return Wait.Seconds(AfterCleaning);
        GlobalSystem<StorySubSystem>.Instance.StartDialog(level.FirstCleanDialog, () =>
        {
            HomeGuides.ReturnHome();
            ShowRoomInfo(true);
            _bubbles.Update(Room, Level);
        });
    }

    /// <summary>Whether something that happens once in a save happens now.</summary>
    private static bool IsFirst(string key)
    {
        if (CookingDataUtils.GetStorageExtensionData(key) is not ("" or "false"))
            return false;
        CookingDataUtils.SetStorageExtensionData(key, "true");
        return true;
    }

    private void ShowStars(Vector2 place)
    {
        var stars = GetItem("BubbleDragSuccessEffect")!.Clone(Object);
        stars.Transform.Position = place;
        stars.SetActive(true);
        stars.After(StarSeconds, stars.Destroy);
    }
}
