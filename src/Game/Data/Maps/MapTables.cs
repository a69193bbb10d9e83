/*
 * The shape into which a restaurant's JSON file is read, with each table bound to its name in
 * ConfigConst. MapConfigManager loads it and hands it to MapConfigSet, which puts an empty list in
 * place of each null table and builds its lookups from the rows.
 */
using System.Text.Json.Serialization;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Data.Maps;

/// <summary>The file of a restaurant. A table missing from the file is none here.</summary>
public sealed class MapTables
{
    /// <summary>
    /// MapConfigSet clones these rows, because SetIdx writes the cell numbers into them.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_LevelTableName)]
    public IReadOnlyList<CopyConfig>? CopyConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_FoodTableName)]
    public IReadOnlyList<FoodConfig>? FoodConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_DecorationTableName)]
    public IReadOnlyList<DecorationConfig>? DecorationConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_TimelineTableName)]
    public IReadOnlyList<TimelineConfig>? TimelineConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_TrayRegionTableName)]
    public IReadOnlyList<PlateRegionConfig>? PlateRegionConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_DishRegionTableName)]
    public IReadOnlyList<FoodRegionConfig>? FoodRegionConfigs { get; set; }

    /// <summary>
    /// Raw rows, of which several may share an AreaId; CookRegions.Merge makes one device of them.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_CookRegionTableName)]
    public IReadOnlyList<CookRegionConfig>? CookRegionConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_UnlockRegionTableName)]
    public IReadOnlyList<UnlockRegionConfig>? UnlockRegionConfigs { get; set; }

    [JsonPropertyName(ConfigConst.C_FormulaTableName)]
    public IReadOnlyList<FormulaConfig>? FormulaConfigs { get; set; }

    /// <summary>
    /// Steps of one upgrade must stand in rising level, since MapConfigSet filters them by id
    /// without sorting.
    /// </summary>
    [JsonPropertyName(ConfigConst.C_UpgradeTableName)]
    public IReadOnlyList<UpgradeConfig>? UpgradeConfigs { get; set; }
}
