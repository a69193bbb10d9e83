/*
 * Shows one order as a paper ticket and handles its two buttons, collecting the reward and
 * swapping the order for a video. The window calls SetData right after making the ticket, and the
 * first frame binds the buttons and draws it. ReloadFromData reads the model and the save again
 * each time, so the ticket holds no progress of its own. Changes that concern more than this
 * ticket go through Parent or an event.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>An order on the rail.</summary>
public sealed class DailyTaskItemController : Behaviour
{
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_RefreshDailyTask;
    private const float FlySeconds = 1.2f;

    /// <summary>The window in which it hangs.</summary>
    public DailyTaskController Parent { get; private set; } = null!;

    /// <summary>Its place, 0 to 3.</summary>
    public int TaskIndex { get; private set; }

    /// <summary>
    /// Empty until the first ReloadFromData, then the row of the order that was last drawn.
    /// </summary>
    public TaskConfig Config { get; private set; } = new();

    private static DailyTaskModel Model => Manager<DailyTaskModel>.Instance;

    /// <summary>
    /// Only stores the values; nothing is drawn before the first frame, which needs TaskIndex to be
    /// set by then.
    /// </summary>
    public void SetData(DailyTaskController parent, int slot) => (Parent, TaskIndex) = (parent, slot);

    public void ReloadFromData()
    {
        Config = DailyTaskModel.GetOneTaskCfg(Model.GetTaskId(TaskIndex));
        var state = Model.GetDailiTaskState(TaskIndex);
        Find("Image").Get<Image>()!.Sprite = Model.GetIconSpriteFrame(Config.Id);
        Find("Name").Get<Label>()!.Text = Config.Name;
        Find("Desc").Get<Label>()!.Text = Texts.Get(Config.Desc, Config.Count);
        Find("RightButton/SpExBonus/Text2").Get<Label>()!.Text = $"{Config.Diamond}";
        var progress = Manager<StorageManager>.Instance.GetStorage<StorageCook>().LastTaskCookingProgress[TaskIndex];
        // Progress may run past the goal, so it is capped: 13 of 10 shows as 10 of 10.
        TaskLook.Fill(Find("Open/Slider"), Math.Min(progress, Config.Count), Config.Count);
        Show(state);
    }

    /// <summary>Tears the order off, and clips on the one that has taken its place.</summary>
    public void Renew()
    {
        var paper = Object.Find("Paper")!.Get<Animator>()!;
        paper.Play("torn");
        // The old order stays readable until the paper is torn off; only then is the new one
        // filled in and clipped on.
        Object.After(paper.LengthOf("torn"), () =>
        {
            ReloadFromData();
            paper.Play("new");
        });
    }

    public void OnClickCollectButton()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        // A refused claim leaves the ticket as it is, with no diamonds flying.
        if (!Model.ClaimDailyTaskReward(TaskIndex))
            return;
        // The flight starts before the redraw, which hides SpExBonus once the order has ended. The
        // stamp comes after it, because the redraw is what makes TaskClear visible.
        CommonUtils.AotuFlyDiamonds(Find("RightButton/SpExBonus"), Config.Diamond, end: null, callback: null, FlySeconds);
        ReloadFromData();
        Find("RightButton/TaskClear").Get<Animator>()!.Play("stamp");
        // One more collected order can change the chest's count and state.
        Parent.ReloadDailyTaskBonusUi();
    }

    public void OnClickAdsButton()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        // Both callbacks work with this number. The swap itself happens in pay, on the model, so
        // it does not depend on the ticket; the event afterwards only updates the picture.
        var slot = TaskIndex;
        var isShown = Manager<AdLogicManager>.Instance.TryShowRewardedVideo(
            Position,
            (isWatched, _) =>
            {
                if (isWatched)
                    Manager<EventDispatcher>.Instance.DispatchEvent(new RefreshDailyTaskShowADEvent(slot));
                else
                    Parent.RefreshOrders();
            },
            pay: () => Model.RefreshOneDailyTask(slot));
        // No video was started, so all tickets look again at whether one is on offer.
        if (!isShown)
            Parent.RefreshOrders();
    }

    protected override void OnFirstFrame()
    {
        Find("RightButton/CollectButton").Get<Button>()!.SetListener(OnClickCollectButton);
        Find("RightButton/AdsButton").Get<Button>()!.SetListener(OnClickAdsButton);
        AdRewardedVideoPlacementMonitor.Bind(Find("RightButton/AdsButton"), $"{Position}");
        ReloadFromData();
    }

    private void Show(EDailyTaskState state)
    {
        // Each state shows one thing on the right: the undone button, the video button, the
        // collect button or the stamp. An ended order also loses its reward and slider, and its
        // picture fades to 0.6.
        var isEnded = state == EDailyTaskState.ENDED;
        Find("RightButton/UndoneButton").SetActive(state == EDailyTaskState.ONTASK);
        Find("RightButton/AdsButton").SetActive(state == EDailyTaskState.AD);
        Find("RightButton/TaskClear").SetActive(isEnded);
        Find("RightButton/CollectButton").SetActive(state == EDailyTaskState.CLAM);
        Find("RightButton/SpExBonus").SetActive(!isEnded);
        Find("Open").SetActive(!isEnded);
        Find("Image").Alpha = isEnded ? 0.6f : 1;
        var sheet = isEnded ? "ticket-done" : state == EDailyTaskState.CLAM ? "ticket-now" : "ticket";
        Find("Sheet").Get<Image>()!.Sprite = Stage.Assets.Sprite("UIDailyTask/" + sheet, nameof(DailyTaskItemController));
    }

    /// <summary>
    /// Everything on the ticket lies under "Paper", the part that is torn and renewed; a path must
    /// exist, as the result is used without a check.
    /// </summary>
    private SceneObject Find(string path) => Object.Find("Paper/" + path)!;
}
