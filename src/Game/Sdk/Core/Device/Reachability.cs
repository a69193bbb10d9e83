namespace Quillo.Game.Sdk.Core.Device;

/// <summary>
/// How the game reaches its servers. They run on this machine, so that it always does, unless somebody wants to see how
/// the game gets along without a network.
/// </summary>
public sealed class Reachability
{
    public NetworkStatus Status { get; set; } = NetworkStatus.Wifi;

    public bool HasNetwork => Status is NetworkStatus.Cellular or NetworkStatus.Wifi;
}
