using Quillo.Engine;
using Quillo.Game.Sdk.Core.Device;

namespace Quillo.Game.Net;

/// <summary>
/// The game server's time. Between its answers the device's clock goes on, unless somebody has set that: then the
/// server's stands still until the next answer.
/// </summary>
internal sealed class ServerClock
{
    private const ulong LongestSilence = 7_200_000;

    private bool _isOff;

    public ulong LastSyncServerTime { get; private set; }

    public ulong LastSyncLocalTime { get; private set; }

    public long ServerTimeOffset { get; private set; }

    public ulong Now
    {
        get
        {
            var now = DeviceHelper.CurrentTimeMillis();
            var isOff = LastSyncLocalTime != 0 && (now < LastSyncLocalTime || now > LastSyncLocalTime + LongestSilence);
            if (isOff && !_isOff)
                Stage.Current.Log.Warn("The server's time stands still: the device's clock was set, or no answer has come for hours.");
            _isOff = isOff;
            return (isOff ? LastSyncLocalTime : now) + (ulong)ServerTimeOffset;
        }
    }

    public void Save(ulong serverTime)
    {
        LastSyncServerTime = serverTime;
        LastSyncLocalTime = DeviceHelper.CurrentTimeMillis();
        ServerTimeOffset = (long)(serverTime - LastSyncLocalTime);
    }
}
