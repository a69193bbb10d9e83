namespace Quillo.Engine.Drawing;

/// <summary>From where a partly filled picture fills.</summary>
public enum FillMode
{
    /// <summary>Sliced pictures shrink from the right, whole ones are cut there.</summary>
    LeftToRight,
    BottomToTop,

    /// <summary>Like a clock's hand, from the top.</summary>
    Clockwise,
}
