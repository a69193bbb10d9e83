using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Devices.Props;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>
/// A cooker: pan, oven, pot or machine. It takes raw food or makes its product out of nothing, works through its
/// phases, and hands the product on. Raw food burns when it is left alone.
/// </summary>
public sealed class CookComponent : BaseComponent
{
    private const float InstantEffectSeconds = 0.5f;

    private readonly Dictionary<int, CookPlan> _plans = [];
    private readonly CookWork _work = new();
    private CookerOutlet _outlet = null!;
    private CookerLook _look = null!;
    private TapBounce? _boundBounce;
    private TapBounce? _maskBounce;
    private SceneObject? _animNode;
    private bool _isReadyForRawFood;

    public CookRegionConfig CookRegionConfig { get; private set; } = null!;

    /// <summary>The food that cooks, or that the cooker last expected.</summary>
    public FoodConfig CurrentFoodConfig { get; private set; } = null!;

    /// <summary>The prop that works for this cooker and others.</summary>
    public AnimComponent? AnimComponent { get; private set; }

    /// <summary>Cookers that are tapped together with this one.</summary>
    public IReadOnlyList<CookComponent> TriggerCookComponents { get; internal set; } = [];

    /// <summary>Some of what a tap here reaches is not ready for it.</summary>
    public bool IsRowBusy => TriggerCookComponents.Any(static other => other.IsWork);

    /// <summary>What is heard while the cooker works.</summary>
    public CookerSound Sound { get; private set; } = null!;

    /// <summary>None while the cooker is locked.</summary>
    public CookComponentTypeEnum CookType => IsUnlock ? _outlet.Type : default;

    /// <summary>Works with food that the player puts in.</summary>
    public bool IsProcessRawMachine => IsUnlock && _outlet.TakesRawFood;

    /// <summary>From 0 on; -1 while the cooker is empty.</summary>
    public int PhaseIndex => _work.Phase;

    public bool IsIdle => _work.Phase == CookWork.Idle;

    /// <summary>Cooks, so that a tap must wait.</summary>
    public bool IsWork => _work.IsCooking;

    public bool IsOverCooked => _work.IsBurnt;

    /// <summary>Ready food has waited so long that it will burn soon.</summary>
    public bool IsBurningSoon => _work is { IsDone: true, Progress: > 0.5f };

    public bool IsPause { get; private set; }

    /// <summary>Seconds until the present phase is done, 0 while the cooker does not work.</summary>
    public float GetLeftWorkTime() => _work.IsCooking ? _work.TimeLeft : 0;

    /// <summary>What lies here is burnt, or would stay for ever because nothing burns.</summary>
    public bool IsBlocked => IsOverCooked || (Result.UseSuperCookBoost && _work.IsDone && _outlet.IsStuck());

    private bool IsAutoStartMachine => CookRegionConfig.AutoStart == 1;

    /// <summary>A ladle makes the sound of the pot that it is in.</summary>
    private bool SoundsByItself => AnimComponent is not SpoonAnimComponent;

    private LevelResult Result => LevelCollection.LevelResult;

    /// <summary>Takes its place in a level; called again when the level starts over or the look changes.</summary>
    public void Init(CookRegionConfig cookConfig, LevelCollection collection, bool isRetryGame)
    {
        CookRegionConfig = cookConfig;
        Use(collection, cookConfig.AreaId, GameHelper.GetAreaLevel(collection, cookConfig.AreaId));
        var mask = Desk.Object.Find(cookConfig.HungNode + "Mask");
        mask?.SetActive(false);
        if (!IsUnlock)
            return;

        if (isRetryGame)
            _look.Hold(false);
        else
            Sound = new CookerSound(cookConfig.AudioWork, cookConfig.AudioBurnt, Level, cookConfig.AreaId);
        CurrentLevelObj = Object.ShowLook(collection, Level) ?? Object;
        _look = new CookerLook(collection, cookConfig, CurrentLevelObj, mask, Level);
        SwitchSupplyMaterial(isRetryGame ? CurrentFoodConfig.Id : cookConfig.SupplyMaterial);
        _outlet = new CookerOutlet(Desk, this, _work);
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
        _work.Plan = PlanOf(foodId);
        _look.WearFood(CurrentFoodConfig);
    }

    /// <summary>Whether a food lies or cooks here, or could be cooked now.</summary>
    public bool CanBring(int product) => IsUnlock && !IsOverCooked && (IsIdle
        ? CookRegionConfig.SupplyMaterialList.Any(raw => PlanOf(raw).Result == product)
        : _work.Plan.Result == product);

    /// <summary>Puts raw food in, if the cooker is free for it.</summary>
    /// <param name="foodId">The raw food.</param>
    /// <param name="onlyPrecheck">Only asks; an idle cooker expects that food from then on.</param>
    /// <param name="from">The device from which it comes.</param>
    public bool StartProcessRawFoodWork(int foodId, bool onlyPrecheck, BaseComponent? from = null)
    {
        if (!IsProcessRawMachine || !IsIdle || !CookRegionConfig.SupplyMaterialList.Contains(foodId))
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
        _work.Begin();
        _look.Show(_work);
        AnimComponent?.CookStartWorkEvent();
        Tell(GGEventTypeEnum.AreaWorkStart, BaseAreaId);
        Play(CookRegionConfig.AudioBegin);
    }

    public override void Reset()
    {
        if (!IsUnlock)
            return;
        CurrentLevelObj!.SetActive(true);
        IsPause = false;
        _work.Clear();
        _look.Show(_work);
        ResetSound(clear: true);
    }

    public void Tick(float dt)
    {
        if (!IsUnlock || IsPause)
            return;
        _look.ShowMask();

        // Burnt food lies there until it is thrown away.
        if (IsOverCooked || (_outlet.TakesRawFood && !_isReadyForRawFood))
            return;

        // What stands still also looks so: meat that browned behind a lesson's veil would seem done.
        _look.Hold(dt <= 0);
        if (IsWork)
            Cook(dt);
        else if (!IsIdle)
            Wait(dt);
        if (IsIdle && IsAutoStartMachine && !_outlet.TakesRawFood && _outlet.HasRoom())
            OnBtnClick(doScale: false);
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
        if (SoundsByItself)
            Sound.Resume();
        AnimComponent?.Resume();
    }

    /// <summary>Wears the golden look from now on; what cooks goes on.</summary>
    public void SwitchToSuperCookHalfway()
    {
        if (!IsUnlock)
            return;
        var before = _work.Copy();
        var isPaused = IsPause;
        Init(CookRegionConfig, LevelCollection, isRetryGame: true);
        _work.Continue(before);
        if (IsOverCooked)
            ShowBurnt();
        else
            _look.Show(_work);
        if (isPaused)
            Pause();
    }

    /// <summary>Gives food that waits all its time again.</summary>
    /// <param name="startTime">The part of that time which is gone already, so that not all food burns at once.</param>
    public void ResetByBoost(float startTime)
    {
        if (IsProcessRawMachine)
            _work.WaitAnew(startTime);
    }

    /// <summary>A guide has the cooker ready at once.</summary>
    public void InstantWorkForGameGuide()
    {
        Reset();
        _work.Finish(isBurnt: false);
        _isReadyForRawFood = IsAutoStartMachine;
        Tick(0);
    }

    public override void RecoverDropFood(int foodId)
    {
        if (!IsProcessRawMachine || !IsIdle)
            return;
        SwitchSupplyMaterial(foodId);
        _work.Finish(isBurnt: false);
        _look.Show(_work);
    }

    /// <summary>The point from which the product flies by itself.</summary>
    public override SceneObject? GetAnchorNode() => _outlet.IsAutomatic ? CurrentLevelObj?.Find("AnchorNode") : null;

    /// <summary>The place in the world to which the prop comes.</summary>
    public Vector2 GetAnimNodePos() => _animNode?.Transform.Position ?? Vector2.Zero;

    /// <summary>The node of the desk in which a press stands while it works here.</summary>
    public SceneObject? GetAnimNodeParentNode() =>
        CookRegionConfig is { AnimNode.Length: > 0, AnimType: PropKind.Sandwich } ? Desk.Object.Find(CookRegionConfig.HungNode + "AnimNode") : null;

    public Animator? GetCupAnimator() => _look.FindCup(FoodHelper.GetFoodLevel(LevelCollection, CurrentFoodConfig.Id));

    public void ResetSound(bool clear)
    {
        if (!IsUnlock)
            return;
        if (SoundsByItself && clear)
            Sound.Stop();
        else if (SoundsByItself)
            Sound.Pause();
        Sound.StopBurnt();
    }

    public override bool Precheck_OnBtnClick()
    {
        if (!IsUnlock)
            return false;
        return IsIdle ? CanStart() : _work.AwaitsTurn || (_work.IsDone && _outlet.CanHandOn());
    }

    /// <summary>Ready food is thrown away only where it is in the way, and where that does not lose the level.</summary>
    public override bool Precheck_OnDoubleClick() => IsUnlock && (IsOverCooked
        ? _outlet.TakesRawFood
        : _work.IsDone && (CookType == CookComponentTypeEnum.E_ProcessRawMachine_SelfArea || (IsBlocked && !LevelCollection.Forbids(GameFailedTypeEnum.E_Drop))));

    protected override bool Tap()
    {
        var isDone = false;
        foreach (var other in TriggerCookComponents)
            isDone |= other.Precheck_OnBtnClick() && other.OnBtnClick(doScale: false);
        return TapAlone() || isDone;
    }

    private CookPlan PlanOf(int foodId)
    {
        if (!_plans.TryGetValue(foodId, out var plan))
            _plans[foodId] = plan = new CookPlan(CookRegionConfig, LevelCollection.MapConfigSet, foodId, Level);
        return plan;
    }

    private bool TapAlone()
    {
        if (!IsUnlock)
            return false;
        if (IsIdle)
        {
            if (!CanStart())
                return false;
            StartWork();
            return true;
        }

        PlaySound(_work.AwaitsTurn ? SfxNameConst.food_flip : SfxNameConst.tap_food);
        if (!_work.AwaitsTurn)
            return _work.IsDone && _outlet.HandOn();
        _work.Turn();
        return true;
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
        Tell(new GuideGameEvent(GGEventTypeEnum.DropFood, food) { DropFoodId = food, DropAreaId = BaseAreaId, BurnFoodId = IsOverCooked ? food : 0 });
        Desk.Dishes.ThrowFood(_look.PresentFood, food, this);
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

    /// <summary>Whether a tap starts an empty cooker: never one that waits for raw food.</summary>
    private bool CanStart() => !_outlet.TakesRawFood && (!IsAutoStartMachine || _outlet.HasRoom());

    private void Cook(float dt)
    {
        if (!Result.UseInstantBoost && SoundsByItself)
            Sound.Start();
        else if (Result.UseInstantBoost && _work.Time <= 0)
            AddInstantEffect();

        var moment = _work.Advance(dt, Result.UseInstantBoost, neverBurns: true);
        _look.Show(_work);
        if (moment == CookMoment.None)
            return;
        if (SoundsByItself)
            Sound.Stop();
        AnimComponent?.CookEndWorkEvent();
        if (moment == CookMoment.AwaitsTurn)
        {
            Tell(GGEventTypeEnum.AreaBeginTurnOver, BaseAreaId);
            return;
        }

        Play(CookRegionConfig.AudioEnd);
        Tell(GGEventTypeEnum.AreaWorkFinished, BaseAreaId);
        Tell(GGEventTypeEnum.FoodDone, CurrentFoodConfig.Id);
    }

    /// <summary>Done food is sent off, or waits until it is taken or burns.</summary>
    private void Wait(float dt)
    {
        if (_outlet.IsAutomatic)
            _outlet.SendOff();
        var moment = _work.Advance(dt, isInstant: false, neverBurns: Result.UseSuperCookBoost || !_outlet.TakesRawFood);
        if (moment == CookMoment.Burns)
            OnBurnt();
        else
            _look.Show(_work);
    }

    /// <summary>Some levels are lost by burnt food.</summary>
    private void OnBurnt()
    {
        ShowBurnt();
        var food = CurrentFoodConfig.Id;
        if (LevelCollection.Forbids(GameFailedTypeEnum.E_Burnt))
        {
            Result.TriggeredFailedType = GameFailedTypeEnum.E_Burnt;
            PlaySound(SfxNameConst.fire);
            Manager<GameGuideManager>.Instance.OnGameEvent(
                new GuideGameEvent(GGEventTypeEnum.LevelFailed, (int)GameFailedTypeEnum.E_Burnt) { BurnFoodId = food, BurnAreaId = BaseAreaId });
        }

        Tell(new GuideGameEvent(GGEventTypeEnum.FoodBurn, food) { BurnFoodId = food, BurnAreaId = BaseAreaId });
        Manager<GameBIManager>.Instance.LevelInfo.FoodBurn++;
    }

    private void ShowBurnt()
    {
        _look.ShowBurnt();
        Sound.PlayBurnt();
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
