using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Devices.Places;

/// <summary>
/// A plate or board on which food grows part by part into a dish. Each stage on the way is a food of its own.
/// </summary>
public sealed class PlateComponent : BaseComponent
{
    private const float FlySeconds = 0.25f;

    /// <summary>Two foods that land within this time, in seconds, make the plate swell instead of wobble.</summary>
    private const double SameMoment = 0.01;

    private SceneObject? _scale;
    private SceneObject? _dependOnObj;
    private double _lastHaveFoodTime;

    public PlateRegionConfig PlateRegionConfig { get; private set; } = null!;

    public PlateComponentTypeEnum PlateType { get; private set; }

    /// <summary>What lies on the plate; 0 for nothing.</summary>
    public int CurrentFoodId { get; private set; }

    public FoodConfig? CurrentFood => LevelCollection.MapConfigSet.GetFoodConfigByFoodId(CurrentFoodId);

    /// <summary>Food is on its way here: the plate takes nothing else and no taps.</summary>
    public bool IsFlying { get; private set; }

    public void Init(PlateRegionConfig plateConfig, LevelCollection collection)
    {
        PlateRegionConfig = plateConfig;
        PlateType = plateConfig switch
        {
            { IsTrayDishFromCooker: true } => PlateComponentTypeEnum.E_ProcessByCook_ToOrder,
            { IsCombinedRawFood: true } => PlateComponentTypeEnum.E_CombinedRawFood_ToMachine,
            _ => PlateComponentTypeEnum.E_Normal_ToOrder,
        };
        Use(collection, plateConfig.AreaId, GameHelper.GetAreaLevel(collection, plateConfig.AreaId));
        if (!IsUnlock)
            return;

        CurrentLevelObj = GameHelper.GetCurrentLevelNodeByUpgradeLevel(Object, Level, true) ?? Object;
        _scale = CurrentLevelObj.Find("Scale");
        if (plateConfig.DependOnFoodNode.Length > 0)
            _dependOnObj = _scale?.Find(plateConfig.DependOnFoodNode);
        Reset();
        Desk.Taps.BindResponseArea(Object.Name, this, Level);
    }

    /// <summary>Whether cookers put a food here by themselves.</summary>
    public bool IfCanProcessByCook(int foodId) =>
        IsUnlock && PlateType == PlateComponentTypeEnum.E_ProcessByCook_ToOrder && PlateRegionConfig.SupplyMaterials.Contains(foodId);

    /// <summary>Puts a part on the plate, if a recipe allows it.</summary>
    /// <param name="childFoodId">The part.</param>
    /// <param name="onlyPrecheck">Only asks.</param>
    /// <param name="cookComponent">The cooker that sends it by itself: the plate waits until it has landed.</param>
    /// <param name="from">The device from which the player took it.</param>
    public bool AddChildFood(int childFoodId, bool onlyPrecheck, CookComponent? cookComponent = null, BaseComponent? from = null)
    {
        if (FindNext(childFoodId) is not { } next)
            return false;
        if (onlyPrecheck)
            return true;

        var isFirst = CurrentFoodId == 0;
        CurrentFoodId = next.Id;
        if (isFirst && cookComponent?.GetAnchorNode() is { } start && GetAnchorNode() is { } end)
        {
            FlyIn(start, end);
            return true;
        }

        if (isFirst)
            FoodHelper.PlayFoodSound(LevelCollection, next.Id);
        else
            PlaySound(SfxNameConst.food_combine);
        DoElastic();
        RefreshPlateFood();
        CurrentLevelObj.PlayMotion(Motion.Add);
        var part = LevelCollection.MapConfigSet.GetFoodConfigByFoodId(childFoodId)!;
        if (from is null || _scale?.Find(part.FoodHungPoint.Split(',')[0]) is not { } landing)
            return true;

        // What lies on the plate may have made room first.
        Stage.Layout.RebuildNow(_scale);
        Desk.Flights.HopIn(landing, from.GetFlyTransform().Transform.Position);
        return true;
    }

    /// <summary>What the plate would hold with one more part; null when it does not take it.</summary>
    public FoodConfig? FindNext(int childFoodId)
    {
        if (!IsUnlock || IsFlying || LevelCollection.MapConfigSet.GetFoodConfigByFoodId(childFoodId) is not { FoodHungPoint.Length: > 0 })
            return null;
        return CurrentFood is { } food ? FindBigger(food, childFoodId) : FindStart(childFoodId);
    }

    /// <summary>What an empty plate could begin with to take a part later; nothing while something lies on it.</summary>
    public IEnumerable<int> FindBeginnings(int childFoodId) => CurrentFoodId != 0 ? [] : PlateRegionConfig.SupplyMaterials
        .Select(dish => LevelCollection.MapConfigSet.GetFoodConfigByFoodId(dish)?.Ingredients ?? [])
        .Where(parts => parts.Contains(childFoodId))
        .SelectMany(static parts => parts)
        .Where(part => FindNext(part) is not null);

    public override void Reset()
    {
        if (!IsUnlock)
            return;
        CurrentFoodId = 0;
        IsFlying = false;
        RefreshPlateFood();
    }

    public override void RecoverDropFood(int foodId)
    {
        if (!IsUnlock || CurrentFoodId != 0)
            return;
        CurrentFoodId = foodId;
        RefreshPlateFood();
    }

    public override SceneObject? GetAnchorNode() => CurrentLevelObj?.Find("AnchorNode");

    public override bool Precheck_OnBtnClick() => CanTakeFrom() is { } food && (PlateType == PlateComponentTypeEnum.E_CombinedRawFood_ToMachine
        ? FoodHelper.CheckIfCanProcess(food) && Desk.Precheck_AddAndShowRawFood(food.Id)
        : FoodHelper.CheckIfCanProvide(food) && Desk.Dishes.Precheck_ProvideFoodToCustomer(food.Id, this));

    public override bool Precheck_OnDoubleClick() => IsUnlock && !IsFlying && CurrentFoodId != 0;

    protected override bool Tap()
    {
        PlaySound(SfxNameConst.tap_food);
        if (CanTakeFrom() is not { } food)
            return false;
        if (PlateType != PlateComponentTypeEnum.E_CombinedRawFood_ToMachine)
            return FoodHelper.CheckIfCanProvide(food) && Desk.Dishes.ProvideFoodToCustomer(food.Id, this);
        if (!FoodHelper.CheckIfCanProcess(food) || !Desk.AddAndShowRawFood(food.Id, this))
            return false;
        Reset();
        return true;
    }

    protected override bool DoubleTap()
    {
        if (!Precheck_OnDoubleClick())
            return false;
        var food = CurrentFoodId;
        Tell(new GuideGameEvent(GGEventTypeEnum.DropFood, food) { DropFoodId = food, DropAreaId = BaseAreaId });
        Desk.Dishes.ThrowFood(_scale, food, this);
        Reset();
        OnThrown(food);
        return true;
    }

    /// <summary>The food on the plate, if the player can take it.</summary>
    private FoodConfig? CanTakeFrom() => IsUnlock && !IsFlying ? CurrentFood : null;

    /// <summary>What an empty plate holds when a part comes onto it.</summary>
    private FoodConfig? FindStart(int childFoodId)
    {
        var foods = LevelCollection.MapConfigSet.FoodConfigs;
        for (var i = 0; i < foods.Count; i++)
        {
            if (foods[i].Ingredients is [var only] && only == childFoodId)
                return PlateRegionConfig.SupplyMaterials.Contains(foods[i].Id) ? foods[i] : null;
        }

        return null;
    }

    /// <summary>The first food of which the present one and a part are both parts.</summary>
    private FoodConfig? FindBigger(FoodConfig food, int childFoodId)
    {
        if (!FoodHelper.CheckIfCanMerge(food) || food.Ingredients.Contains(childFoodId))
            return null;
        var map = LevelCollection.MapConfigSet;
        for (var i = 0; i < map.FoodConfigs.Count; i++)
        {
            var bigger = map.FoodConfigs[i];
            if (bigger.Ingredients.Contains(childFoodId)
                && HasAll(bigger, food)
                && map.GetFormulaConfigById(bigger.FormulaId) is { } formula
                && FoodHelper.CheckIfCanInsertChildFood(formula, food.Ingredients, childFoodId)
                && Manager<GameGuideManager>.Instance.CheckIfCanAddChildFood(BaseAreaId, childFoodId))
                return bigger;
        }

        return null;
    }

    private static bool HasAll(FoodConfig bigger, FoodConfig food)
    {
        for (var i = 0; i < food.Ingredients.Count; i++)
        {
            if (!bigger.Ingredients.Contains(food.Ingredients[i]))
                return false;
        }

        return true;
    }

    private void FlyIn(SceneObject start, SceneObject end)
    {
        RefreshPlateFood();
        var look = start.Children.Count > 0 ? start : _scale ?? CurrentLevelObj!;
        IsFlying = true;
        look.Alpha = 0;
        Desk.Flights.Fly(look, start.Transform.Position, end.Transform.Position, FlySeconds, () =>
        {
            look.Alpha = 1;
            if (!IsFlying)
                return;
            IsFlying = false;
            FoodHelper.PlayFoodSound(LevelCollection, CurrentFoodId);
            DoElastic();
            RefreshPlateFood();
            CurrentLevelObj.PlayMotion(Motion.Add);
        });
    }

    private void RefreshPlateFood()
    {
        CurrentLevelObj!.SetActive(true);
        foreach (var child in CurrentLevelObj.Children)
        {
            if (child.Name.Contains(FoodHelper.StaticSprites))
                RefreshStaticSprites(child);
        }

        if (_scale is null)
            return;
        _scale.SetActive(true);
        var food = CurrentFood;
        FoodHelper.ShowDish(LevelCollection, food, _scale, static part => part.FoodHungPoint, RefreshStaticSprites);
        _dependOnObj?.SetActive(FoodHelper.HasAll(food, PlateRegionConfig.DependOnFoodList));
    }

    private void RefreshStaticSprites(SceneObject root) =>
        FoodHelper.RefreshStaticSprites(LevelCollection, PlateRegionConfig.StaticSpritesBindFood, PlateRegionConfig.StaticSpritesBindArea, root);

    /// <summary>Food has landed: the plate's content wobbles.</summary>
    private void DoElastic()
    {
        if (_scale is null)
            return;
        var now = Stage.Time.RealNow;
        var things = _scale.Transform;
        _scale.StopTweens();
        things.Scale = new(0.9f, 1.1f);
        var wobble = Stage.Tweens.Sequence(_scale);
        if (now - _lastHaveFoodTime < SameMoment)
        {
            wobble.Append(things.ScaleTo(1.1f, 0.13f, Ease.InOutCubic))
                .Append(things.ScaleTo(0.9f, 0.13f, Ease.InOutCubic))
                .Append(things.ScaleTo(1, 0.13f, Ease.InOutCubic));
        }
        else
        {
            wobble.Append(things.ScaleTo(new Vector2(1.1f, 0.9f), 0.11f))
                .Append(things.ScaleTo(new Vector2(0.95f, 1.05f), 0.11f))
                .Append(things.ScaleTo(new Vector2(1.05f, 0.95f), 0.11f))
                .Append(things.ScaleTo(1, 0.11f));
        }

        _lastHaveFoodTime = now;
    }
}
