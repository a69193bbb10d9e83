using Quillo.Game.App.Root;

namespace Quillo.Game.App.Subsystems;

/// <summary>Starts the services outside the game.</summary>
public sealed class SDKManagerPack : GlobalSystem<SDKManagerPack>, IInitable, IStart
{
    /// <summary>A desktop has none.</summary>
    public string AdvertisingId { get; private set; } = "";

    public void Init()
    {
    }

    public void Start()
    {
    }

    public void Release()
    {
    }
}
