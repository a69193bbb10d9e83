
namespace Quillo.Game.Level.Robot;

/// <summary>Whether the automatic player plays, and how fast its hand is.</summary>
public sealed class RobotSettings
{
    /// <summary>Somebody who plays as fast as a person can.</summary>
    public static readonly PlayerHand QuickHand = new(0.35f);

    public bool IsOn { get; set; }

    public PlayerHand Hand { get; set; } = QuickHand;
}
