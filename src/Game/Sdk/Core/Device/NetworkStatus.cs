namespace Quillo.Game.Sdk.Core;

public enum NetworkStatus
{
    Unknown = 0,
    NoNetwork = 1,
    Cellular = 2,
    Wifi = 3,
}
