using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.App.Audio;
using Quillo.Game.App.Root;
using Quillo.Game.App.States;
using Quillo.Game.Data;
using Quillo.Game.Popups;
using Quillo.Game.UI;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Views;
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
    private const string RewardVideoButton = "LeftUI/RewardVideoButton";

    private static readonly string[] Buttons = ["MapButton", "PlayButton", "CakeIcon", "ShopButton"];

    private HomeBubbles _bubbles = null!;
    private UIBubbleOperationPanel _buildPanel = null!;
    private UIItemGroup _styles = null!;
    private float _autoGuideTipDelta;
    private bool _isFinishAnimNow;

    /// <summary>The home's window while it is open.</summary>
    public static UIDecorationMainController? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindow<UIDecorationMainController>() is { IsOpen: true } home ? home : null;

    /// <summary>While it is set, the window shows no words of its own beside the pins.</summary>
    public bool GuideTipLock { get; set; }

    /// <summary>Where cupcakes are kept.</summary>
    public SceneObject CakeIcon => GetItem("CakeIcon")!;

    /// <summary>The way to the restaurants, from which rewards of a level come.</summary>
    public SceneObject PlayButton => GetItem("PlayButton")!;

    /// <summary>Where boosts are kept.</summary>
    public SceneObject ShopButton => GetItem("ShopButton")!;

    private static Room? Room => GlobalSystem<RoomManager>.Instance.GetCurrentRoom();

    private static RoomLevel? Level => GlobalSystem<LevelManager>.Instance.GetRoomLevel(GlobalSystem<LevelManager>.Instance.CurrentInRoomId);

    /// <summary>Windows over the room hide its buttons and counters, and show them again when they close.</summary>
    public void ShowRoomInfo(bool show, bool ignoreCurrency = false)
    {
        if (show && _styles.IsShown)
            return;
        foreach (var button in Buttons)
            GetItem(button)!.SetActive(show);
        GetItem<Label>("PlayButton/Text")!.Text = LevelRoad.PlayText;
        GetItem("CleanButton")!.SetActive(show && Level is { IsCleaned: false });
        GetItem(RewardVideoButton)!.SetActive(
            show && CommonUtils.IsPassedLevel(Manager<GameConfigManager>.Instance.GlobalConfig.DailyAdsTaskOpenLevel));
        if (!ignoreCurrency)
            CurrencyUtils.Show(show, show, show);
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

    /// <summary>The room is furnished: the player gets its reward, once, and then goes on.</summary>
    public void ActionWhenFinishRoomAnimator(RoomLevel level)
    {
        if (_isFinishAnimNow || level.IsRewarded)
            return;
        _isFinishAnimNow = true;
        CurrencyUtils.Show(true, true, true);
        level.SetRewarded();
        var rewards = RoomRewards.Grant(level);
        UIPublicRewardController.Show(new RewardWindowData(RewardViewType.Best, rewards) { HideCurrencyFinish = true }, () =>
        {
            _isFinishAnimNow = false;
            _bubbles.Update(Room, Level);
        });
    }

    /// <summary>There is nothing behind the home; a choice that is open is given up first.</summary>
    public override bool OnBack()
    {
        if (_styles.IsShown)
            _styles.OnSelectionCancel();
        else if (_buildPanel.IsShown)
            CloseBuildPanel();
        else
            return false;
        return true;
    }

    public void Update()
    {
        _bubbles.LayOut();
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
        BindEvent(RewardVideoButton, static _ => OnClickRewardVideoBtn());
        BindEvent("MapButton", static _ => Main.Game.ChangeState(StateChapterMap.Instance().SetFrom(1)));
        BindEvent("PlayButton", static _ => OnButtonPlay());
        BindEvent("CakeIcon", static _ => Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIInDeveloping));
        BindEvent("ShopButton", static _ => Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIInDeveloping));
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        Manager<ClientMgr>.Instance.CreateWorldController();
        Level?.UpdateCurrentOpenNode();
        _bubbles.Update(Room, Level);
        ShowRoomInfo(true);
        CurrencyUtils.StaticUpdate();
        if (Level is { IsFinished: true, IsRewarded: false } level)
            ActionWhenFinishRoomAnimator(level);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        _isFinishAnimNow = false;
        if (_styles.IsShown)
            _styles.OnSelectionCancel();
        CurrencyUtils.Close(destroy);
    }

    private static void OnButtonPlay()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_HOME_LEVEL_LIST);
        CookingDataUtils.OpenCookingStart(-1);
    }

    private static void OnClickRewardVideoBtn()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DAILY_ADS_TASK_ENTER_BUTTON, $"{RewardedVideoPositionEnum.E_TVReward}");
        Manager<UIManager>.Instance.OpenCookingWindow(UITVRewardView.AssetPath4UIWindow, UIWindowType.Normal);
    }

    private void OnRoomTapped(Vector2 place)
    {
        _autoGuideTipDelta = 0;
        if (!GuideTipLock)
            SetBubbleGuideTipVisible(false, "", checkRes: false);
        if (_buildPanel.IsShown)
            CloseBuildPanel();
        else if (!_styles.IsShown && Level is { IsCleaned: true })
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
        if (Level is not { } level || Room?.GetNode(node.id) is not { } place)
            return;
        OpenBuildPanel(
            Stage.UiCamera.ToWorld(place.ScreenPos),
            UIBubble2.GetIconSprite(node),
            level.GetCost(node),
            Text(node.Nod_Name),
            () => OpenNodeItems(level, node));
    }

    private void OnButtonClean()
    {
        if (Level is not { } level || level.GetCleanCost() is not { } cost)
            return;
        OpenBuildPanel(
            Vector2.Zero,
            Stage.Assets.Sprite("HomeAtlas/clean-broom", nameof(UIDecorationMainController)),
            cost,
            level.GetCleanText()!,
            () => StartRoutine(CleanRoom(level, cost)));
    }

    private void OpenBuildPanel(Vector2 place, Sprite icon, ItemData cost, string name, Action onDropped)
    {
        _bubbles.ShowAll(false);
        ShowRoomInfo(false);
        _buildPanel.Open(place, icon, cost, name, isHit =>
        {
            if (!isHit)
                return;
            ShowStars(place);
            ShowRoomInfo(true);
            _bubbles.ShowAll(true);
            onDropped();
        });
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
                UIInterface.ShowLackResMsgBox(level.GetCost(node));
                break;
        }
    }

    private void ShowNodeItems(TableRoom_Node node)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.Room_item_tap);
        if (Room is { } room)
            room.RoomStatus = RoomStatus.SelectUIShowing;
        ShowRoomInfo(false);
        _bubbles.ShowAll(false);
        _styles.SetData(node);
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
        if (how == UIItemGroup.Event.SelectionConfirm)
            TellStories(node!);
    }

    /// <summary>First what the new piece has to tell, then, with the last one, the room itself.</summary>
    private void TellStories(TableRoom_Node node)
    {
        var stories = GlobalSystem<StorySubSystem>.Instance;
        stories.StartDialog(node.First_Finish_Dialog, () =>
        {
            if (Level is not { IsFinished: true, IsWatchedFinishShow: false } level)
                return;
            stories.StartDialog(level.FirstFinishDialog, () =>
            {
                level.SetWatchFinishShow();
                ActionWhenFinishRoomAnimator(level);
            });
        });
    }

    private IEnumerator<Wait?> CleanRoom(RoomLevel level, ItemData cost)
    {
        if (level.CheckClean() != LevelError.Success)
        {
            UIInterface.ShowLackResMsgBox(cost);
            yield break;
        }

        QuilloBI.SendDecoEvent("clear room", level);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_CLEAN_DONE);
        var wallet = GlobalSystem<UserData>.Instance;
        if (cost.Count > 0)
            wallet.SetRes(cost.Id, wallet.GetRes(cost.Id) - cost.Count, new ItemChangeReasonArgs(ItemChangeReason.PuchaseDecoration));
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_sparkles);
        level.Clean();
        Room?.SetCleaned(true);
        ShowRoomInfo(true);
        yield return Wait.Seconds(AfterCleaning);
        GlobalSystem<StorySubSystem>.Instance.StartDialog(level.FirstCleanDialog, () => _bubbles.Update(Room, Level));
    }

    private void ShowStars(Vector2 place)
    {
        var stars = GetItem("BubbleDragSuccessEffect")!;
        stars.SetActive(false);
        stars.Transform.Position = place;
        stars.SetActive(true);
    }

    private static string Text(string key) => Manager<LocalizationManager>.Instance.GetLocalizedString(key);
}
