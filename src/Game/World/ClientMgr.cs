namespace Quillo.Game.World;

/// <summary>The player's place in the world. There is one world so far.</summary>
public sealed class ClientMgr
{
    public int CurrWorldId { get; private set; } = 1;

    public int CurrentLastFightLevelId { get; set; } = 1011;

    public void EnterWorld(int worldId) => CurrWorldId = worldId;
}
