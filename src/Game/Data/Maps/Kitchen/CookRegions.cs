namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>Turns the rows of an area into the one device that stands there.</summary>
internal static class CookRegions
{
    /// <summary>The first row of an area gives the device its times, sounds and nodes.</summary>
    public static IReadOnlyList<CookRegionConfig> Merge(
        IEnumerable<CookRegionConfig> rows, IReadOnlyDictionary<int, FoodConfig> foods) =>
        [.. rows.GroupBy(row => row.AreaId).Select(area => Merge([.. area], foods))];

    private static CookRegionConfig Merge(List<CookRegionConfig> rows, IReadOnlyDictionary<int, FoodConfig> foods)
    {
        var device = rows[0].Clone();
        device.IsCombinedFoodCook = rows.Count > 1 || device.IsDirectServeToCustomer;
        device.SupplyMaterialList = [.. rows.Select(row => row.SupplyMaterial)];
        device.PhaseFormulaId1_List = [.. rows.Select(row => row.PhaseFormulaId1)];
        device.PhaseFormulaId2_List = [.. rows.Select(row => row.PhaseFormulaId2)];
        device.PhaseFormulaId3_List = [.. rows.Select(row => row.PhaseFormulaId3)];
        device.IngredientsList = [.. device.SupplyMaterialList
            .Select(id => foods.GetValueOrDefault(id))
            .OfType<FoodConfig>()
            .SelectMany(food => food.Ingredients.Count > 0 ? food.Ingredients : [food.Id])
            .Distinct()];
        return device;
    }
}
