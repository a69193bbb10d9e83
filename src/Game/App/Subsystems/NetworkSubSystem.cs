using Quillo.Game.App.Root;

namespace Quillo.Game.App.Subsystems;

/// <summary>Whether the game may use the network. Without a server it stays off.</summary>
public sealed class NetworkSubSystem : GlobalSystem<NetworkSubSystem>, IInitable
{
    public bool UseNetwork { get; private set; }

    public void Init() => UseNetwork = false;

    public void Release()
    {
    }
}
