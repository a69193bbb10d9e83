using Microsoft.Xna.Framework;

namespace Quillo.Engine.Text.Styles;

/// <summary>How a kind of text looks. Widths and distances are in text sizes.</summary>
public sealed record TextStyle
{
    public required int Weight { get; init; }

    public required float Size { get; init; }

    /// <summary>The color of the letters, or of their upper end when there is a lower one.</summary>
    public required Color Color { get; init; }

    public Color? LowerColor { get; init; }

    public Color? Outline { get; init; }

    /// <summary>How far the outline reaches beyond the letters.</summary>
    public float OutlineWidth { get; init; } = 0.1f;

    /// <summary>How far a second outline lies below the first, as an edge that gives the text thickness.</summary>
    public float Drop { get; init; } = 0.06f;

    public float LineStep { get; init; } = 1.23f;
}
