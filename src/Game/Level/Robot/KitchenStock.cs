using Quillo.Game.Level.Devices.Cookers;

namespace Quillo.Game.Level.Robot;

/// <summary>Knows what the cookers of a level make, and how much of it is ready or on its way.</summary>
internal sealed class KitchenStock(LevelCollection level)
{
    private readonly Dictionary<(CookComponent, int), CookPlan> _plans = [];

    private IReadOnlyList<CookComponent> Cookers => level.DeskCtr.CookComponents;

    /// <summary>What becomes of the food that is in a cooker, or that it expects.</summary>
    public int ProductOf(CookComponent cooker) => ProductOf(cooker, cooker.CurrentFoodConfig.Id);

    /// <summary>Only one side of the food is done, or not even that.</summary>
    public bool AwaitsTurn(CookComponent cooker) =>
        cooker.PhaseIndex == 0 && PlanOf(cooker, cooker.CurrentFoodConfig.Id).NeedsTurn;

    /// <summary>What becomes of raw food in the first cooker that takes it.</summary>
    public int FindProduct(int raw)
    {
        foreach (var cooker in Cookers)
        {
            if (cooker.IsUnlock && cooker.IsProcessRawMachine && cooker.CookRegionConfig.SupplyMaterialList.Contains(raw))
                return ProductOf(cooker, raw);
        }

        return 0;
    }

    /// <summary>The portions that cookers make now.</summary>
    public int CountCooking(int product)
    {
        var cooking = 0;
        foreach (var cooker in Cookers)
        {
            if (cooker is { IsUnlock: true, IsIdle: false, IsOverCooked: false } && ProductOf(cooker) == product)
                cooking += cooker.CookRegionConfig.AutoGatherCount;
        }

        return cooking;
    }

    /// <summary>The portions that wait in slots.</summary>
    public int CountReady(int product)
    {
        var ready = 0;
        foreach (var slot in level.DeskCtr.FoodComponents)
        {
            if (slot.CheckIsLimitFood(product) && !slot.IsLackLimitFood(product))
                ready++;
        }

        return ready;
    }

    private int ProductOf(CookComponent cooker, int food) => PlanOf(cooker, food).Result;

    private CookPlan PlanOf(CookComponent cooker, int food)
    {
        if (!_plans.TryGetValue((cooker, food), out var plan))
            _plans[(cooker, food)] = plan = new CookPlan(cooker.CookRegionConfig, level.MapConfigSet, food, cooker.Level);
        return plan;
    }
}
