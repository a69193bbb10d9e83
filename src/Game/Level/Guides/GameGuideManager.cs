using System.Globalization;
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Rules;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Guides;

/// <summary>
/// Explains in a level what the player meets for the first time. What happens there sets a guide off and ends its steps;
/// guests keep their patience as long as one runs.
/// </summary>
public sealed class GameGuideManager
{
    private const int ComboGuideGroupId = 7;

    /// <summary>Without its lesson, nobody knows how to cook.</summary>

    private GGGroup? _group;
    private Queue<GGStep> _steps = new();
    private GuideGameEvent? _trigger;
    private GuideOverlay? _overlay;
    private Routine? _routine;

    public GameGuideManager() => Manager<EventDispatcher>.Instance.AddEventListener(GuideGameEvent.Name, OnEvent);

    public GameGuideActionType GameGuideActionType { get; set; }

    /// <summary>Guests wait gladly while a guide explains, unless it explains patience.</summary>
    public bool KeepsPatience { get; set; }

    /// <summary>The running level.</summary>
    public LevelCollection? LevelCollection { get; set; }

    public GGStepExecutor? GuideStepExecutor { get; private set; }

    public bool IsRunning => _group is not null;

    /// <summary>It tells why the level is lost, and then ends the level.</summary>
    public bool ExplainsLoss => _trigger is { GuideEventType: GGEventTypeEnum.LevelFailed };

    private static GGConfigManager Configs => Manager<GGConfigManager>.Instance;

    private GuideOverlay Overlay =>
        _overlay is { IsDestroyed: false } ? _overlay : _overlay = GuideOverlay.Make(OnTouchMaskEvent, OnGuideEnded);

    /// <summary>A level has begun. In the one that explains combos, they are explained each time.</summary>
    public void ResetSpecialGuide(int levelId)
    {
        if (!CommonUtils.IsReunlockLevel(levelId) && Configs.GuideGroups.FirstOrDefault(static group => group.Id == ComboGuideGroupId) is { } combo && combo.TriggerValue1 == Text(levelId))
            GameHelper.SaveGameGuide(ComboGuideGroupId, value: false);
    }

    /// <summary>The guide that runs is over, whether the player has followed it or not.</summary>
    public void OnGuideEnded()
    {
        if (_group is not { } group || LevelCollection is not { } level)
            return;
        var trigger = _trigger;
        Reset();
        trigger?.EndAction?.Invoke();
        var hasFailed = trigger?.GuideEventType == GGEventTypeEnum.LevelFailed;
        if (!hasFailed)
            GameHelper.SaveGameGuide(group.Id, value: true);
        if (group.IsNeedResetTime)
            level.SceneFsmGame.ResetSceneTotalElapseTime();
        Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(GGEventTypeEnum.GuideFinished, group.Id));
        GuideReports.SendEnded(group);
        if (hasFailed && !level.SceneFsmGame.IsPause)
            Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameEnd);
    }

    /// <summary>Stops without a trace.</summary>
    public void Reset()
    {
        _routine?.Stop();
        (_group, _trigger, _routine, GuideStepExecutor) = (null, null, null, null);
        _steps.Clear();
        if (_overlay is { IsDestroyed: false })
            _overlay.Hide();
        if (LevelCollection is not { DeskCtr.IsDestroyed: false } level)
            return;
        level.DeskCtr.Taps.AllowClickDesk = level.DeskCtr.Taps.AllowDoubleClickDesk = true;
        level.CustomerMgr.ResumeCustomerTick();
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

    /// <summary>Whether a device takes no taps while a guide runs.</summary>
    public bool IsAreaIdInBlackList(int areaId) => _group?.BlackAreaList.Contains(areaId) == true;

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
        if (raised.GuideEventType is GGEventTypeEnum.LevelFailed or GGEventTypeEnum.PopLevelFailedUI && _trigger is { GuideEventType: not GGEventTypeEnum.LevelFailed })
            Reset();
        if (GuideStepExecutor is { } step)
        {
            step.OnGameEvent(raised);
            return;
        }

        if (Manager<NewcomerSwitch>.Instance.IsOn && LevelCollection is { } level && Configs.GuideGroups.FirstOrDefault(group => Follows(group, raised, level)) is { } next)
        {
            Start(next, raised);
            return;
        }

        raised.EndAction?.Invoke();
        if (raised.GuideEventType == GGEventTypeEnum.LevelFailed && LevelCollection is not { SceneFsmGame.IsPause: true })
            Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameEnd);
    }

    /// <summary>Whether a guide waits for this to happen.</summary>
    public bool IsDue(GuideGameEvent raised) =>
        Manager<NewcomerSwitch>.Instance.IsOn && LevelCollection is { } level && Configs.GuideGroups.Any(group => Follows(group, raised, level));

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    private bool Follows(GGGroup group, GuideGameEvent raised, LevelCollection level) =>
        group.TriggerType == raised.GuideEventType
        && (raised.GuideEventType == GGEventTypeEnum.LevelFailed || IsStillShown(group))
        && IsMeant(group, raised)
        && (group.FailedType < 1 || level.CopyConfig.LevelFailType == group.FailedType || level.CopyConfig.LevelFailType == 4)
        && (group.PassType < 1 || level.CopyConfig.LevelPassType == group.PassType)
        && (group.SupportBoostList is not { } boosts || level.LevelResult.StartBoosts.All(boost => boosts.Contains((int)boost)))
        && raised is not { GuideEventType: GGEventTypeEnum.DropFood, BurnFoodId: > 0 }
        && !(raised.GuideEventType == GGEventTypeEnum.FoodBurn && level.CopyConfig.LevelFailType is 1 or 2 or 4);

    private static bool IsMeant(GGGroup group, GuideGameEvent raised)
    {
        if (!int.TryParse(group.TriggerValue1, CultureInfo.InvariantCulture, out var wanted))
            return raised.GuideEventType != GGEventTypeEnum.LevelStart;
        if (raised.GuideEventType != GGEventTypeEnum.LevelStart)
            return raised.ParamId == wanted;
        _ = int.TryParse(group.TriggerValue2, CultureInfo.InvariantCulture, out var side);
        return Math.Sign(raised.ParamId.CompareTo(wanted)) == Math.Sign(side);
    }

    private bool IsStillShown(GGGroup group) => GameGuideActionType switch
    {
        GameGuideActionType.Unlimit => true,
        GameGuideActionType.Ignore => false,
        _ => !GameHelper.GetGameGuideState(group.Id),
    };

    private int? OnlyFoodOf(int areaId)
    {
        for (var i = 0; i < (_group?.AreaList.Count ?? 0); i++)
        {
            if (_group!.AreaList[i] == areaId)
                return _group.FoodList[i];
        }

        return null;
    }

    private void OnEvent(BaseEvent raised) => OnGameEvent((GuideGameEvent)raised);

    private void Start(GGGroup group, GuideGameEvent trigger)
    {
        (_group, _trigger, KeepsPatience) = (group, trigger, true);
        Overlay.IgnoresBackKey = LevelCollection?.LevelId == LevelIds.First;
        _steps = new Queue<GGStep>(Configs.GuideSteps.Where(step => step.GroupId == group.Id).OrderBy(static step => step.StepId));
        _routine = Stage.Current.Routines.Start(Run());
    }

    private IEnumerator<Wait?> Run()
    {
        while (_steps.TryDequeue(out var next) && LevelCollection is { } level)
        {
            // What can't be shown is left out: the level goes on.
            GuideReports.SendBegun(next, level.LevelId, _trigger!);
            GuideStepExecutor = new GGStepExecutor(next, level, Overlay, _trigger!);
            var hasBegun = false;
            Stage.Current.Guard(GuideStepExecutor, step =>
            {
                step.Begin();
                hasBegun = true;
            });
            var isExplaining = next.HasMask || next.DialogKey.Length > 0;
            if (!isExplaining)
                level.CustomerMgr.ResumeCustomerTick();
            while (hasBegun && !GuideStepExecutor.IsFinished)
            {
                if (isExplaining && KeepsPatience)
                    KeepPatience(level);
                yield return Wait.Frame;
            }

            GuideReports.SendDone(next, level.LevelId, _trigger!);
        }

        _routine = null;
        OnGuideEnded();
    }

    /// <summary>Guests on their way still walk.</summary>
    private static void KeepPatience(LevelCollection level)
    {
        foreach (var guest in level.CustomerMgr.Customers)
            guest.PausePatienceNow = guest.State == CustomerStateEnum.E_WaitFinishing && !guest.IsServed;
    }

    private void OnTouchMaskEvent(bool isInHole, Vector2 place)
    {
        if (GuideStepExecutor is not { } step || LevelCollection is not { } level)
            return;
        step.OnTouch(isInHole);
        if (!isInHole)
            return;
        level.DeskCtr.Taps.CheckClickEvent(level.DeskCtr.Object.Find("ResponseArea")!.Transform.ToLocal(place), force: true);
        level.GameUICtr.CheckClickEvent(place);
    }
}
