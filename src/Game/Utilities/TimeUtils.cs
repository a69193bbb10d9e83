using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Utilities;

public static class TimeUtils
{
    public static ulong GetTimeStampMilliseconds() => (ulong)Utils.GetTimeStamp();

    public static ulong GetTimeStamp() => (ulong)Utils.GetTimeStampSeconds();

    /// <summary>"2026-05-01  09:00:00" on the player's own clock.</summary>
    public static string GetDateByTimeStamp(long milliseconds) => Utils.GetTimeStampDateString(milliseconds, "yyyy-MM-dd  HH:mm:ss");

    /// <summary>A moment, in milliseconds since 1970, as the player's own clock shows it.</summary>
    public static DateTime UnixTimeToDateTime(long milliseconds) =>
        DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).LocalDateTime;

    /// <summary>Whether a moment lies between the player's last midnight and the next one.</summary>
    public static bool IsTimeInThisDay(long milliseconds) =>
        UnixTimeToDateTime(milliseconds).Date == UnixTimeToDateTime(Utils.GetTimeStamp()).Date;

    /// <summary>Hours and minutes, like "24:05".</summary>
    public static string TimeSpanToString(TimeSpan duration) =>
        Utils.GetTimeString("%hh:%mm", (int)duration.TotalSeconds);
}
