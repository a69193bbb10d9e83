namespace Quillo.Game.Data.MapEditor;

/// <summary>A device on a restaurant's map.</summary>
public sealed class SupplyArea
{
    public int AreaId { get; set; }
    public string CCBName { get; set; } = "";
    public string AreaName { get; set; } = "";
    public int ZOrder { get; set; }

    /// <summary>Where a touch reaches the device.</summary>
    public IReadOnlyList<MapRegion> ResponseRegions { get; set; } = [];

    public MapCoord AnchorTile { get; set; }

    /// <summary>Where the progress bar stands.</summary>
    public MapCoord ProgressTile { get; set; }
}
