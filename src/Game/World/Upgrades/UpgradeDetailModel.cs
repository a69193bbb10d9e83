using Quillo.Game.Data;

namespace Quillo.Game.World.Upgrades;

/// <summary>What a thing of the kitchen does now and would do after its next step.</summary>
public sealed class UpgradeDetailModel
{
    public UpgradeDetailModel(UpgradeShopItemModel item)
    {
        TheItemModel = item;
        Refresh();
    }

    public UpgradeShopItemModel TheItemModel { get; }

    /// <summary>The level for which the values are.</summary>
    public int Level { get; private set; }

    /// <summary>What guests pay; null for a thing that nobody buys.</summary>
    public (int From, int To)? Coin { get; private set; }

    /// <summary>Seconds of cooking.</summary>
    public (float From, float To)? Time { get; private set; }

    /// <summary>Places on the desk.</summary>
    public (int From, int To)? Trench { get; private set; }

    public void Refresh()
    {
        var row = TheItemModel.StaticData;
        var level = Level = TheItemModel.Level;
        var next = Math.Min(level + 1, UpgradeConfig.MaxLevel);
        var map = Manager<MapConfigManager>.Instance.MapConfigDict[TheItemModel.Mapid];

        Coin = row.FoodIds is [var id, ..] && map.GetFoodConfigByFoodId(id) is { Price.Count: > UpgradeConfig.MaxLevel } food
            ? (food.Price[level], food.Price[next])
            : null;
        Time = row.AreaIds.SelectMany(map.GetAreaConfigs).FirstOrDefault() is { PhaseTime1.Count: > UpgradeConfig.MaxLevel } cooker
            ? (cooker.PhaseTime1[level], cooker.PhaseTime1[next])
            : null;
        var places = row.AreaIds.Select(map.GetUnlockRegionConfigByAreaId).OfType<UnlockRegionConfig>().ToList();
        Trench = places.Count > 0
            ? (places.Count(place => place.Level <= level), places.Count(place => place.Level <= next))
            : null;
    }
}
