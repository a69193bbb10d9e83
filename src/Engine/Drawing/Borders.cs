namespace Quillo.Engine.Drawing;

/// <summary>Widths along the four edges, in canvas units.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => this == default;
}
