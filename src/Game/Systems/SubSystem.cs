namespace Quillo.Game.Systems;

/// <summary>A service that the game registers, starts, ticks and releases in a fixed order.</summary>
public abstract class SubSystem
{
    /// <summary>Only those that look at it heed it.</summary>
    public bool Enable { get; set; } = true;
}
