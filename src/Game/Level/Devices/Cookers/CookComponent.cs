using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Data;
using Quillo.Game.Level.Devices.Props;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>
/// A cooker: pan, oven, pot or machine. It takes raw food or makes its product out of nothing, works through its
/// phases, and hands the product on. Raw food burns when it is left alone.
/// </summary>
public sealed class CookComponent : BaseComponent
{
    private const int FramesOfInstantPhase = 6;
    private const float InstantEffectSeconds = 0.5f;

    private readonly Dictionary<int, CookPlan> _plans = [];
    private CookPlan _plan = null!;
    private CookerLook _look = null!;
    private TapBounce? _boundBounce;
    private TapBounce? _maskBounce;
    private SceneObject? _animNode;
    private float _time;
    private bool _isTurned;
    private bool _isReadyForRawFood;

    public CookRegionConfig CookRegionConfig { get; private set; } = null!;

    /// <summary>The food that cooks, or that the cooker last expected.</summary>
    public FoodConfig CurrentFoodConfig { get; private set; } = null!;

    public CookComponentTypeEnum CookType { get; private set; }

    /// <summary>From 0 on; -1 while the cooker is empty.</summary>
    public int PhaseIndex { get; private set; } = CookState.Idle;

    public bool IsOverCooked { get; private set; }

    public bool IsPause { get; private set; }

    /// <summary>The prop that works for this cooker and others.</summary>
    public AnimComponent? AnimComponent { get; private set; }

    /// <summary>Cookers that are tapped together with this one.</summary>
    public IReadOnlyList<CookComponent> TriggerCookComponents { get; internal set; } = [];

    /// <summary>What is heard while the cooker works.</summary>
    public CookerSound Sound { get; private set; } = null!;

    public bool IsIdle => PhaseIndex == CookState.Idle;

    /// <summary>Cooks, so that a tap must wait.</summary>
    public bool IsWork => !IsOverCooked && (_plan.NeedsTurn && _isTurned ? PhaseIndex == 1 : PhaseIndex == 0 && _time <= _plan.First);

    public bool IsProcessRawMachine => CookType
        is CookComponentTypeEnum.E_ProcessRawMachine_PlateArea
        or CookComponentTypeEnum.E_ProcessRawMachine_SelfArea
        or CookComponentTypeEnum.E_ProcessRawMachine_FoodArea;

    /// <summary>The part of the present phase that is done, 0 while the cooker does not work.</summary>
    public float GetWorkProgress => IsWork ? _time / PhaseSeconds : 0;

    /// <summary>Seconds until the present phase is done, 0 while the cooker does not work.</summary>
    public float GetLeftWorkTime => IsWork ? PhaseSeconds - _time : 0;

    /// <summary>The first side is done.</summary>
    private bool CanTurn => _plan.NeedsTurn && !_isTurned && !IsWork && !IsOverCooked;

    private bool IsAutoStartMachine => CookRegionConfig.AutoStart == 1;

    private float PhaseSeconds => _plan.SecondsOf(PhaseIndex);

    /// <summary>What the last phase that is over has made.</summary>
    private int Product => _plan.ProductOf(PhaseIndex - 1);

    private LevelResult Result => LevelCollection.LevelResult;

    /// <summary>Takes its place in a level; called again when the level starts over or the look changes.</summary>
    public void Init(CookRegionConfig cookConfig, LevelCollection collection, bool isRetryGame)
    {
        CookRegionConfig = cookConfig;
        Use(collection, cookConfig.AreaId, GameHelper.GetAreaLevel(collection, cookConfig.AreaId));
        var mask = Desk.Object.Find(cookConfig.HungNode + "Mask");
        if (!IsUnlock)
        {
            mask?.SetActive(false);
            return;
        }

        if (isRetryGame)
            _look.Hold(false);
        CurrentLevelObj = Object.ShowLook(collection, Level) ?? Object;
        _look = new CookerLook(collection, cookConfig, CurrentLevelObj, mask, Level);
        if (!isRetryGame)
            Sound = new CookerSound(cookConfig.AudioWork, cookConfig.AudioBurnt, Level);
        PhaseIndex = CookState.Idle;
        SwitchSupplyMaterial(isRetryGame ? CurrentFoodConfig.Id : cookConfig.SupplyMaterial);
        CookType = FindType();
        Reset();

        if (!isRetryGame)
            Desk.Taps.BindResponseArea(Object.Name.Replace("Ultra", ""), this, Level);
        _animNode = CurrentLevelObj.Find("AnimNode");
        AnimComponent = Desk.FindProp(cookConfig.AnimNode);
        AnimComponent?.TryInit(this, collection, Level);
        if (cookConfig.BindScaleNode.Length > 0 && Desk.Object.Find(cookConfig.BindScaleNode) is { } bound)
            _boundBounce = new TapBounce(bound, onlyTagged: false);
        if (mask is not null)
            _maskBounce = new TapBounce(mask, onlyTagged: true);
    }

    /// <summary>Expects another food, if the cooker takes it.</summary>
    public void SwitchSupplyMaterial(int foodId)
    {
        if (!CookRegionConfig.SupplyMaterialList.Contains(foodId))
            return;
        CurrentFoodConfig = LevelCollection.MapConfigSet.GetFoodConfigByFoodId(foodId)!;
        if (!_plans.TryGetValue(foodId, out var plan))
            _plans[foodId] = plan = new CookPlan(CookRegionConfig, LevelCollection.MapConfigSet, foodId, Level);
        _plan = plan;
        _look.WearFood(CurrentFoodConfig);
    }

    /// <summary>Puts raw food in, if the cooker is free for it.</summary>
    /// <param name="foodId">The raw food.</param>
    /// <param name="onlyPrecheck">Only asks; an idle cooker expects that food from then on.</param>
    /// <param name="from">The device from which it comes.</param>
    public bool StartProcessRawFoodWork(int foodId, bool onlyPrecheck, BaseComponent? from = null)
    {
        if (!IsUnlock || !IsProcessRawMachine || !IsIdle || !CookRegionConfig.SupplyMaterialList.Contains(foodId))
            return false;
        if (foodId != CurrentFoodConfig.Id)
            SwitchSupplyMaterial(foodId);
        if (onlyPrecheck)
            return true;
        _isReadyForRawFood = IsAutoStartMachine;
        StartWork();
        if (from is not null && _look.RawFood is { } food)
            Desk.Flights.HopIn(food, from.GetFlyTransform().Transform.Position);
        return true;
    }

    public void StartWork()
    {
        Reset();
        PhaseIndex = 0;
        RefreshUI();
        AnimComponent?.CookStartWorkEvent();
        Tell(GGEventTypeEnum.AreaWorkStart, BaseAreaId);
        Play(CookRegionConfig.AudioBegin);
    }

    public override void Reset()
    {
        if (!IsUnlock)
            return;
        CurrentLevelObj!.SetActive(true);
        _time = 0;
        _isTurned = false;
        IsPause = false;
        PhaseIndex = CookState.Idle;
        IsOverCooked = false;
        RefreshUI();
        ResetSound(clear: true);
    }

    public void Tick(float dt)
    {
        if (!IsUnlock || IsPause)
            return;
        _look.ShowMask();

        // Burnt food lies there until it is thrown away.
        if (IsOverCooked || (IsProcessRawMachine && !_isReadyForRawFood))
            return;
        switch (PhaseIndex)
        {
            case 0:
                TickFirstPhase(dt);
                break;
            case 1 when _plan.Second == CookPlan.None:
                SwitchToDone();
                RefreshUI();
                break;
            case 1 when _plan.NeedsTurn:
                TickSecondSide(dt);
                break;
            case 1:
                TickWaiting(dt, _plan.Second);
                break;
            case 2 when _plan.NeedsTurn:
                TickWaiting(dt, _plan.Third);
                break;
        }

        if (IsIdle && IsAutoStartMachine)
            StartByItself();
    }

    /// <summary>Stands still together with the level.</summary>
    public void Pause()
    {
        if (!IsUnlock)
            return;
        IsPause = true;
        ResetSound(clear: false);
        _look.Hold(true);
        AnimComponent?.Pause();
    }

    public void Resume()
    {
        if (!IsUnlock)
            return;
        IsPause = false;
        _look.Hold(false);
        if (AnimComponent is not SpoonAnimComponent)
            Sound.Resume();
        AnimComponent?.Resume();
    }

    /// <summary>Wears the golden look from now on; what cooks goes on.</summary>
    public void SwitchToSuperCookHalfway()
    {
        if (!IsUnlock)
            return;
        var (phase, time, isTurned, isBurnt, isPaused) = (PhaseIndex, _time, _isTurned, IsOverCooked, IsPause);
        Init(CookRegionConfig, LevelCollection, isRetryGame: true);
        (PhaseIndex, _time, _isTurned) = (phase, time, isTurned);
        RefreshUI();
        if (isBurnt)
            SwitchToOverCooked(isSwitchHalfway: true);
        if (isPaused)
            Pause();
    }

    /// <summary>Gives food that waits all its time again.</summary>
    /// <param name="startTime">The part of that time which is gone already, so that not all food burns at once.</param>
    public void ResetByBoost(float startTime)
    {
        if (!IsUnlock || !IsProcessRawMachine || IsWork)
            return;
        _time = PhaseIndex == 0 ? _plan.First + startTime : startTime;
    }

    /// <summary>A guide has the cooker ready at once.</summary>
    public void InstantWorkForGameGuide()
    {
        Reset();
        PhaseIndex = 1;
        _isReadyForRawFood = IsAutoStartMachine;
        Tick(0);
    }

    public override void RecoverDropFood(int foodId)
    {
        if (!IsUnlock || !IsProcessRawMachine)
            return;
        PhaseIndex = 1;
        ShowOverCooked();
        Sound.PlayBurnt();
    }

    /// <summary>The point from which the product flies by itself.</summary>
    public override SceneObject? GetAnchorNode() => CookType
        is CookComponentTypeEnum.E_NoInputMachine_FoodArea
        or CookComponentTypeEnum.E_NoInputMachine_PlateArea
        ? CurrentLevelObj?.Find("AnchorNode")
        : null;

    /// <summary>The place in the world to which the prop comes.</summary>
    public Vector2 GetAnimNodePos() => _animNode?.Transform.Position ?? Vector2.Zero;

    /// <summary>The node of the desk in which a press stands while it works here.</summary>
    public SceneObject? GetAnimNodeParentNode() =>
        CookRegionConfig is { AnimNode.Length: > 0, AnimType: 5 } ? Desk.Object.Find(CookRegionConfig.HungNode + "AnimNode") : null;

    public Animator? GetCupAnimator() => _look.FindCup(FoodHelper.GetFoodLevel(LevelCollection, CurrentFoodConfig.Id));

    public void ResetSound(bool clear)
    {
        if (!IsUnlock)
            return;
        if (AnimComponent is not SpoonAnimComponent)
        {
            if (clear)
                Sound.Stop();
            else
                Sound.Pause();
        }

        Sound.StopBurnt();
    }

    public override bool Precheck_OnBtnClick()
    {
        if (!IsUnlock)
            return false;
        if (IsIdle)
            return !IsProcessRawMachine && (!IsAutoStartMachine || IsProductWanted());
        if (CanTurn)
            return true;
        if (IsWork || IsOverCooked)
            return false;
        return CookType switch
        {
            CookComponentTypeEnum.E_ProcessRawMachine_PlateArea => Desk.Precheck_AddChildFoodToPlate(Product),
            CookComponentTypeEnum.E_ProcessRawMachine_SelfArea =>
                CookRegionConfig.IsDirectServeToCustomer && Desk.Dishes.Precheck_ProvideFoodToCustomer(Product, this),
            CookComponentTypeEnum.E_ProcessRawMachine_FoodArea => Desk.IsLackLimitFood(_plan.FirstProduct),
            CookComponentTypeEnum.E_NoInputMachine_SelfArea => Desk.Dishes.Precheck_ProvideFoodToCustomer(CurrentFoodConfig.Id, this),
            _ => false,
        };
    }

    public override bool Precheck_OnDoubleClick() =>
        IsUnlock && !IsIdle && !IsWork && (IsOverCooked
            ? IsProcessRawMachine
            : CookType == CookComponentTypeEnum.E_ProcessRawMachine_SelfArea);

    protected override bool Tap()
    {
        foreach (var other in TriggerCookComponents)
        {
            if (other.Precheck_OnBtnClick())
                other.OnBtnClick(doScale: false);
        }

        if (!IsUnlock)
            return false;
        if (IsIdle)
            return TapIdle();
        PlaySound("sfx_tap_food");
        if (CanTurn)
        {
            _isTurned = true;
            return true;
        }

        return !IsWork && !IsOverCooked && HandOn();
    }

    protected override bool DoubleTap()
    {
        foreach (var other in TriggerCookComponents)
        {
            if (other.Precheck_OnDoubleClick())
                other.OnDoubleClick(doScale: false);
        }

        if (!Precheck_OnDoubleClick())
            return false;
        var food = CurrentFoodConfig.Id;
        Tell(new GuideGameEvent(GGEventTypeEnum.DropFood, food) { DropFoodId = food, DropAreaId = BaseAreaId });
        Desk.Dishes.ThrowFood(_look.BurntFood, food, this);
        Reset();
        OnThrown(food);
        return true;
    }

    protected override void Bounce()
    {
        _boundBounce?.Start();
        base.Bounce();
        _maskBounce?.Start();
    }

    private CookComponentTypeEnum FindType()
    {
        var product = _plan.FirstProduct;
        if (_plan.TakesRawFood)
        {
            if (CookRegionConfig is { IsCombinedFoodCook: true, IsDirectServeToCustomer: true })
                return CookComponentTypeEnum.E_ProcessRawMachine_SelfArea;
            return Desk.CheckIfHasLimitFoodArea(product)
                ? CookComponentTypeEnum.E_ProcessRawMachine_FoodArea
                : CookComponentTypeEnum.E_ProcessRawMachine_PlateArea;
        }

        if (Desk.CheckIfHasLimitFoodArea(product))
            return CookComponentTypeEnum.E_NoInputMachine_FoodArea;
        return Desk.CheckIfHasPlateArea(product)
            ? CookComponentTypeEnum.E_NoInputMachine_PlateArea
            : CookComponentTypeEnum.E_NoInputMachine_SelfArea;
    }

    private void TickFirstPhase(float dt)
    {
        if (_time <= _plan.First)
        {
            Cook(dt, _plan.First);
            if (_time > _plan.First && _plan.NeedsTurn)
                Tell(GGEventTypeEnum.AreaBeginTurnOver, BaseAreaId);
        }

        RefreshUI();
        if (_time <= _plan.First)
            return;
        StopWorkSound();
        if (!_plan.NeedsTurn)
        {
            FinishInto(1);
        }
        else if (_isTurned)
        {
            _time = 0;
            PhaseIndex = 1;
        }
        else if (!Result.UseSuperCookBoost)
        {
            _time += dt;
            if (_time - _plan.First > _plan.Third)
                SwitchToOverCooked(isSwitchHalfway: false);
        }
    }

    private void TickSecondSide(float dt)
    {
        RefreshUI();
        Cook(dt, _plan.Second);
        if (_time <= _plan.Second)
            return;
        StopWorkSound();
        FinishInto(2);
    }

    /// <summary>Done food waits to be taken, until it burns.</summary>
    private void TickWaiting(float dt, float patience)
    {
        RefreshUI();
        if (Result.UseSuperCookBoost)
            return;
        _time += dt;
        if (_time > patience)
            SwitchToOverCooked(isSwitchHalfway: false);
    }

    private void Cook(float dt, float seconds)
    {
        if (!Result.UseInstantBoost)
        {
            _time += dt;
            if (AnimComponent is not SpoonAnimComponent)
                Sound.Start();
            return;
        }

        if (_time <= 0)
            AddInstantEffect();
        _time += seconds / FramesOfInstantPhase;
    }

    private void FinishInto(int phase)
    {
        _time = 0;
        PhaseIndex = phase;
        Play(CookRegionConfig.AudioEnd);
        RefreshUI();
        Tell(GGEventTypeEnum.AreaWorkFinished, BaseAreaId);
        Tell(GGEventTypeEnum.FoodDone, CurrentFoodConfig.Id);
    }

    /// <summary>Hands the product on by itself, where the cooker does so.</summary>
    private void SwitchToDone()
    {
        var count = CookRegionConfig.AutoGatherCount;
        if (CookType == CookComponentTypeEnum.E_NoInputMachine_PlateArea)
        {
            Desk.AddProductionFoodToPlate(this, _plan.FirstProduct, count);
            Reset();
        }
        else if (CookType == CookComponentTypeEnum.E_NoInputMachine_FoodArea)
        {
            Desk.AddAndShowLimitFood(this, _plan.FirstProduct, count);
            Reset();
        }

        AnimComponent?.CookEndWorkEvent();
    }

    /// <param name="isSwitchHalfway">The food was burnt before, and only the look has changed.</param>
    private void SwitchToOverCooked(bool isSwitchHalfway)
    {
        if (!IsProcessRawMachine || IsOverCooked)
            return;
        _time = 0;
        ShowOverCooked();
        if (!isSwitchHalfway)
            TellOfBurning();
        Sound.PlayBurnt();
    }

    private void ShowOverCooked()
    {
        IsOverCooked = true;
        _isTurned = true;
        _look.ShowBurnt();
    }

    private void TellOfBurning()
    {
        var food = CurrentFoodConfig.Id;
        if (LevelCollection.Forbids(GameFailedTypeEnum.E_Burnt))
        {
            Result.TriggeredFailedType = GameFailedTypeEnum.E_Burnt;
            Manager<GameGuideManager>.Instance.OnGameEvent(
                new GuideGameEvent(GGEventTypeEnum.LevelFailed, (int)GameFailedTypeEnum.E_Burnt) { BurnFoodId = food, BurnAreaId = BaseAreaId });
        }

        Tell(new GuideGameEvent(GGEventTypeEnum.FoodBurn, food) { BurnFoodId = food, BurnAreaId = BaseAreaId });
        Manager<GameBIManager>.Instance.LevelInfo.FoodBurn++;
    }

    private void StartByItself()
    {
        if (CookType == CookComponentTypeEnum.E_NoInputMachine_SelfArea || (!IsProcessRawMachine && IsProductWanted()))
            OnBtnClick(doScale: false);
    }

    private bool TapIdle()
    {
        if (IsProcessRawMachine || (IsAutoStartMachine && !IsProductWanted()))
            return false;
        StartWork();
        return true;
    }

    /// <summary>Whether there is room for what the cooker makes out of nothing.</summary>
    private bool IsProductWanted() => CookType switch
    {
        CookComponentTypeEnum.E_NoInputMachine_FoodArea => Desk.IsLackLimitFood(_plan.FirstProduct),
        CookComponentTypeEnum.E_NoInputMachine_PlateArea => Desk.Precheck_AddChildFoodToPlate(_plan.FirstProduct),
        _ => true,
    };

    private bool HandOn()
    {
        switch (CookType)
        {
            case CookComponentTypeEnum.E_ProcessRawMachine_PlateArea:
                return Desk.AddChildFoodToPlate(Product, Reset, this);
            case CookComponentTypeEnum.E_ProcessRawMachine_SelfArea:
                return CookRegionConfig.IsDirectServeToCustomer && Desk.Dishes.ProvideFoodToCustomer(Product, this);
            case CookComponentTypeEnum.E_ProcessRawMachine_FoodArea:
                if (Desk.AddAndShowLimitFood(this, _plan.FirstProduct, CookRegionConfig.AutoGatherCount))
                    Reset();
                return false;
            case CookComponentTypeEnum.E_NoInputMachine_SelfArea:
                return Desk.Dishes.ProvideFoodToCustomer(CurrentFoodConfig.Id, this);
            default:
                return false;
        }
    }

    private void RefreshUI()
    {
        if (!IsOverCooked)
            _look.Show(new CookState(PhaseIndex, _time, _isTurned), _plan);
    }

    private void StopWorkSound()
    {
        if (AnimComponent is not SpoonAnimComponent)
            Sound.Stop();
    }

    private void AddInstantEffect()
    {
        if (CookRegionConfig.ActionInstantCook != 1 || Manager<GameItemPool>.Instance.GetClone(GamePrefabEnum.InstantCook) is not { } effect)
            return;
        effect.Transform.Position = Transform.Position;
        effect.SetActive(true);
        effect.After(InstantEffectSeconds, () => effect.SetActive(false));
    }

    private static void Play(string sound)
    {
        if (sound.Length > 0)
            PlaySound(sound);
    }
}
