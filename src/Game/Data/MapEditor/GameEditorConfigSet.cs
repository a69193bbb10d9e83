using System.Text.Json.Serialization;
using Quillo.Game.Data.Files;

namespace Quillo.Game.Data.MapEditor;

/// <summary>
/// The layout that the designers' map editor exports for a restaurant. Levels build their desk from templates; this is
/// for tools.
/// </summary>
public sealed class GameEditorConfigSet
{
    [JsonPropertyName("decorationList")]
    public IReadOnlyList<Decoration> Decorations { get; set; } = [];

    [JsonPropertyName("customerEntrances")]
    public IReadOnlyList<MapCoord> CustomerEntrances { get; set; } = [];

    [JsonPropertyName("takeoutAreas")]
    public IReadOnlyList<MapCoord> TakeoutAreas { get; set; } = [];

    [JsonPropertyName("supplyAreas")]
    public IReadOnlyList<SupplyArea> SupplyAreas { get; set; } = [];

    /// <summary>The layout of a restaurant, or null.</summary>
    public static GameEditorConfigSet? Read(int mapId) =>
        Manager<TableReader>.Instance.Read($"Configs/Cooking/MapEditor/map{mapId}", TableSetJson.Default.GameEditorConfigSet);
}
