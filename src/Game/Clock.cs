using Quillo.Engine;
using Quillo.Game.Systems;

namespace Quillo.Game;

/// <summary>What time it is, in milliseconds since 1970 (UTC). There are two clocks, which can differ by hours.</summary>
public static class Clock
{
    /// <summary>In milliseconds. Two clocks that are about right may differ by that.</summary>
    private const long Tolerance = 600_000;

    /// <summary>The server's time, by which comes and goes what the server plans: events, sales, their days and rounds.</summary>
    public static long ServerNow => Manager<ServerClock>.Instance.Now;

    /// <summary>The device's time, for all that is the player's own: energy, gifts, pauses between two offers.</summary>
    public static long DeviceNow => Stage.Current.Time.UtcMilliseconds;

    /// <summary>
    /// What the device's clock lacks of the server's time, in milliseconds: 0 while it is about right, and as long as the server has told
    /// no time.
    /// </summary>
    public static long DeviceError => Math.Abs(Manager<ServerClock>.Instance.ServerTimeOffset) > Tolerance ? ServerNow - DeviceNow : 0;

    /// <summary>
    /// Milliseconds of the device's time since a moment. One that still lies ahead is long past: the clock was wrong then, and was set
    /// back since.
    /// </summary>
    public static long Since(ulong moment) => DeviceNow - (long)moment is >= 0 and var age ? age : long.MaxValue;

    /// <summary>What the device's clock shows at a moment of the server's time.</summary>
    public static long OnDevice(long serverTime) => serverTime - Manager<ServerClock>.Instance.ServerTimeOffset;
}
