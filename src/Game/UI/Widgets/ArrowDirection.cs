namespace Quillo.Game.UI.Widgets;

/// <summary>Where an arrow points.</summary>
public enum ArrowDirection
{
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
