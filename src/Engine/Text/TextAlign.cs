namespace Quillo.Engine.Text;

/// <summary>Where a text stands in its object's rectangle.</summary>
public enum TextAlign
{
    Center,
    Left,
    Right,
    Top,
    Bottom,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,
}
