using Quillo.Engine;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Utilities;

/// <summary>Times as the player's own calendar has them.</summary>
public static class TimeUtils
{
    /// <summary>What the player's clock shows, for all that begins anew at their midnight.</summary>
    public static DateTime LocalNow => UnixTimeToDateTime(Clock.DeviceNow);

    /// <summary>The player's day, counted from 1970 on.</summary>
    public static int Today => DayOf(Clock.DeviceNow);

    /// <summary>The day, counted in the same way, on which a moment in milliseconds since 1970 falls where the player lives.</summary>
    public static int DayOf(long milliseconds) => (UnixTimeToDateTime(milliseconds).Date - DateTime.UnixEpoch).Days;

    /// <summary>"2026-05-01  09:00:00" on the player's own clock.</summary>
    public static string GetDateByTimeStamp(long milliseconds) => Utils.GetTimeStampDateString(milliseconds, "yyyy-MM-dd  HH:mm:ss");

    /// <summary>A moment, in milliseconds since 1970, as the player's own clock shows it.</summary>
    public static DateTime UnixTimeToDateTime(long milliseconds) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeMilliseconds(milliseconds), Stage.Current.Time.Zone).DateTime;

    /// <summary>Whether a moment lies between the player's last midnight and the next one.</summary>
    public static bool IsTimeInThisDay(long milliseconds) =>
        UnixTimeToDateTime(milliseconds).Date == LocalNow.Date;

    /// <summary>Hours and minutes, like "24:05".</summary>
    public static string TimeSpanToString(TimeSpan duration) =>
        Utils.GetTimeString("%hh:%mm", (int)duration.TotalSeconds);
}
