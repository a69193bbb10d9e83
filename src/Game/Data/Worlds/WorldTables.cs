using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Worlds;

/// <summary>
/// The file of the worlds: "worlds" lists them, and "world1", "world2" and so on hold the restaurants of the
/// first, second and further world in that list, whatever their ids.
/// </summary>
[Others("world*", typeof(List<WorldMapConfig>))]
[JsonConverter(typeof(WorldTablesConverter))]
public sealed class WorldTables
{
    public IReadOnlyList<WorldConfig> Worlds { get; set; } = [];
}
