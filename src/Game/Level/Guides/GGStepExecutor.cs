using System.Globalization;
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Robot;
using Quillo.Game.Level.Rules;
using Quillo.Game.Store;

namespace Quillo.Game.Level.Guides;

/// <summary>Runs one step of a level's guide.</summary>
/// <param name="info">The step.</param>
/// <param name="level">The level in which it runs.</param>
/// <param name="overlay">What it shows itself with.</param>
/// <param name="trigger">What has set the guide off.</param>
public sealed class GGStepExecutor(GGStep info, LevelCollection level, GuideOverlay overlay, GuideGameEvent trigger)
{
    private readonly double _startTimestamp = Stage.Current.Time.Now;
    private bool _isStepFinished;

    public bool IsFinished =>
        _isStepFinished
        || info.FinishType == GGEventTypeEnum.Immediately
        || (info.DelayEndTime > 0 && Age >= info.DelayEndTime);

    private double Age => Stage.Current.Time.Now - _startTimestamp;

    /// <summary>A player who can't have read the words yet has tapped by accident.</summary>
    private bool IsLongEnough => Age >= info.FixedDuration;

    public void Begin()
    {
        var taps = level.DeskCtr.Taps;
        taps.AllowClickDesk = info.FreeClick;
        taps.AllowDoubleClickDesk = info.AllowDoubleClick;
        if (info.HasMask)
            overlay.Show(FindPlace() ?? Vector2.Zero, FindPlace() is null ? 0 : info.HoleRadius, info.HasArrow, info.DialogKey);
        else
            overlay.ShowWords(info.DialogKey);
        Act();
        GiveBoost();
    }

    public void OnTouch(bool isInHole)
    {
        if (IsLongEnough && (info.FinishType == GGEventTypeEnum.TouchAny || (isInHole && info.FinishType == GGEventTypeEnum.TouchHole)))
            _isStepFinished = true;
    }

    public void OnGameEvent(GuideGameEvent raised)
    {
        var isTouch = raised.GuideEventType is GGEventTypeEnum.TouchArea or GGEventTypeEnum.TouchSmallFoodButton or GGEventTypeEnum.TouchBigFoodButton;
        if (raised.GuideEventType == info.FinishType
            && (!isTouch || IsLongEnough)
            && (info.FinishParm1.Length == 0 || info.FinishParm1.Split(',').Contains(raised.ParamId.ToString(CultureInfo.InvariantCulture))))
        {
            _isStepFinished = true;
        }
    }

    /// <summary>The middle of what the step means, in the world; null when it is not there.</summary>
    private Vector2? FindPlace()
    {
        var hud = level.GameUICtr;
        return info.HoleBindType switch
        {
            GGHoleBindTypeEnum.FixedArea => PlaceOf(info.HoleBindValue),
            GGHoleBindTypeEnum.DropArea => PlaceOf(trigger.DropAreaId),
            GGHoleBindTypeEnum.BurntArea => PlaceOf(trigger.BurnAreaId),
            GGHoleBindTypeEnum.CustomerPatience when trigger.LeaveCustomer is { } guest => OrderOf(guest),
            GGHoleBindTypeEnum.CustomerPatience or GGHoleBindTypeEnum.CustomerLike or GGHoleBindTypeEnum.Customer =>
                level.CustomerMgr.Customers.FirstOrDefault(static guest => !guest.IsWalking) is { } first ? OrderOf(first) : null,
            GGHoleBindTypeEnum.SmallFood => MiddleOf(hud.SmallFoodTS),
            GGHoleBindTypeEnum.BigFood => MiddleOf(hud.BigFoodTS),
            GGHoleBindTypeEnum.GameIcon => MiddleOf(hud.FlyGoalTS),
            GGHoleBindTypeEnum.GameTimeIcon => hud.GameTimeIconTs is { } clock ? MiddleOf(clock) : null,
            _ => null,
        };
    }

    private static Vector2? OrderOf(Customer guest) =>
        guest.OrderController.Object.Find("Back") is { } bubble ? MiddleOf(bubble) : null;

    private static Vector2 MiddleOf(SceneObject part) => part.Transform.ToWorld(part.Transform.Corner + (part.Transform.Size / 2));

    private Vector2? PlaceOf(int areaId) => level.DeskCtr.GetAreaById(areaId) is { } device ? TapZones.Find(level, device) : null;

    private void Act()
    {
        _ = int.TryParse(info.ActionParm1, CultureInfo.InvariantCulture, out var number);
        var guests = level.CustomerMgr;
        switch (info.ActionType)
        {
            case GGStepActionTypeEnum.PauseGame:
                Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GamePause);
                break;
            case GGStepActionTypeEnum.ResumGame:
                Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameResume);
                break;
            case GGStepActionTypeEnum.PauseArea:
                (level.DeskCtr.GetAreaById(number) as CookComponent)?.Pause();
                break;
            case GGStepActionTypeEnum.ResumeArea:
                (level.DeskCtr.GetAreaById(number) as CookComponent)?.Resume();
                break;
            case GGStepActionTypeEnum.PauseAllArea:
                foreach (var cooker in level.DeskCtr.CookComponents)
                    cooker.Pause();
                break;
            case GGStepActionTypeEnum.ResumeAllArea:
                foreach (var cooker in level.DeskCtr.CookComponents)
                    cooker.Resume();
                break;
            case GGStepActionTypeEnum.PauseCustomerQueue:
                guests.PauseQueueTick();
                break;
            case GGStepActionTypeEnum.ResumeCustomerQueue:
                guests.ResumeQueueTick();
                break;
            case GGStepActionTypeEnum.SetCustomerPatience:
                guests.SetCustomerPatience(number);
                break;
            case GGStepActionTypeEnum.ShowSmallCakeButton:
                level.GameUICtr.SmallFoodTS.SetActive(true);
                break;
            case GGStepActionTypeEnum.ShowBigCakeButton:
                level.GameUICtr.BigFoodTS.SetActive(true);
                break;
            case GGStepActionTypeEnum.SetCustomerCount:
                guests.SetCustomerMaxCount(number);
                break;
            case GGStepActionTypeEnum.RecoverWastedFood:
                level.DeskCtr.GetAreaById(trigger.DropAreaId)?.RecoverDropFood(trigger.DropFoodId);
                break;
            case GGStepActionTypeEnum.ForceProduceCustomer:
                guests.ForceProduceCustomer(number);
                break;
            case GGStepActionTypeEnum.CookAreaInstantWork:
                (level.DeskCtr.GetAreaById(number) as CookComponent)?.InstantWorkForGameGuide();
                break;
            case GGStepActionTypeEnum.PauseCombo:
                level.ComboMgr.Pause();
                break;
            case GGStepActionTypeEnum.ResumeCombo:
                level.ComboMgr.Resume();
                break;
        }
    }

    /// <summary>Nobody is asked to use what they don't have.</summary>
    private void GiveBoost()
    {
        var boost = info.FinishType switch
        {
            GGEventTypeEnum.TouchSmallFoodButton => BoostTypeEnum.E_SmallFood,
            GGEventTypeEnum.TouchBigFoodButton => BoostTypeEnum.E_BigFood,
            _ => default,
        };
        if (boost == default || GameHelper.GetBoostCount(boost) > 0)
            return;
        Manager<StoreUIModel>.Instance.AddBoost((int)boost, 1, new ItemChangeReasonArgs(ItemChangeReason.Fte));
        level.GameUICtr.RefreshFoodBoostUI();
    }
}
