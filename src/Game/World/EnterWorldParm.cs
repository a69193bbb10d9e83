namespace Quillo.Game.World;

/// <summary>What the world is entered with after a level or at the start.</summary>
public sealed class EnterWorldParm
{
    public int WorldId { get; set; } = -1;

    public int MapId { get; set; } = -1;

    public int RewardCompletedLevelId { get; set; } = -1;
}
