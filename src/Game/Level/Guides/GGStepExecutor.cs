using System.Globalization;
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;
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

    /// <summary>What a tap has done is told a little later.</summary>
    private const double SecondsToMiss = 0.5;

    private readonly GGTarget? _target = GGTarget.Find(info, level, trigger);
    private double _startTimestamp;
    private double _lastDueTime;
    private bool _isStepFinished;

    /// <summary>The player sees it; before, it waits until what it asks for can be done.</summary>
    public bool HasBegun { get; private set; }

    public bool IsFinished => _isStepFinished || (HasBegun && !info.Asks && (info.FinishType == GGEventTypeEnum.Immediately || IsOver));

    /// <summary>Nobody is asked for what can't be done now.</summary>
    public bool IsDue => !info.Asks || _target?.CanAnswer() == true;

    /// <summary>What the step asks for is not even there.</summary>
    public bool IsPointless => info.Asks && _target is null;

    /// <summary>It has just begun to tell something.</summary>
    public bool IsUnread => HasBegun && !info.Asks && !IsLongEnough;

    private bool IsOver => info.DelayEndTime > 0 && Age >= info.DelayEndTime;

    private double Age => Stage.Current.Time.Now - _startTimestamp;

    /// <summary>A player who can't have read the words yet has tapped by accident.</summary>
    private bool IsLongEnough => Age >= info.FixedDuration;

    public void Begin()
    {
        HasBegun = true;
        _startTimestamp = _lastDueTime = Stage.Current.Time.Now;
        var taps = level.DeskCtr.Taps;
        taps.AllowClickDesk = info.FreeClick;
        taps.AllowDoubleClickDesk = info.AllowDoubleClick;
        if (info.HasMask)
            ShowHole();
        else
            overlay.ShowWords(info.DialogKey, GGTarget.FindDesk(level));
        FindAction()?.Invoke();
        GiveBoost();
    }

    /// <summary>What the step asks for can't be done any more, and its moment has to come again. To be asked in every frame.</summary>
    public bool IsMissed()
    {
        if (IsDue)
            _lastDueTime = Stage.Current.Time.Now;
        return Stage.Current.Time.Now - _lastDueTime > SecondsToMiss;
    }

    /// <summary>The player has tapped what is shown, or beside it.</summary>
    public void OnTouch(bool isMeant)
    {
        if (info.Asks)
        {
            if (isMeant)
                _target?.Tap();
            return;
        }

        if (!IsLongEnough || !(isMeant || _target is null || info.FinishType == GGEventTypeEnum.TouchAny))
            return;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_tap_bubble);
        _isStepFinished = true;
    }

    public void OnGameEvent(GuideGameEvent raised)
    {
        if (info.EndsWith(raised.GuideEventType, raised.ParamId))
            _isStepFinished = true;
    }

    private void ShowHole()
    {
        var look = new GuideLook
        {
            TapsTwice = info.FinishType == GGEventTypeEnum.DropFood,
            IsTransparent = info.IsTransparentMask,
            Surroundings = _target?.Surroundings ?? Rect.Nothing,
            Button = _target?.Handle,
        };
        if (_target is { Place: var place } && info.HoleRadius > 0)
            overlay.Show(Move(place.Transform.Middle), info.HoleRadius, info.DialogKey, look);
        else
            overlay.Show(_target?.Place, info.Asks, info.DialogKey, look with { HasCircle = true });
    }

    private Vector2 Move(Vector2 place)
    {
        var hud = level.GameUICtr.Object.Transform;
        return info.HoleMarginPos is [var x, var y] ? hud.ToWorld(hud.ToLocal(place) + new Vector2(x, y)) : place;
    }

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
            GGStepActionTypeEnum.PauseCustomer => guests.PauseCustomerTick,
            GGStepActionTypeEnum.ResumeCustomer => guests.ResumeCustomerTick,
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
