using Quillo.Game.DevTools;

namespace Quillo.Game.Level.Robot;

/// <summary>Whether the automatic player plays, and how fast its hand is.</summary>
public sealed class RobotSettings
{
    public bool IsOn { get; set; }

    public float SecondsPerTap { get; set; } = LevelTrial.QuickHand;
}
