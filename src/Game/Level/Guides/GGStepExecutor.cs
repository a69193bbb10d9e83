using System.Globalization;
using System.Numerics;
using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Robot;
using Quillo.Game.Level.Rules;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Level.Guides;

/// <summary>Runs one step of a level's guide.</summary>
/// <param name="info">The step.</param>
/// <param name="level">The level in which it runs.</param>
/// <param name="overlay">What it shows itself with.</param>
/// <param name="trigger">What has set the guide off.</param>
public sealed class GGStepExecutor(GGStep info, LevelCollection level, GuideOverlay overlay, GuideGameEvent trigger)
{
    /// <summary>Where players learn to hand out cupcakes themselves.</summary>
    private static readonly int[] CupcakeLessons = [1101, 1131];

    private readonly double _startTimestamp = Stage.Current.Time.Now;
    private bool _isStepFinished;
    private bool _isAnyTapEnough;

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
            ShowHole();
        else
            overlay.ShowWords(info.DialogKey);
        FindAction()?.Invoke();
        GiveBoost();
    }

    public void OnTouch(bool isInHole)
    {
        if (IsLongEnough && (_isAnyTapEnough || info.FinishType == GGEventTypeEnum.TouchAny || (isInHole && info.FinishType == GGEventTypeEnum.TouchHole)))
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

    /// <summary>Nobody is asked to tap what is not there: any tap goes on then.</summary>
    private void ShowHole()
    {
        var place = FindPlace();
        _isAnyTapEnough = place is null;
        overlay.Show(
            Move(place ?? Vector2.Zero),
            place is null ? 0 : info.HoleRadius,
            info.HasArrow && place is not null,
            info.DialogKey,
            new GuideLook
            {
                IsTransparent = info.IsTransparentMask,
                HasCircle = info.HasArrow,
                TapsTwice = info.FinishType == GGEventTypeEnum.DropFood,
            });
    }

    private Vector2 Move(Vector2 place)
    {
        var hud = level.GameUICtr.Object.Transform;
        return info.HoleMarginPos is [var x, var y] ? hud.ToWorld(hud.ToLocal(place) + new Vector2(x, y)) : place;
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
            GGHoleBindTypeEnum.SmallFood => hud.SmallFoodTS.Transform.Middle,
            GGHoleBindTypeEnum.BigFood => hud.BigFoodTS.Transform.Middle,
            GGHoleBindTypeEnum.GameIcon => hud.FlyGoalTS.Transform.Middle,
            GGHoleBindTypeEnum.GameTimeIcon => hud.GameTimeIconTs?.Transform.Middle,
            GGHoleBindTypeEnum.GameCombo => hud.GameComboTs?.Transform.Middle,
            _ => null,
        };
    }

    private static Vector2? OrderOf(Customer guest) => guest.OrderController.Object.Find("Back")?.Transform.Middle;

    private Vector2? PlaceOf(int areaId) => level.DeskCtr.GetAreaById(areaId) is { } device ? TapZones.Find(level, device) : null;

    /// <summary>What the step does to the level while it is explained; null for nothing.</summary>
    private Action? FindAction()
    {
        _ = int.TryParse(info.ActionParm1, CultureInfo.InvariantCulture, out var number);
        var (guests, desk) = (level.CustomerMgr, level.DeskCtr);
        return info.ActionType switch
        {
            GGStepActionTypeEnum.PauseGame => static () => Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GamePause),
            GGStepActionTypeEnum.ResumGame => static () => Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameResume),
            GGStepActionTypeEnum.PauseArea => () => FindCooker(number)?.Pause(),
            GGStepActionTypeEnum.ResumeArea => () => FindCooker(number)?.Resume(),
            GGStepActionTypeEnum.PauseAllArea => () => ForAllCookers(static cooker => cooker.Pause()),
            GGStepActionTypeEnum.ResumeAllArea => () => ForAllCookers(static cooker => cooker.Resume()),
            GGStepActionTypeEnum.PauseCustomerQueue => guests.PauseQueueTick,
            GGStepActionTypeEnum.ResumeCustomerQueue => guests.ResumeQueueTick,
            GGStepActionTypeEnum.PauseCustomer => static () => Manager<GameGuideManager>.Instance.KeepsPatience = true,
            GGStepActionTypeEnum.ResumeCustomer => ResumeGuests,
            GGStepActionTypeEnum.SetCustomerPatience => () => guests.SetCustomerPatience(number),
            GGStepActionTypeEnum.ShowSmallCakeButton => () => level.GameUICtr.SmallFoodTS.SetActive(true),
            GGStepActionTypeEnum.ShowBigCakeButton => () => level.GameUICtr.BigFoodTS.SetActive(true),
            GGStepActionTypeEnum.SetCustomerCount => () => guests.SetCustomerMaxCount(number),
            GGStepActionTypeEnum.RecoverWastedFood => () => desk.GetAreaById(trigger.DropAreaId)?.RecoverDropFood(trigger.DropFoodId),
            GGStepActionTypeEnum.FixCustomerPositionIndex => () => FixSeat(number),
            GGStepActionTypeEnum.ForceProduceCustomer => () => guests.ForceProduceCustomer(number),
            GGStepActionTypeEnum.ForceProduceFood => FillPlates,
            GGStepActionTypeEnum.CookAreaInstantWork => () => FindCooker(number)?.InstantWorkForGameGuide(),
            GGStepActionTypeEnum.PauseCombo => level.ComboMgr.Pause,
            GGStepActionTypeEnum.ResumeCombo => level.ComboMgr.Resume,
            GGStepActionTypeEnum.PauseAutoCake => static () => GiveCupcakes(!Array.Exists(CupcakeLessons, IsNext)),
            GGStepActionTypeEnum.ResumeAutoCake => static () => GiveCupcakes(true),
            _ => null,
        };
    }

    private CookComponent? FindCooker(int areaId) => level.DeskCtr.GetAreaById(areaId) as CookComponent;

    private void ForAllCookers(Action<CookComponent> call)
    {
        foreach (var cooker in level.DeskCtr.CookComponents)
            call(cooker);
    }

    private void ResumeGuests()
    {
        Manager<GameGuideManager>.Instance.KeepsPatience = false;
        level.CustomerMgr.ResumeCustomerTick();
    }

    private void FillPlates()
    {
        foreach (var food in info.ActionParm1.Split(',', StringSplitOptions.RemoveEmptyEntries))
            level.DeskCtr.AddChildFoodToPlate(int.Parse(food, CultureInfo.InvariantCulture), cb: null);
    }

    private static void GiveCupcakes(bool byThemselves) => Manager<SmallFoodHelper>.Instance.AutomaticGetSmallFoodSwitch = byThemselves;

    private static bool IsNext(int levelId) => !CommonUtils.IsPassedLevel(levelId) && Manager<ClientMgr>.Instance.MainCurrentLevelId == levelId;

    /// <summary>All guests take the same seat, one after the other; 0 lets them sit anywhere again.</summary>
    private void FixSeat(int seat)
    {
        level.DeskCtr.Seats.FixedCustomerPositionIndex = seat;
        if (seat > 0)
            level.CustomerMgr.SetCustomerMaxCount(1);
        else
            level.CustomerMgr.ReSetCustomerMaxCount();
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
