using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Desk;

namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>Knows who takes what a cooker has made.</summary>
internal sealed class CookerOutlet
{
    private readonly DeskController _desk;
    private readonly CookComponent _cooker;
    private readonly CookWork _work;

    public CookerOutlet(DeskController desk, CookComponent cooker, CookWork work)
    {
        _desk = desk;
        _cooker = cooker;
        _work = work;
        Type = FindType();
    }

    public CookComponentTypeEnum Type { get; }

    /// <summary>Works with food that the player puts in. Only such food burns.</summary>
    public bool TakesRawFood => Type
        is CookComponentTypeEnum.E_ProcessRawMachine_PlateArea
        or CookComponentTypeEnum.E_ProcessRawMachine_SelfArea
        or CookComponentTypeEnum.E_ProcessRawMachine_FoodArea;

    /// <summary>Sends its product away by itself.</summary>
    public bool IsAutomatic => Type
        is CookComponentTypeEnum.E_NoInputMachine_FoodArea
        or CookComponentTypeEnum.E_NoInputMachine_PlateArea;

    private CookRegionConfig Row => _cooker.CookRegionConfig;

    private int FirstProduct => _work.Plan.FirstProduct;

    /// <summary>Whether there is room for what the cooker makes out of nothing.</summary>
    public bool HasRoom() => Type switch
    {
        CookComponentTypeEnum.E_NoInputMachine_FoodArea => _desk.IsLackLimitFood(FirstProduct),
        CookComponentTypeEnum.E_NoInputMachine_PlateArea => _desk.Precheck_AddChildFoodToPlate(FirstProduct),
        _ => true,
    };

    /// <summary>Whether somebody would take the product when the player taps.</summary>
    public bool CanHandOn() => Type switch
    {
        CookComponentTypeEnum.E_ProcessRawMachine_PlateArea => _desk.Precheck_AddChildFoodToPlate(_work.Product),
        CookComponentTypeEnum.E_ProcessRawMachine_SelfArea =>
            Row.IsDirectServeToCustomer && _desk.Dishes.Precheck_ProvideFoodToCustomer(_work.Product, _cooker),
        CookComponentTypeEnum.E_ProcessRawMachine_FoodArea => _desk.IsLackLimitFood(FirstProduct),
        CookComponentTypeEnum.E_NoInputMachine_SelfArea => _desk.Dishes.Precheck_ProvideFoodToCustomer(_cooker.CurrentFoodConfig.Id, _cooker),
        _ => false,
    };

    /// <summary>The product must wait for a dish that nobody can begin. Where nothing burns, it would lie there for ever.</summary>
    public bool IsStuck() => Type == CookComponentTypeEnum.E_ProcessRawMachine_PlateArea && !CanHandOn() && _desk.IsPartStuck(_work.Product);

    /// <summary>The player takes the product. Whoever gets it empties the cooker.</summary>
    public bool HandOn() => Type switch
    {
        CookComponentTypeEnum.E_ProcessRawMachine_PlateArea => _desk.AddChildFoodToPlate(_work.Product, _cooker.Reset, _cooker),
        CookComponentTypeEnum.E_ProcessRawMachine_SelfArea =>
            Row.IsDirectServeToCustomer && _desk.Dishes.ProvideFoodToCustomer(_work.Product, _cooker),
        CookComponentTypeEnum.E_ProcessRawMachine_FoodArea => FillSlots(),
        CookComponentTypeEnum.E_NoInputMachine_SelfArea => _desk.Dishes.ProvideFoodToCustomer(_cooker.CurrentFoodConfig.Id, _cooker),
        _ => false,
    };

    /// <summary>The cooker sends its product away by itself.</summary>
    public void SendOff()
    {
        if (Type == CookComponentTypeEnum.E_NoInputMachine_PlateArea)
            _desk.AddProductionFoodToPlate(_cooker, FirstProduct, Row.AutoGatherCount);
        else
            _desk.AddAndShowLimitFood(_cooker, FirstProduct, Row.AutoGatherCount);
        _cooker.Reset();
    }

    private bool FillSlots()
    {
        if (!_desk.AddAndShowLimitFood(_cooker, FirstProduct, Row.AutoGatherCount))
            return false;
        _cooker.Reset();
        return true;
    }

    private CookComponentTypeEnum FindType()
    {
        var fillsSlots = _desk.CheckIfHasLimitFoodArea(FirstProduct);
        if (_work.Plan.TakesRawFood)
        {
            if (Row is { IsCombinedFoodCook: true, IsDirectServeToCustomer: true })
                return CookComponentTypeEnum.E_ProcessRawMachine_SelfArea;
            return fillsSlots ? CookComponentTypeEnum.E_ProcessRawMachine_FoodArea : CookComponentTypeEnum.E_ProcessRawMachine_PlateArea;
        }

        if (fillsSlots)
            return CookComponentTypeEnum.E_NoInputMachine_FoodArea;
        return _desk.CheckIfHasPlateArea(FirstProduct)
            ? CookComponentTypeEnum.E_NoInputMachine_PlateArea
            : CookComponentTypeEnum.E_NoInputMachine_SelfArea;
    }
}
