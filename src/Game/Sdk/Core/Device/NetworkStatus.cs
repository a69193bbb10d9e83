/*
 * Names the connection states, of which Reachability counts only Cellular and Wifi as a network.
 */
namespace Quillo.Game.Sdk.Core.Device;

public enum NetworkStatus
{
    Unknown = 0,
    NoNetwork = 1,
    Cellular = 2,
    Wifi = 3,
}
