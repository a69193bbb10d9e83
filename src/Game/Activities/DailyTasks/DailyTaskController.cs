/*
 * Runs the daily task window: a rail of order tickets, a chest for finishing them and a countdown
 * to the next renewal. Tickets are built by ReloadDailyTaskUi and draw themselves; the chest is
 * drawn by ReloadDailyTaskBonusUi, which tickets also call after a reward is collected. Check runs
 * on opening and then with the clock, and rebuilds both when the model reports a new day through
 * IsRefreshDayed. A watched video arrives as an event, which swaps one ticket and redraws the
 * others.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>The orders of the day and their chest.</summary>
public sealed class DailyTaskController : UIWindowController
{
    private const string Panel = "DailyTask";
    private const string Chest = Panel + "/Image/";
    private const string Item = "UI/Cooking/Common/DailyTaskItem";

    private static DailyTaskModel Model => Manager<DailyTaskModel>.Instance;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>
    /// Evaluated at each use, so it yields the tickets hanging at that moment, even after a
    /// rebuild.
    /// </summary>
    private IEnumerable<DailyTaskItemController> Orders =>
        GetItem(Panel + "/Layout")!.Children.Select(static ticket => ticket.Get<DailyTaskItemController>()!);

    private Animator OpenAnim => Object.Get<Animator>()!;

    public override bool OnBack()
    {
        OnClickCloseButton();
        return true;
    }

    /// <summary>Hangs up all orders anew.</summary>
    public void ReloadDailyTaskUi()
    {
        var rail = GetItem(Panel + "/Layout")!;
        // The copy keeps the loop steady while Destroy takes tickets off the rail.
        foreach (var old in rail.Children.ToList())
            old.Destroy();
        // Slots are hung from the highest down to 0, so a ticket's place among the children is not
        // its slot; use TaskIndex to tell them apart.
        for (var slot = DailyTaskModel.Slots - 1; slot >= 0; slot--)
            Stage.Templates.Make(Item, rail)!.Add<DailyTaskItemController>().SetData(this, slot);
    }

    public void ReloadDailyTaskBonusUi()
    {
        // Cleared before drawing, because Check at the end of this method would otherwise find it
        // still set and call back in here without end.
        Model.IsRefreshDayed = false;
        var state = Model.GetDailiTaskBonusState();
        var count = Model.GetFinishDailyTaskNum();
        var isEnded = state == EDailyTaskBonusState.ENDED;
        GetItem(Chest + "Task")!.SetActive(state == EDailyTaskBonusState.ONTASK);
        GetItem(Chest + "ClaimButton")!.SetActive(state == EDailyTaskBonusState.CLAM);
        // Two opposite groups: the opened box with its texts once the chest is claimed, the closed
        // one with its progress before that.
        foreach (var part in new[] { "Box1", "Claimed", "ndCompletedText" })
            GetItem(Chest + part)!.SetActive(isEnded);
        foreach (var part in new[] { "FinishBox", "Places", "ndProgressText" })
            GetItem(Chest + part)!.SetActive(!isEnded);
        GetItem<Label>(Chest + "Task/number")!.Text = $"{count}/{DailyTaskModel.ChestTasks}";
        // With a count of 2, ticks 1 and 2 are on and the rest are off.
        for (var tick = 1; tick <= DailyTaskModel.ChestTasks; tick++)
            GetItem($"{Chest}Task/boxjd/Tick{tick}")!.SetActive(tick <= count);
        OpenAnim.Play(state == EDailyTaskBonusState.CLAM ? "DailyTask_complete" : "DailyTask_normal");
        Check();
    }

    /// <summary>A video was watched: another order takes the place of one.</summary>
    public void OnEventRefreshByShowAD(RefreshDailyTaskShowADEvent raised)
    {
        foreach (var order in Orders)
        {
            // TaskID carries the slot here, as the ticket sends it, not the id from the task
            // table. The other tickets are redrawn since their own video offers may have changed.
            if (order.TaskIndex == raised.TaskID)
                order.Renew();
            else
                order.ReloadFromData();
        }

        Manager<AdLogicManager>.Instance.SendAdBI(
            MonetizationAdEventType.MONETIZATION_EVENT_REWARD_VIDEO_DID_REWARD,
            AdLogicManager.RVPos2BIPlacement(RewardedVideoPositionEnum.E_RefreshDailyTask),
            MonetizationAdEventReason.MONETIZATION_EVENT_REASON_AD_NONE,
            Analytics.Item.Diamond,
            amount: 0);
    }

    /// <summary>Whether a video is on offer has changed for all of them.</summary>
    public void RefreshOrders()
    {
        // A video can end after the window has gone, and there are no tickets to redraw then.
        if (IsDestroyed)
            return;
        foreach (var order in Orders)
            order.ReloadFromData();
    }

    public void OnClickClaimButton()
    {
        if (!Model.ClaimDailyTaskBonusReward())
            return;
        // This has to come before the "DailyTask_openbox" animation, since it starts a resting
        // animation of its own that would replace it.
        ReloadDailyTaskBonusUi();
        if (Model.GetDailyTaskBonusCfg(Save.CurrentTaskBonusId) is { } chest)
        {
            GetItem<Image>(Panel + "/OpenBox/bnous/bnousImage")!.Sprite = CommonUtils.GetRewardImage(chest.Image);
            // A BoostId of 0 means gems, written as a plain number; boosts are written as times.
            GetItem<Label>(Panel + "/OpenBox/bnous/Text")!.Text =
                chest.BoostId == 0 ? Utils.FormatNumber(Save.CurrentTaskBonusCount) : Utils.FormatTimes(Save.CurrentTaskBonusCount);
        }

        OpenAnim.Play("DailyTask_openbox");
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
    }

    public void OnClickCloseButton() => Leave(GetItem(Panel));

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/close", _ => OnClickCloseButton());
        BindEvent(Chest + "ClaimButton", _ => OnClickClaimButton());
        BindEvent(Panel + "/OpenBox", _ => TakePrize());
        Object.Hear<RefreshDailyTaskShowADEvent>(OnEventRefreshByShowAD);
    }

    protected override void OnOpenWindow()
    {
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        // The data is brought up to date first, so that tickets and chest are not drawn from
        // yesterday's orders.
        Model.CheckData();
        ReloadDailyTaskUi();
        ReloadDailyTaskBonusUi();
        Manager<SecondClock>.Instance.Follow(Object, Check);
    }

    private void Check()
    {
        Model.CheckData();
        // Set by the model when orders were renewed. The rebuild ends in another Check, which
        // writes the countdown, so this one can return.
        if (Model.IsRefreshDayed)
        {
            DebugUtil.Log("The daily tasks were renewed while their window was open.");
            ReloadDailyTaskUi();
            ReloadDailyTaskBonusUi();
            return;
        }

        // A moment already past shows as zero instead of a negative time.
        GetItem<Label>(Chest + "Timer/Time")!.Text = Utils.GetTimeString("%hh:%mm:%ss", Math.Max(0, Model.GetRefreshTime()));
    }

    /// <summary>What was in the chest is the player's already, and flies to where it is kept.</summary>
    private void TakePrize()
    {
        // The box closes even if no chest row is found; only the flight is skipped then.
        GetItem(Panel + "/OpenBox")!.SetActive(false);
        if (Model.GetDailyTaskBonusCfg(Save.CurrentTaskBonusId) is not { } chest)
            return;
        const float FlySeconds = 1;
        Manager<EffectManager>.Instance.FlyReward(
            chest.BoostId == 0 ? RewardIds.Gems : chest.BoostId, Save.CurrentTaskBonusCount, GetItem(Panel + "/OpenBox/bnous")!.Transform.Position, FlySeconds);
    }
}
