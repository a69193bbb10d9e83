/*
 * Gives the JSON file its shape: each property is one table, found under the key in its attribute.
 * GalleryJson reads it, GalleryRules checks it and GalleryConfigManager indexes it. The last two
 * treat a null table as one without rows.
 */
using System.Text.Json.Serialization;

namespace Quillo.Game.Gallery.Tables;

/// <summary>The file with the tables of the album. A table missing from the file is none here.</summary>
public sealed class GalleryTables
{
    [JsonPropertyName("control")]
    public IReadOnlyList<ControlConfig>? ControlConfigs { get; set; }

    [JsonPropertyName("picturetype")]
    public IReadOnlyList<PictureTypeConfig>? PictureTypeConfigs { get; set; }

    /// <summary>
    /// The key says activity, but these rows are puzzles, indexed by PicActType.
    /// </summary>
    [JsonPropertyName("activity")]
    public IReadOnlyList<PuzzleConfig>? PuzzleConfigs { get; set; }

    [JsonPropertyName("card")]
    public IReadOnlyList<CardConfig>? CardConfigs { get; set; }

    /// <summary>
    /// Order matters: the first row is the pack on sale.
    /// </summary>
    [JsonPropertyName("cardbag")]
    public IReadOnlyList<CardBagConfig>? CardBagConfigs { get; set; }

    [JsonPropertyName("reward")]
    public IReadOnlyList<RewardConfig>? RewardConfigs { get; set; }

    [JsonPropertyName("probabilitycontrol")]
    public IReadOnlyList<ProbabilityControlConfig>? ProbabilityControlConfigs { get; set; }

    [JsonPropertyName("starcontrol")]
    public IReadOnlyList<StarControlConfig>? StarControlConfigs { get; set; }

    [JsonPropertyName("bagshop")]
    public IReadOnlyList<BagShopConfig>? BagShopConfigs { get; set; }

    [JsonPropertyName("rotarytable")]
    public IReadOnlyList<RotaryTableConfig>? RotaryTableConfigs { get; set; }
}
