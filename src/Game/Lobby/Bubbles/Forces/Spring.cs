namespace Quillo.Game.Lobby.Bubbles.Forces;

/// <summary>Holds two points at a distance.</summary>
public sealed class Spring(Point iPoint1, Point iPoint2, float iLength, float iK)
{
    public Point point1 { get; } = iPoint1;

    public Point point2 { get; } = iPoint2;

    /// <summary>At which it rests.</summary>
    public float Length { get; } = iLength;

    /// <summary>How stiff it is.</summary>
    public float K { get; } = iK;
}
