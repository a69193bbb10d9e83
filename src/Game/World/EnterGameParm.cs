namespace Quillo.Game.World;

/// <summary>What a cooking level is started with.</summary>
public sealed class EnterGameParm
{
    public int LevelID { get; set; }

    public List<int> BoostIds { get; set; } = [];
}
