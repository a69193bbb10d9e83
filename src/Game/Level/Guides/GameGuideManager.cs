using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Guides;

/// <summary>
/// Explains in a level what the player meets for the first time. What happens there sets a guide off and ends its steps; time
/// stands still while one shows something. A guide that is closed before the player has done what it teaches comes back in a
/// later level, unless they have sent it away twice.
/// </summary>
public sealed class GameGuideManager
{
    private const int CupcakeGuideGroupId = 11;

    /// <summary>Guides that wait for their moment while another one has come.</summary>
    private readonly Stack<GGLesson> _interrupted = new();

    /// <summary>What was closed too early in this level.</summary>
    private readonly List<GGLesson> _putOff = [];

    /// <summary>The groups that the player has sent away.</summary>
    private readonly HashSet<int> _dismissed = [];
    private GGLesson? _lesson;
    private GuideOverlay? _overlay;
    private Routine? _routine;

    public GameGuideManager() => Manager<EventDispatcher>.Instance.AddEventListener(GuideGameEvent.EventType, OnEvent);

    /// <summary>Whether the player knows what cupcakes do.</summary>
    public static bool AreCupcakesExplained => !Manager<NewcomerSwitch>.Instance.IsOn || GameHelper.GetGameGuideState(CupcakeGuideGroupId);

    public GameGuideActionType GameGuideActionType { get; set; }

    /// <summary>The running level.</summary>
    public LevelCollection? LevelCollection { get; set; }

    public GGStepExecutor? GuideStepExecutor { get; private set; }

    public bool IsRunning => _lesson is not null;

    /// <summary>The player reads, or looks for what is meant.</summary>
    public bool StopsTime => IsRunning && _overlay is { IsDestroyed: false, HasMask: true };

    /// <summary>It tells why the level is lost, and then ends the level.</summary>
    public bool ExplainsLoss => _lesson is { ExplainsLoss: true };

    private static GGConfigManager Configs => Manager<GGConfigManager>.Instance;

    private GuideOverlay Overlay =>
        _overlay is { IsDestroyed: false } ? _overlay : _overlay = GuideOverlay.Make(OnTouchMaskEvent, LeaveLesson);

    /// <summary>A level has begun: what the last try has left unfinished begins anew.</summary>
    public void ResetSpecialGuide()
    {
        if (!ExplainsLoss)
            OnGuideEnded();
        Reset();
        _putOff.Clear();
    }

    /// <summary>The level is over, and with it what is being explained.</summary>
    public void OnGuideEnded()
    {
        while (_interrupted.TryPop(out var waiting))
            PutOff(waiting);
        EndLesson();
    }

    /// <summary>Stops without a trace.</summary>
    public void Reset()
    {
        _interrupted.Clear();
        Stop();
    }

    /// <summary>Whether a device takes no taps while a guide runs.</summary>
    public bool IsAreaIdInBlackList(int areaId) => _lesson?.Group.BlackAreaList.Contains(areaId) == true;

    /// <summary>Whether a device may serve a dish.</summary>
    public bool CheckIfCanProvideFood(int areaId, int foodId) => OnlyFoodOf(areaId) is not { } only || only == foodId;

    /// <summary>Whether a plate may take a part.</summary>
    public bool CheckIfCanAddChildFood(int areaId, int childFoodId) =>
        OnlyFoodOf(areaId) is not { } only
        || LevelCollection?.MapConfigSet.GetFoodConfigByFoodId(only)?.Ingredients.Contains(childFoodId) == true;

    /// <summary>Hears at once of what must be answered before the level goes on.</summary>
    public void OnGameEvent(GuideGameEvent raised)
    {
        // The level is over before its guide, which has nothing more to explain.
        if (raised.GuideEventType == GGEventTypeEnum.LevelSuccess)
            OnGuideEnded();

        // A level is lost whatever is being explained. That comes again another time.
        if (raised.GuideEventType is GGEventTypeEnum.LevelFailed or GGEventTypeEnum.PopLevelFailedUI && _lesson is { ExplainsLoss: false })
            Reset();
        NoteWhatIsLearned(raised);
        if (GuideStepExecutor is { } step)
        {
            if (step.HasBegun)
                step.OnGameEvent(raised);
            else
                _lesson!.LeaveOut(raised);
            if (!IsWaiting)
                return;
        }

        if (FindDue(raised) is [var next, .. var others])
        {
            // What was put off waits behind what is new in the level.
            foreach (var group in others.Where(group => !IsMeant(group, raised)))
                _interrupted.Push(Prepare(group, raised));
            Start(Prepare(next, raised));
            return;
        }

        raised.EndAction?.Invoke();
        if (raised.GuideEventType == GGEventTypeEnum.LevelFailed && LevelCollection is not { SceneFsmGame.IsPause: true })
            Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameEnd);
    }

    /// <summary>Whether a guide waits for this to happen.</summary>
    public bool IsDue(GuideGameEvent raised) => FindDue(raised).Count > 0;

    /// <summary>The present guide only waits for something, and the level goes on.</summary>
    private bool IsWaiting => GuideStepExecutor is { HasBegun: false } || _lesson?.Current is { Explains: false };

    /// <summary>
    /// The player wants to be left alone. Whoever was cooking as the words came only taps on, and whoever sends a guide away for the
    /// second time knows what it says.
    /// </summary>
    private void LeaveLesson()
    {
        if (GuideStepExecutor is { IsUnread: true } || _lesson is not { } lesson)
            return;
        EndLesson();
        if (!lesson.ExplainsLoss && !_dismissed.Add(lesson.Group.Id))
            GameHelper.SaveGameGuide(lesson.Group.Id, value: true);
    }

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private bool Follows(GGGroup group, GuideGameEvent raised, LevelCollection level) =>
        group != _lesson?.Group
        && !_interrupted.Any(lesson => lesson.Group == group)
        && !_putOff.Exists(lesson => lesson.Group == group)
        && (raised.GuideEventType == GGEventTypeEnum.LevelFailed || IsStillShown(group))
        && (IsMeant(group, raised) || IsMeantAgain(group, raised) || IsOverdue(group, raised))
        && (group.FailedType < 1 || level.CopyConfig.LevelFailType == group.FailedType || level.CopyConfig.LevelFailType == 4)
        && (group.PassType < 1 || level.CopyConfig.LevelPassType == group.PassType)
        && (group.SupportBoostList is not { } boosts || level.LevelResult.StartBoosts.All(boost => boosts.Contains((int)boost)))
        && raised is not { GuideEventType: GGEventTypeEnum.DropFood, BurnFoodId: > 0 }
        && !(raised.GuideEventType == GGEventTypeEnum.FoodBurn && level.CopyConfig.LevelFailType is 1 or 2 or 4);

    private static bool IsMeant(GGGroup group, GuideGameEvent raised)
    {
        if (group.TriggerType != raised.GuideEventType)
            return false;
        if (!int.TryParse(group.TriggerValue1, CultureInfo.InvariantCulture, out var wanted))
            return raised.GuideEventType != GGEventTypeEnum.LevelStart;
        if (raised.GuideEventType != GGEventTypeEnum.LevelStart)
            return raised.ParamId == wanted;
        _ = int.TryParse(group.TriggerValue2, CultureInfo.InvariantCulture, out var side);
        return Math.Sign(raised.ParamId.CompareTo(wanted)) == Math.Sign(side);
    }

    /// <summary>A later level of the same restaurant brings back what was put off.</summary>
    private static bool IsMeantAgain(GGGroup group, GuideGameEvent raised) =>
        (raised.GuideEventType, group.TriggerType) is (GGEventTypeEnum.LevelStart, GGEventTypeEnum.LevelStart)
        && int.TryParse(group.TriggerValue1, CultureInfo.InvariantCulture, out var wanted)
        && raised.ParamId > wanted
        && CommonUtils.GetMapIdByLevelId(raised.ParamId) == CommonUtils.GetMapIdByLevelId(wanted)
        && GameHelper.IsGuidePutOff(group.Id);

    /// <summary>The guide that it follows lies behind the player, who has not seen this one: any level brings it.</summary>
    private static bool IsOverdue(GGGroup group, GuideGameEvent raised) =>
        group is { TriggerType: GGEventTypeEnum.GuideFinished, TriggerValue2: "1" }
        && raised.GuideEventType == GGEventTypeEnum.LevelStart
        && Configs.GuideGroups.FirstOrDefault(before => Text(before.Id) == group.TriggerValue1) is { } before
        && (GameHelper.GetGameGuideState(before.Id)
            || (int.TryParse(before.TriggerValue1, CultureInfo.InvariantCulture, out var level) && CommonUtils.IsPassedLevel(level)));

    /// <summary>What is new in the level comes before what was put off.</summary>
    private List<GGGroup> FindDue(GuideGameEvent raised) => Manager<NewcomerSwitch>.Instance.IsOn && LevelCollection is { } level
        ? [.. Configs.GuideGroups.Where(group => Follows(group, raised, level)).OrderBy(group => !IsMeant(group, raised))]
        : [];

    private bool IsStillShown(GGGroup group) => GameGuideActionType switch
    {
        GameGuideActionType.Unlimit => true,
        GameGuideActionType.Ignore => false,
        _ => !GameHelper.GetGameGuideState(group.Id),
    };

    private int? OnlyFoodOf(int areaId)
    {
        var group = _lesson?.Group;
        for (var i = 0; i < (group?.AreaList.Count ?? 0); i++)
        {
            if (group!.AreaList[i] == areaId)
                return group.FoodList[i];
        }

        return null;
    }

    private void OnEvent(BaseEvent raised) => OnGameEvent((GuideGameEvent)raised);

    /// <summary>A guide that waits makes room for one whose moment has come.</summary>
    private void Start(GGLesson lesson)
    {
        if (_lesson is { } waiting)
            _interrupted.Push(waiting);
        Stop();
        Run(lesson);
    }

    private static GGLesson Prepare(GGGroup group, GuideGameEvent trigger) =>
        new(group, trigger, [.. Configs.GuideSteps.Where(step => step.GroupId == group.Id).OrderBy(static step => step.StepId)]);

    private void Run(GGLesson lesson)
    {
        _lesson = lesson;

        // Without its lesson, nobody knows how to cook.
        Overlay.Stays = lesson.Group.IsNeeded || LevelCollection?.LevelId == LevelIds.First;
        var routine = Stage.Current.Routines.Start(CoRun(lesson));

        // One that had nothing to show is over by now, and the next one may run already.
        if (_lesson == lesson)
            _routine = routine;
        else
            routine.Stop();
    }

    private IEnumerator<Wait?> CoRun(GGLesson lesson)
    {
        while (lesson.Current is { } info && LevelCollection is { } level)
        {
            var step = GuideStepExecutor = new GGStepExecutor(info, level, Overlay, lesson.Trigger);
            if (!CanBegin(step, lesson, level))
                FreeLevel(level);
            while (lesson.Current == info && !CanBegin(step, lesson, level))
            {
                // The player is ahead of the guide.
                if (FindReady(lesson, level) is { } later)
                    lesson.GoTo(later);
                else
                    yield return Wait.Frame;
            }

            if (lesson.Current != info)
                continue;
            if (step.IsPointless || !Begin(step, info, lesson, level))
            {
                lesson.GoOn();
                continue;
            }

            while (!step.IsFinished && !step.IsMissed() && !IsCookedAlready(info, lesson, level))
            {
                if (info is { Explains: true, HasMask: false })
                    Overlay.Object.SetActive(!level.SceneFsmGame.IsPause);
                yield return Wait.Frame;
            }

            if (!step.IsFinished && step.IsMissed())
                continue;
            GuideReports.SendDone(info, level.LevelId, lesson.Trigger);
            lesson.GoOn();
        }

        _routine = null;
        EndLesson();
    }

    /// <summary>False for what can't be shown: it is left out, and the level goes on.</summary>
    private static bool Begin(GGStepExecutor step, GGStep info, GGLesson lesson, LevelCollection level)
    {
        GuideReports.SendBegun(info, level.LevelId, lesson.Trigger);
        if (info.Explains)
            level.CustomerMgr.PauseCustomerTick();
        else
            level.CustomerMgr.ResumeCustomerTick();
        var hasBegun = false;
        Stage.Current.Guard(step, begun =>
        {
            begun.Begin();
            hasBegun = true;
        });
        return hasBegun;
    }

    /// <summary>The player was quick: what the step waits for is done, and the next one has its moment.</summary>
    private static bool IsCookedAlready(GGStep info, GGLesson lesson, LevelCollection level) =>
        info.FinishType == GGEventTypeEnum.AreaWorkFinished && FindReady(lesson, level) is not null;

    private static bool CanBegin(GGStepExecutor step, GGLesson lesson, LevelCollection level) =>
        (lesson.ExplainsLoss || !level.SceneFsmGame.IsPause) && (step.IsDue || step.IsPointless);

    /// <summary>The first later step whose request the player could follow now.</summary>
    private static GGStep? FindReady(GGLesson lesson, LevelCollection level) =>
        lesson.Later.FirstOrDefault(step => step.Asks && GGTarget.Find(step, level, lesson.Trigger)?.CanAnswer() == true);

    /// <summary>The present guide is over, whether the player has followed it or not.</summary>
    private void EndLesson()
    {
        if (_lesson is not { } lesson || LevelCollection is not { } level)
            return;
        var isLearned = lesson.IsLearned(GuideStepExecutor is { HasBegun: true });
        Stop();
        lesson.Trigger.EndAction?.Invoke();
        if (lesson.Group.IsNeedResetTime)
            level.SceneFsmGame.ResetSceneTotalElapseTime();
        if (!lesson.ExplainsLoss && !isLearned)
        {
            PutOff(lesson);
        }
        else
        {
            if (!lesson.ExplainsLoss)
                GameHelper.SaveGameGuide(lesson.Group.Id, value: true);
            Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(GGEventTypeEnum.GuideFinished, lesson.Group.Id));
            GuideReports.SendEnded(lesson.Group);
        }

        if (lesson.ExplainsLoss && !level.SceneFsmGame.IsPause)
            Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameEnd);
        else if (_interrupted.TryPop(out var waiting))
            Run(waiting);
    }

    private void PutOff(GGLesson lesson)
    {
        _putOff.Add(lesson);
        GameHelper.PutOffGuide(lesson.Group.Id);
    }

    /// <summary>Whoever does by themselves what they did not want to be told has learned it.</summary>
    private void NoteWhatIsLearned(GuideGameEvent raised)
    {
        foreach (var lesson in _putOff)
        {
            lesson.LeaveOut(raised);
            if (lesson.IsLearned(isCurrentShown: false))
                GameHelper.SaveGameGuide(lesson.Group.Id, value: true);
        }
    }

    private void Stop()
    {
        _routine?.Stop();
        (_lesson, _routine, GuideStepExecutor) = (null, null, null);
        if (LevelCollection is not { DeskCtr.IsDestroyed: false } level)
        {
            HideOverlay();
            return;
        }

        FreeLevel(level);
        level.CustomerMgr.ResumeQueueTick();
        Manager<SmallFoodHelper>.Instance.AutomaticGetSmallFoodSwitch = true;
        if (level.DeskCtr.Seats.FixedCustomerPositionIndex > 0)
        {
            level.DeskCtr.Seats.FixedCustomerPositionIndex = 0;
            level.CustomerMgr.ReSetCustomerMaxCount();
        }

        if (level.SceneFsmGame.IsPause)
            return;
        level.ComboMgr.Resume();
        foreach (var cooker in level.DeskCtr.CookComponents.Where(static cooker => cooker.IsPause))
            cooker.Resume();
    }

    /// <summary>The player cooks as always.</summary>
    private void FreeLevel(LevelCollection level)
    {
        HideOverlay();
        level.DeskCtr.Taps.AllowClickDesk = level.DeskCtr.Taps.AllowDoubleClickDesk = true;
        level.CustomerMgr.ResumeCustomerTick();
    }

    private void HideOverlay()
    {
        if (_overlay is { IsDestroyed: false })
            _overlay.Hide();
    }

    private void OnTouchMaskEvent(bool isMeant) => GuideStepExecutor?.OnTouch(isMeant);
}
