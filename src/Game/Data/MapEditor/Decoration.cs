/*
 * Plain data for one entry of a layout's decorationList, filled when GameEditorConfigSet is read
 * from its JSON.
 */
namespace Quillo.Game.Data.MapEditor;

/// <summary>A picture on a restaurant's map.</summary>
public sealed class Decoration
{
    public int DecorationId { get; set; }
    public IReadOnlyList<string> SrcList { get; set; } = [];
    public float CoordX { get; set; }
    public float CoordY { get; set; }
    public int ZOrder { get; set; }
}
