namespace Quillo.Game.World;

/// <summary>What is remembered from one end of a level to the next.</summary>
public sealed class GameStaticMemberManager
{
    /// <summary>Second chances taken since the level was entered from its start panel.</summary>
    public int SecondChanceBoostTime { get; set; }

    /// <summary>The start panel was opened from the failed window, so that playing starts the level over in place.</summary>
    public bool IsRetryUINow { get; set; }
}
