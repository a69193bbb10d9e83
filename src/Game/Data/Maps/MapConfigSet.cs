using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Data.Maps;

/// <summary>The tables of a restaurant. A restaurant without a file has no rows.</summary>
public sealed class MapConfigSet
{
    private readonly Func<int, CopyConfig?> _overrides;
    private readonly Dictionary<int, CopyConfig> _levels;
    private readonly Dictionary<int, TimelineConfig> _timelines;
    private readonly Dictionary<int, FoodConfig> _foods;
    private readonly Dictionary<int, FormulaConfig> _formulas;
    private readonly Dictionary<int, UnlockRegionConfig> _unlocks;

    /// <param name="tables">The file, which games may share: what this game changes is copied.</param>
    /// <param name="overrides">The level that this player gets in place of the usual one, if any.</param>
    internal MapConfigSet(MapTables tables, Func<int, CopyConfig?> overrides)
    {
        _overrides = overrides;
        CopyConfigs = [.. (tables.CopyConfigs ?? []).Select(level => level.Clone())];
        FoodConfigs = tables.FoodConfigs ?? [];
        DecorationConfigs = tables.DecorationConfigs ?? [];
        TimelineConfigs = tables.TimelineConfigs ?? [];
        PlateRegionConfigs = tables.PlateRegionConfigs ?? [];
        FoodRegionConfigs = tables.FoodRegionConfigs ?? [];
        UnlockRegionConfigs = tables.UnlockRegionConfigs ?? [];
        FormulaConfigs = tables.FormulaConfigs ?? [];
        UpgradeConfigs = tables.UpgradeConfigs ?? [];

        _levels = CopyConfigs.ToIndex(level => level.LevelId);
        _timelines = TimelineConfigs.ToIndex(timeline => timeline.LevelId);
        _foods = FoodConfigs.ToIndex(food => food.Id);
        _formulas = FormulaConfigs.ToIndex(formula => formula.Id);
        _unlocks = UnlockRegionConfigs.ToIndex(region => region.Id);
        CookRegionConfigs = CookRegions.Merge(tables.CookRegionConfigs ?? [], _foods);
    }

    public IReadOnlyList<CopyConfig> CopyConfigs { get; }
    public IReadOnlyList<FoodConfig> FoodConfigs { get; }
    public IReadOnlyList<DecorationConfig> DecorationConfigs { get; }
    public IReadOnlyList<TimelineConfig> TimelineConfigs { get; }
    public IReadOnlyList<PlateRegionConfig> PlateRegionConfigs { get; }
    public IReadOnlyList<FoodRegionConfig> FoodRegionConfigs { get; }

    /// <summary>One row for each area.</summary>
    public IReadOnlyList<CookRegionConfig> CookRegionConfigs { get; }

    public IReadOnlyList<UnlockRegionConfig> UnlockRegionConfigs { get; }
    public IReadOnlyList<FormulaConfig> FormulaConfigs { get; }
    public IReadOnlyList<UpgradeConfig> UpgradeConfigs { get; }

    /// <summary>The rules of a level for this player.</summary>
    public CopyConfig? GetCopyConfig(int levelId)
    {
        var usual = _levels.GetValueOrDefault(levelId);
        if (_overrides(levelId) is not { } level)
            return usual;
        if (usual is not null)
            level.SetIdx(usual.Idx, usual.GlobalIdx);
        return level;
    }

    public TimelineConfig? GetTimeLineConfigByLvId(int levelId) => _timelines.GetValueOrDefault(levelId);

    public FoodConfig? GetFoodConfigByFoodId(int foodId) => _foods.GetValueOrDefault(foodId);

    public FormulaConfig? GetFormulaConfigById(int id) => _formulas.GetValueOrDefault(id);

    public UnlockRegionConfig? GetUnlockRegionConfigByAreaId(int areaId) => _unlocks.GetValueOrDefault(areaId);

    public IReadOnlyList<CookRegionConfig> GetAreaConfigs(int areaId) =>
        [.. CookRegionConfigs.Where(region => region.AreaId == areaId)];

    /// <summary>The steps of an upgrade, from level 0 on.</summary>
    public IReadOnlyList<UpgradeConfig> GetUpgradeConfigs(int upgradeId) =>
        [.. UpgradeConfigs.Where(step => step.Id == upgradeId)];

    /// <summary>The foods that hang on a device.</summary>
    public IReadOnlyList<FoodConfig> GetChildrenFoodConfigs() =>
        [.. FoodConfigs.Where(food => food.FoodHungPoint.Length > 0)];

    /// <summary>The foods that this one is part of.</summary>
    public IReadOnlyList<FoodConfig> GetParentFoodConfigsByChildId(int foodId) =>
        [.. FoodConfigs.Where(food => food.Ingredients.Contains(foodId))];
}
