using Quillo.Engine;

namespace Quillo.Game.Systems;

/// <summary>
/// The game server's time. Between its answers the device's clock goes on, unless somebody has set that: then the
/// server's stands still until the next answer.
/// </summary>
internal sealed class ServerClock
{
    private const long LongestSilence = 7_200_000;

    private bool _isOff;

    public long LastSyncServerTime { get; private set; }

    public long LastSyncLocalTime { get; private set; }

    public long ServerTimeOffset { get; private set; }

    public long Now
    {
        get
        {
            var now = Clock.DeviceNow;
            var isOff = LastSyncLocalTime != 0 && (now < LastSyncLocalTime || now > LastSyncLocalTime + LongestSilence);
            if (isOff && !_isOff)
                Stage.Current.Log.Warn("The server's time stands still: the device's clock was set, or no answer has come for hours.");
            _isOff = isOff;
            return (isOff ? LastSyncLocalTime : now) + ServerTimeOffset;
        }
    }

    /// <param name="serverTime">What the server has told.</param>
    /// <param name="deviceTime">What the device's clock showed when that came.</param>
    public void Save(long serverTime, long deviceTime)
    {
        LastSyncServerTime = serverTime;
        LastSyncLocalTime = deviceTime;
        ServerTimeOffset = serverTime - deviceTime;
    }
}
