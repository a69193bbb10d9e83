using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Devices.Places;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;

namespace Quillo.Game.Level.Robot;

/// <summary>
/// Looks at the orders and the desk, and says which tap helps most: serve, take what is ready, put dishes together for
/// the least patient guests, and keep the cookers busy with what is missing.
/// </summary>
public sealed class KitchenPlanner(LevelCollection level)
{
    private const int DishesForCombo = 4;
    private const float Impatient = 0.5f;

    /// <summary>Whoever is as slow as this cooks one thing after another where nothing may burn.</summary>
    private const float SlowSecondsPerTap = 2;

    private readonly List<Want> _wants = [];
    private readonly List<Want> _spareWants = [];
    private readonly List<int> _orders = [];
    private readonly KitchenStock _stock = new(level);

    /// <summary>The tap that serves the first dish of a combo that is not complete yet.</summary>
    private PlannedTap? _saved;

    private MapConfigSet Map => level.MapConfigSet;

    private IReadOnlyList<PlateComponent> Plates => level.DeskCtr.PlateComponents;

    private IReadOnlyList<CookComponent> Cookers => level.DeskCtr.CookComponents;

    private IReadOnlyList<FoodComponent> Sources => level.DeskCtr.FoodComponents;

    /// <summary>It could serve, but waits for a combo.</summary>
    public bool IsSaving { get; private set; }

    /// <summary>The most useful tap now, or null when there is nothing to do but to wait.</summary>
    public PlannedTap? Next()
    {
        CollectWants();
        FindPlates();
        return RescueFood() ?? Serve() ?? TakeReady() ?? PutTogether(onlyUnderReady: true) ?? ThrowBurnt() ?? Cook() ?? PutTogether(onlyUnderReady: false) ?? MakeRoom() ?? Prepare() ?? ServeSaved();
    }

    private static FoodConfig? OnPlate(PlateComponent plate, MapConfigSet map) => map.GetFoodConfigByFoodId(plate.CurrentFoodId);

    /// <summary>All dishes that are still to be served, those of the least patient guest first.</summary>
    private void CollectWants()
    {
        _spareWants.AddRange(_wants);
        _wants.Clear();
        var last = default(Customer);
        while (NextGuest(last) is { } guest)
        {
            last = guest;
            _orders.Clear();
            guest.OrderController.CollectOpenFoods(_orders);
            foreach (var dish in _orders)
                AddWant(dish);
        }
    }

    /// <summary>Of several with the same patience, as all have after cake, the one who has come first.</summary>
    private Customer? NextGuest(Customer? last)
    {
        var next = default(Customer);
        var isBehindLast = false;
        foreach (var guest in level.CustomerMgr.Customers)
        {
            if (guest.State == CustomerStateEnum.E_WaitFinishing
                && guest.OrderController.IsShow
                && (last is null || guest.PatientTime > last.PatientTime || (isBehindLast && guest.PatientTime == last.PatientTime))
                && (next is null || guest.PatientTime < next.PatientTime))
                next = guest;
            isBehindLast |= guest == last;
        }

        return next;
    }

    private void AddWant(int dishId)
    {
        var want = _spareWants.Count > 0 ? _spareWants[^1] : new Want();
        _spareWants.Remove(want);
        want.Dish = Map.GetFoodConfigByFoodId(dishId)!;
        want.Goal = FoodHelper.FindOnPlate(Map, dishId);
        want.Plate = null;
        want.IsComing = false;
        _wants.Add(want);
    }

    /// <summary>Finds for each wanted dish the cooker or plate that is nearest to it.</summary>
    private void FindPlates()
    {
        foreach (var cooker in Cookers)
        {
            if (cooker is { IsIdle: false, IsOverCooked: false } && cooker.CurrentFoodConfig.Ingredients.Count > 1)
                _wants.Find(want => !want.IsComing && want.Goal?.Id == cooker.CurrentFoodConfig.Id)?.IsComing = true;
        }

        // The fullest plates first: each goes to the first guest for whom it can still become the right dish.
        for (var parts = 9; parts > 0; parts--)
        {
            foreach (var plate in Plates)
            {
                if (plate.IsUnlock && OnPlate(plate, Map) is { } food && food.Ingredients.Count == parts)
                    _wants.Find(want => want is { IsComing: false, Plate: null } && CanBecome(food, want.Goal))?.Plate = plate;
            }
        }

        // What has no plate must wait: its parts would only stand in the way.
        foreach (var plate in Plates)
        {
            if (plate is { IsUnlock: true, CurrentFoodId: 0, IsFlying: false })
                _wants.Find(want => want is { IsComing: false, Plate: null, Goal: not null } && plate.PlateRegionConfig.SupplyMaterials.Contains(want.Goal.Id))?.Plate = plate;
        }
    }

    private static bool CanBecome(FoodConfig food, FoodConfig? goal)
    {
        if (goal is null || food.Ingredients.Count > goal.Ingredients.Count)
            return false;
        foreach (var part in food.Ingredients)
        {
            if (!goal.Ingredients.Contains(part))
                return false;
        }

        return true;
    }

    /// <summary>Serves the least patient guest for whom something is ready.</summary>
    private PlannedTap? Serve()
    {
        var first = default(PlannedTap?);
        var ready = 0;
        foreach (var want in _wants)
        {
            if (FindReady(want) is not { } tap)
                continue;
            if (tap.Device is PlateComponent { PlateType: PlateComponentTypeEnum.E_CombinedRawFood_ToMachine })
                return tap;
            first ??= tap;
            ready++;
        }

        IsSaving = ready > 0 && ready < CountWorthServing();
        _saved = IsSaving ? first : null;
        return IsSaving ? null : first;
    }

    /// <summary>Guests with cake are in no hurry. When nothing more is on its way, waiting brings nothing either.</summary>
    private PlannedTap? ServeSaved()
    {
        if (_saved is null)
            return null;
        foreach (var guest in level.CustomerMgr.Customers)
        {
            if (guest is { State: CustomerStateEnum.E_WaitFinishing, IsBigFoodNow: false })
                return null;
        }

        foreach (var cooker in Cookers)
        {
            if (cooker.IsWork)
                return null;
        }

        return _saved;
    }

    /// <summary>Where only combos count, dishes wait for each other, as long as the guests do.</summary>
    private int CountWorthServing()
    {
        if (level.LevelResult.PassType != GamePassTypeEnum.E_ComboCoin || level.ComboMgr.IsRunning || IsAnybodyImpatient())
            return 0;
        var isAnybodyToCome = level.CustomerMgr.GetLeftCustomerCount() > level.CustomerMgr.GetCustomerCountOnScreen();
        return isAnybodyToCome ? DishesForCombo : Math.Min(DishesForCombo, _wants.Count);
    }

    private bool IsAnybodyImpatient()
    {
        foreach (var guest in level.CustomerMgr.Customers)
        {
            if (guest.State == CustomerStateEnum.E_WaitFinishing && guest.CurrentProcess < Impatient)
                return true;
        }

        return false;
    }

    /// <summary>The tap that serves a dish, or sends it on to its last cooker.</summary>
    private PlannedTap? FindReady(Want want)
    {
        foreach (var plate in Plates)
        {
            var isDone = plate.CurrentFoodId == want.Dish.Id || (plate == want.Plate && plate.CurrentFoodId == want.Goal!.Id);
            if (isDone && plate.Precheck_OnBtnClick())
                return new PlannedTap(plate);
        }

        foreach (var source in Sources)
        {
            if (source.FoodType == FoodComponentTypeEnum.E_OrderFood
                && source.FoodRegionConfig.SupplyMaterial == want.Dish.Id
                && source.Precheck_OnBtnClick())
                return new PlannedTap(source);
        }

        foreach (var cooker in Cookers)
        {
            if (ServesItself(cooker) && !cooker.IsIdle && _stock.ProductOf(cooker) == want.Dish.Id && cooker.Precheck_OnBtnClick())
                return new PlannedTap(cooker);
        }

        return null;
    }

    private static bool ServesItself(CookComponent cooker) => cooker.CookType
        is CookComponentTypeEnum.E_NoInputMachine_SelfArea
        or CookComponentTypeEnum.E_ProcessRawMachine_SelfArea;

    /// <summary>Turns food, and takes it out of cookers when its plate is ready.</summary>
    private PlannedTap? TakeReady()
    {
        foreach (var cooker in Cookers)
        {
            if (!cooker.IsUnlock || ServesItself(cooker) || !cooker.Precheck_OnBtnClick())
                continue;
            if (cooker.IsIdle && !level.DeskCtr.IsLackLimitFood(_stock.ProductOf(cooker)))
                continue;
            if (cooker.CookType != CookComponentTypeEnum.E_ProcessRawMachine_PlateArea
                || _stock.AwaitsTurn(cooker)
                || GoesWhereItShould(_stock.ProductOf(cooker)))
                return new PlannedTap(cooker);
        }

        return null;
    }

    /// <summary>Where nothing may burn, food that waits too long goes onto any plate: there is always somebody for it later.</summary>
    private PlannedTap? RescueFood()
    {
        if (!level.Forbids(GameFailedTypeEnum.E_Burnt))
            return null;
        foreach (var cooker in Cookers)
        {
            if (cooker is { IsUnlock: true, IsBurningSoon: true } && !ServesItself(cooker) && cooker.Precheck_OnBtnClick())
                return new PlannedTap(cooker);
        }

        return null;
    }

    private PlannedTap? ThrowBurnt()
    {
        if (level.Forbids(GameFailedTypeEnum.E_Drop))
            return null;
        foreach (var cooker in Cookers)
        {
            if (cooker.IsOverCooked && cooker.Precheck_OnDoubleClick())
                return new PlannedTap(cooker, IsTwice: true);
        }

        return null;
    }

    /// <summary>Adds parts that need no cooking to the most urgent dish that lacks one.</summary>
    /// <param name="onlyUnderReady">Only for dishes whose cooked part is ready and waits for the parts below it.</param>
    private PlannedTap? PutTogether(bool onlyUnderReady)
    {
        foreach (var want in _wants)
        {
            if (want is not { Goal: not null, Plate: not null } || (onlyUnderReady && !WaitsForPlate(want)))
                continue;
            var food = OnPlate(want.Plate, Map);
            foreach (var part in want.Goal.Ingredients)
            {
                if (want.Needs(part, food) && FindSource(part) is { } source && GoesWhereItShould(part))
                    return new PlannedTap(source);
            }
        }

        return null;
    }

    /// <summary>Whether a cooker has something ready that this dish needs.</summary>
    private bool WaitsForPlate(Want want)
    {
        foreach (var cooker in Cookers)
        {
            if (cooker is { IsUnlock: true, IsIdle: false, IsWork: false, IsOverCooked: false, CookType: CookComponentTypeEnum.E_ProcessRawMachine_PlateArea }
                && want.Needs(_stock.ProductOf(cooker), OnPlate(want.Plate!, Map)))
                return true;
        }

        return false;
    }

    /// <summary>A source that gives a part for plates at once.</summary>
    private FoodComponent? FindSource(int part)
    {
        foreach (var source in Sources)
        {
            if (source.FoodType is FoodComponentTypeEnum.E_ChildFood or FoodComponentTypeEnum.E_ProductionFood
                && source.FoodRegionConfig.SupplyMaterial == part
                && source.Precheck_OnBtnClick())
                return source;
        }

        return null;
    }

    /// <summary>A part lands on the first plate that takes it, whether it is wanted there or not.</summary>
    private bool GoesWhereItShould(int part)
    {
        foreach (var plate in Plates)
        {
            if (!plate.AddChildFood(part, onlyPrecheck: true))
                continue;
            var food = OnPlate(plate, Map);
            return food is null
                ? _wants.Exists(want => want.Plate is { CurrentFoodId: 0 } && want.Needs(part, onPlate: null))
                : _wants.Exists(want => want.Plate == plate && want.Needs(part, food));
        }

        return false;
    }

    /// <summary>Puts in what wanted dishes lack and no cooker makes yet.</summary>
    private PlannedTap? Cook()
    {
        if (Manager<RobotSettings>.Instance.Hand.SecondsPerTap >= SlowSecondsPerTap && level.Forbids(GameFailedTypeEnum.E_Burnt) && IsAnythingOnFire())
            return null;

        foreach (var want in _wants)
        {
            foreach (var source in Sources)
            {
                if (source.FoodType != FoodComponentTypeEnum.E_RawFood || !source.IsUnlock)
                    continue;
                var product = _stock.FindProduct(source.FoodRegionConfig.SupplyMaterial);
                if ((want.Dish.Id == product || want.Goal?.Ingredients.Contains(product) == true)
                    && CountMissing(product) > _stock.CountCooking(product) + _stock.CountReady(product)
                    && source.Precheck_OnBtnClick())
                    return new PlannedTap(source);
            }
        }

        return null;
    }

    private bool IsAnythingOnFire()
    {
        foreach (var cooker in Cookers)
        {
            if (cooker is { IsUnlock: true, IsIdle: false, CookType: CookComponentTypeEnum.E_ProcessRawMachine_PlateArea })
                return true;
        }

        return false;
    }

    private int CountMissing(int product)
    {
        var missing = 0;
        foreach (var want in _wants)
        {
            if (want.Dish.Id == product || (want.Plate is { } plate && want.Needs(product, OnPlate(plate, Map))))
                missing++;
        }

        return missing;
    }

    /// <summary>Cooks for empty slots while there is nothing better to do.</summary>
    private PlannedTap? Prepare()
    {
        foreach (var source in Sources)
        {
            if (source is { FoodType: FoodComponentTypeEnum.E_RawFood, IsUnlock: true }
                && _stock.FindProduct(source.FoodRegionConfig.SupplyMaterial) is var product
                && _stock.CountCooking(product) == 0
                && level.DeskCtr.IsLackLimitFood(product)
                && source.Precheck_OnBtnClick())
                return new PlannedTap(source);
        }

        return null;
    }

    /// <summary>Throws away a dish that nobody wants when somebody waits for a plate.</summary>
    private PlannedTap? MakeRoom()
    {
        if (level.Forbids(GameFailedTypeEnum.E_Drop) || !_wants.Exists(static want => want is { Goal: not null, Plate: null, IsComing: false }))
            return null;
        foreach (var plate in Plates)
        {
            if (plate.IsUnlock && plate.CurrentFoodId == 0)
                return null;
        }

        foreach (var plate in Plates)
        {
            if (plate.Precheck_OnDoubleClick() && !_wants.Exists(want => want.Plate == plate))
                return new PlannedTap(plate, IsTwice: true);
        }

        return null;
    }
}
