
namespace Quillo.Game.Level.Robot;

/// <summary>Whether the automatic player plays, and how fast its hand is.</summary>
public sealed class RobotSettings
{
    /// <summary>Seconds between two taps of a quick player.</summary>
    public const float QuickHand = 0.35f;

    public bool IsOn { get; set; }

    public float SecondsPerTap { get; set; } = QuickHand;
}
