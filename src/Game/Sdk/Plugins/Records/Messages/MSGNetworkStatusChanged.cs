using Quillo.Game.Sdk.Core.Device;

namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>The device has found or lost its network.</summary>
public sealed class MSGNetworkStatusChanged : MessageBase
{
    public NetworkStatus NewStatus { get; set; }
}
