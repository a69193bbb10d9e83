/*
 * Shows the lanes, the list of runners and the box that is being filled. OnOpenWindow draws all
 * three, and FollowRace then moves the neighbours on when a new hour begins. TakeTreat claims a
 * full box in the race model and opens CollectChallengeRewardController; when that window closes,
 * it raises CollectionRankActivityStateChangedEvent, on which OnStateChanged draws the next box.
 * The way back and the collect button both try TakeTreat before they close the board.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.States;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>The race as it stands: the lanes, the list, and the next box of treats. A full box opens by itself.</summary>
public sealed class CollectChallengeLeaderboardController : EventWindow
{
    private const string Treat = Root + "Treat/";
    private const long Hour = 3_600_000;
    private const float SecondsBeforeTreat = 1.3f;
    private const float SecondsOfNextTreat = 0.35f;

    private RaceRows _rows = null!;
    private RaceTrack _track = null!;
    /// <summary>
    /// The hour last drawn, as HourOf counts it. FollowRace moves the neighbours on only when it
    /// changes.
    /// </summary>
    private long _hour;

    protected override ActivityEntityBaseModel Event => Race;

    private static CollectionRankActivityModel Race => Manager<CollectionRankActivityModel>.Instance;

    /// <summary>Nobody leaves a full box behind.</summary>
    public override bool OnBack()
    {
        // The close button comes here, too. While a full box is being taken the board stays open,
        // and a later press can close it.
        if (!TakeTreat())
            Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => OnBack());
        BindEvent(Root + "HelpButton", static _ => OpenHelp());
        BindEvent(Root + "Button", _ => OnClickCollect());
        BindEvent(Treat + "Next/Box", ShowTreat);
        _rows = new RaceRows(GetItem(Root + "List")!, static () => Race.OpenWindow("CollectChallengeRanks"));
        _track = new RaceTrack(GetItem(Root + "Track")!);
    }

    /// <summary>
    /// Paired with OnDisabled, so that the listener is there only while the window is enabled.
    /// </summary>
    protected override void OnEnabled() =>
        Manager<EventDispatcher>.Instance.AddEventListener(CollectionRankActivityStateChangedEvent.EventType, OnStateChanged);

    protected override void OnDisabled() =>
        Manager<EventDispatcher>.Instance.RemoveEventListener(CollectionRankActivityStateChangedEvent.EventType, OnStateChanged);

    protected override void OnOpenWindow()
    {
        // Set before FollowRace is hooked up, or its first call would take the present hour for a
        // new one and sprint again.
        _hour = HourOf(Clock.ServerNow);
        if (!Race.IsActivityOpened)
            GetItem<Label>(Root + "Button/Text")!.Text = "&key.UI_button_ok";
        _rows.Refresh();
        _track.Sprint(Race.GetRankList());
        ShowTask();
        ShowTime(Root + "Timer");
        Manager<SecondClock>.Instance.Follow(Object, FollowRace);
        // TakeTreat asks the model again when the delay is over, so a box that the player has
        // taken meanwhile is not paid twice.
        if (Race.GetTaskState() == TaskState.CanClame)
            Object.After(SecondsBeforeTreat, () => TakeTreat());
    }

    /// <summary>At home the player sees where the race has led them.</summary>
    protected override void OnEventEnded()
    {
        // A veiled board neither takes the box nor tells the end. Otherwise a full box goes first,
        // and the end is not told here in that case.
        if (Manager<UIManager>.Instance.IsVeiled(this) || TakeTreat())
            return;
        if (Main.Game.IsInTinyGame())
            TellEnd();
        else
            TellEnd(() => GoOn(Race.TryPopClameRankReward));
    }

    private static void OpenHelp()
    {
        Race.OpenWindow("CollectChallengeHelp");
        Race.Report(OpsEventAction.PopEventPromotion, "lobby");
    }

    /// <summary>What is found exactly at the hour counts a moment later.</summary>
    private static long HourOf(long time) => (time - 1) / Hour;

    /// <summary>At every full hour the neighbours have found something.</summary>
    private void FollowRace()
    {
        // At 25 minutes past the hour this gives 35:00. Exactly at the hour it gives 60:00, which
        // is why the text uses TotalMinutes: Minutes would be 0.
        var left = TimeSpan.FromMilliseconds(Hour - (Clock.ServerNow % Hour));
        GetItem(Root + "Sprint")!.SetActive(Race.IsActivityOpened);
        GetItem<Label>(Root + "Sprint/Text")!.Text =
            Texts.Get("&key.UI_race_sprint", $"{(int)left.TotalMinutes:00}:{left.Seconds:00}");
        // HourOf takes off one millisecond, so 3,600,000 still belongs to hour 0 and 3,600,001 is
        // the first moment of hour 1.
        if (HourOf(Clock.ServerNow) == _hour)
            return;
        _hour = HourOf(Clock.ServerNow);
        // The neighbours' scores are brought up to date first, since GetRankList only reads what
        // is saved.
        Race.BuildRankList();
        _rows.Refresh(RaceTrack.SprintSeconds);
        _track.Sprint(Race.GetRankList());
    }

    private void OnStateChanged(BaseEvent raised)
    {
        ShowTask();
        var next = GetItem(Treat + "Next/Box")!.Transform;
        // Starts from nothing, so that the new box grows into its place.
        next.Scale = Vector2.Zero;
        next.ScaleTo(1, SecondsOfNextTreat, Ease.OutBack);
    }

    private void ShowTask()
    {
        // After the race, a full box still opens, but no other one fills.
        var isOver = !Race.IsActivityOpened && Race.GetTaskState() != TaskState.CanClame;
        // While the race runs, the next box shows until all are claimed. After it, only a full box
        // still shows: one at 34/50 gives way to the "over" text with the player's place.
        var hasNext = !isOver && Race.GetTaskState() != TaskState.ClamedAll;
        GetItem(Treat + "Next")!.SetActive(hasNext);
        GetItem(Treat + "Done")!.SetActive(!hasNext);
        if (!hasNext)
        {
            ShowEnd(isOver);
            return;
        }

        GetItem<Image>(Treat + "Next/Box/Picture")!.Sprite = Race.GetTaskBoxImage(Race.CurrentTaskId);
        // 34 of 50 fills the bar to 0.68. A target that is missing or unreadable counts as 0, and
        // the Max then keeps the division from failing.
        GetItem<ProgressBar>(Treat + "Next/Bar")!.JumpTo((float)Race.CurrentTaskProgress / Math.Max(1, Race.GetTaskCollectionNumber(Race.CurrentTaskId)));
        GetItem<Label>(Treat + "Next/Bar/Text")!.Text = Race.TaskProgress;
    }

    /// <summary>No other treat comes.</summary>
    private void ShowEnd(bool isOver)
    {
        GetItem<Label>(Treat + "Done/Title")!.Text = isOver ? "&key.UI_race_over" : "&key.UI_race_all_treats";
        GetItem<Label>(Treat + "Done/Text")!.Text = isOver
            ? Texts.Get("&key.UI_race_place", $"{Race.GetMyRank()}")
            : "&key.UI_race_run_on";
    }

    /// <returns>False when no full box waits.</returns>
    private static bool TakeTreat()
    {
        // Read before the claim, which raises the claimed stage: from then on CurrentTaskId names
        // the next task, and the reports and the window would tell of the wrong box.
        var task = Race.CurrentTaskId;
        if (!Race.ClameTaskReward(task))
            return false;
        Race.Report(OpsEventAction.PopReward, $"{task}", isAuto: true);
        if (CollectChallengeRewardController.Open(task) is { } window)
            window.Closed = () => Race.Report(OpsEventAction.ClaimReward, $"{task}");
        // True even if no window opened, for the box has been paid by now.
        return true;
    }

    private void ShowTreat(SceneObject box)
    {
        var task = Race.CurrentTaskId;
        Race.Report(OpsEventAction.ViewReward, $"{task}", $"{Race.CurrentTaskProgress}");
        if (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) is TipRewardController tip)
            tip.ShowTipMsg(Race.GetTaskRewardString(task), box);
    }

    private void OnClickCollect()
    {
        if (TakeTreat())
            return;
        // Only a running race leads on to a level from here; after it, or in a tiny game, the
        // button just closes the board.
        if (Race.IsActivityOpened && !Main.Game.IsInTinyGame())
            Close(static () => RestaurantUtils.FindLevelNewest());
        else
            Close();
    }
}
