namespace Quillo.Engine.Layout;

/// <summary>Where content that is smaller than its place goes.</summary>
public enum Alignment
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
