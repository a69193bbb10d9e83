/*
 * Offers one food at one place in the level, either as a source that stays visible or as a slot
 * whose visible look is itself the record that a portion lies there. Init must run first: it
 * derives the type from the food's data, and that type decides the level, the visibility and where
 * a tap sends the food. Cooker products enter a slot through ShowLimitFood, at once or after a
 * flight, and leave it when Reset hides the look again. IsFlying covers the time between, when the
 * slot is neither empty nor ready to be tapped.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Devices.Places;

/// <summary>
/// Gives one food. Most give it without end; slots hold one portion, which a cooker puts there and a tap takes away.
/// </summary>
public sealed class FoodComponent : BaseComponent
{
    private const float FlySeconds = 0.25f;
    private const int Endless = -1;

    public FoodRegionConfig FoodRegionConfig { get; private set; } = null!;

    public FoodComponentTypeEnum FoodType { get; private set; }

    /// <summary>A portion is on its way into the slot.</summary>
    public bool IsFlying { get; private set; }

    private int FoodId => FoodRegionConfig.SupplyMaterial;

    /// <summary>
    /// Follows FoodType, so it is false until Init has set the type.
    /// </summary>
    private bool IsSlot => FoodType is FoodComponentTypeEnum.E_OrderFood or FoodComponentTypeEnum.E_ProductionFood;

    /// <summary>A source always has food; a slot has it while its look shows.</summary>
    private bool HasFood => IsUnlock && !IsFlying && CurrentLevelObj!.ActiveSelf;

    public void Init(FoodRegionConfig foodConfig, LevelCollection collection)
    {
        FoodRegionConfig = foodConfig;
        var food = collection.MapConfigSet.GetFoodConfigByFoodId(FoodId);
        FoodType = food is null ? FoodComponentTypeEnum.E_None : FindType(food, foodConfig, collection.MapConfigSet);
        // The type must be known by now, because it picks the level: a slot goes by its area's
        // level, anything else by its food's.
        Use(collection, foodConfig.AreaId, IsSlot
            ? GameHelper.GetAreaLevel(collection, foodConfig.AreaId)
            : FoodHelper.GetFoodLevel(collection, FoodId));
        // A locked place gets no look and no tap binding here, which is why the other methods test
        // IsUnlock before they touch CurrentLevelObj.
        if (!IsUnlock)
            return;

        CurrentLevelObj = GameHelper.GetCurrentLevelNodeByUpgradeLevel(Object, Level, true) ?? Object;
        if (CurrentLevelObj.Find("food") is { } picture)
        {
            picture.SetActive(true);
            if (IsSlot)
                GameHelper.RefreshByUpgradeLevel(picture, FoodHelper.GetFoodLevel(collection, FoodId), true);
        }

        foreach (var child in CurrentLevelObj.Children)
        {
            if (child.Name.Contains(FoodHelper.StaticSprites))
                FoodHelper.RefreshStaticSprites(collection, foodConfig.StaticSpritesBindFood, foodConfig.StaticSpritesBindArea, child);
        }

        Reset();
        Desk.Taps.BindResponseArea(Object.Name, this, Level);
    }

    /// <summary>Whether this is a slot for a food.</summary>
    public bool CheckIsLimitFood(int foodId) => IsSlot && IsUnlock && FoodId == foodId;

    /// <summary>Whether this is an empty slot for a food.</summary>
    public bool IsLackLimitFood(int foodId) => CheckIsLimitFood(foodId) && !IsFlying && !CurrentLevelObj!.ActiveSelf;

    /// <summary>Puts a portion into an empty slot. It flies there from a cooker that has a place to leave from.</summary>
    public bool ShowLimitFood(int foodId, CookComponent? cookComponent)
    {
        if (!IsLackLimitFood(foodId))
            return false;
        // Without an anchor at both ends there is no path to fly, so the portion appears at once.
        if (cookComponent?.GetAnchorNode() is not { } start || GetAnchorNode() is not { } end)
        {
            Fill();
            return true;
        }

        // Set before the flight begins, so that IsLackLimitFood refuses a second portion while the
        // look is still hidden. The method returns true already at the start, not on landing.
        IsFlying = true;
        var picture = start.Children.Count > 0 ? start : CurrentLevelObj!;
        Desk.Flights.Fly(picture, start.Transform.Position, end.Transform.Position, FlySeconds, () =>
        {
            // Reset clears the flag in mid-air; a landing that finds it cleared leaves the slot
            // empty.
            if (!IsFlying)
                return;
            IsFlying = false;
            Fill();
        });
        return true;
    }

    public override void Reset()
    {
        if (!IsUnlock)
            return;
        IsFlying = false;
        // Empties a slot but shows a source again, since a source does not run out.
        SetCurrentLevelObjVisible(!IsSlot);
    }

    public override SceneObject? GetAnchorNode() => IsSlot ? CurrentLevelObj?.Find("AnchorNode") : null;

    public override bool Precheck_OnBtnClick() => HasFood && FoodType switch
    {
        FoodComponentTypeEnum.E_OrderFood => Desk.Dishes.Precheck_ProvideFoodToCustomer(FoodId, this),
        FoodComponentTypeEnum.E_RawFood => Desk.Precheck_AddAndShowRawFood(FoodId),
        FoodComponentTypeEnum.E_ChildFood or FoodComponentTypeEnum.E_ProductionFood => Desk.Precheck_AddChildFoodToPlate(FoodId),
        _ => false,
    };

    protected override bool Tap()
    {
        PlaySound(SfxNameConst.tap_food);
        // HasFood guards the whole switch, so an empty slot or one awaiting its portion yields
        // false. Only E_ProductionFood passes Reset along, as its portion is used up, while
        // E_ChildFood passes null and stays.
        var isTaken = HasFood && FoodType switch
        {
            FoodComponentTypeEnum.E_OrderFood => Desk.Dishes.ProvideFoodToCustomer(FoodId, this),
            FoodComponentTypeEnum.E_ChildFood => Desk.AddChildFoodToPlate(FoodId, null, this),
            FoodComponentTypeEnum.E_RawFood => Desk.AddAndShowRawFood(FoodId, this),
            FoodComponentTypeEnum.E_ProductionFood => Desk.AddChildFoodToPlate(FoodId, Reset, this),
            _ => false,
        };
        if (isTaken)
            CurrentLevelObj.PlayMotion(Motion.Take);
        return isTaken;
    }

    /// <summary>
    /// The order of the tests matters: a food that can be ordered is E_OrderFood even if it could
    /// also be processed or merged. A processable food counts as E_ProductionFood once any formula
    /// puts it out. A food that can only be merged needs a Limit of -1; with a Limit of 3 it
    /// becomes E_None, and taps on it give nothing.
    /// </summary>
    private static FoodComponentTypeEnum FindType(FoodConfig food, FoodRegionConfig source, MapConfigSet map)
    {
        if (FoodHelper.CheckIsOrderFood(food))
            return FoodComponentTypeEnum.E_OrderFood;
        if (FoodHelper.CheckIfCanProcess(food))
        {
            return map.FormulaConfigs.Any(formula => formula.OutPut == food.Id)
                ? FoodComponentTypeEnum.E_ProductionFood
                : FoodComponentTypeEnum.E_RawFood;
        }

        return FoodHelper.CheckIfCanMerge(food) && source.Limit == Endless ? FoodComponentTypeEnum.E_ChildFood : FoodComponentTypeEnum.E_None;
    }

    private void Fill()
    {
        FoodHelper.PlayFoodSound(LevelCollection, FoodId);
        SetCurrentLevelObjVisible(true);
        CurrentLevelObj.PlayMotion(Motion.Add);
    }

    /// <summary>An empty slot inside of another device disappears with all that belongs to it.</summary>
    private void SetCurrentLevelObjVisible(bool visible)
    {
        CurrentLevelObj!.SetActive(visible);
        // A HungNode such as "a/b" hides the whole Object along with the look, while "a" hides
        // only the look.
        if (FoodRegionConfig.HungNode.Contains('/'))
            Object.SetActive(visible);
    }
}
