using System.Globalization;

namespace Quillo.Game.Sdk.Core.Utilities;

/// <summary>Small helpers of the services below the game. Times are UTC and count from 1970.</summary>
public static partial class Utils
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    private static DateTime Now => ParseTimeMilliSecond(Clock.DeviceNow);

    /// <summary>The device's time, rounded to the nearest second.</summary>
    public static long TotalSeconds() => (long)Math.Round(Clock.DeviceNow / 1000.0);

    /// <summary>A date that says nothing of its zone is the player's own.</summary>
    public static long GetTimeStamp(DateTime date) => (long)(date.ToUniversalTime() - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>How many seconds a moment lies ahead; below 0 once it has passed.</summary>
    public static double Countdown(DateTime date) => (date.ToUniversalTime() - Now).TotalSeconds;

    /// <summary>The same for a moment in seconds since 1970.</summary>
    public static double Countdown(long seconds) => Countdown(ParseTime(seconds));

    /// <summary>How many seconds ago a moment was.</summary>
    public static double PastTime(DateTime date) => -Countdown(date);

    public static DateTime ParseTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static DateTime ParseTimeMilliSecond(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static DateTime ParseTimeFromNow(long countdown) => Now.AddSeconds(countdown);

    public static long GetDayBySeconds(long seconds) => seconds / Day;

    /// <summary>How many midnights lie between two times in seconds.</summary>
    public static long GetDayInterval(long seconds1, long seconds2) => Math.Abs(GetDayBySeconds(seconds1) - GetDayBySeconds(seconds2));

    public static bool IsSameDay(long seconds1, long seconds2) => GetDayInterval(seconds1, seconds2) == 0;

    /// <summary>The next midnight, in seconds.</summary>
    public static long GetTomorrowTimestamp() => (GetDayBySeconds(Clock.DeviceNow / 1000) + 1) * Day;

    /// <summary>
    /// Whether a time that was noted as "now" can only come from a clock that was far ahead, and must not hold anything back
    /// for months. One that is a day behind may soon be right again.
    /// </summary>
    public static bool IsFromFarAhead(long milliseconds) => milliseconds > Clock.DeviceNow + (Day * 1000L);

    /// <summary>Now, as the player's own clock shows it.</summary>
    public static string GetDateString() => Now.ToLocalTime().ToString(CultureInfo.InvariantCulture);

    /// <summary>A time as the player's own clock shows it.</summary>
    public static string GetTimeStampDateString(long milliseconds, string format) =>
        ParseTimeMilliSecond(milliseconds).ToLocalTime().ToString(format, CultureInfo.InvariantCulture);

    /// <summary>
    /// Fills a duration into a text: days for %d, then %h, %m and %s, doubled for two digits. A unit counts on where the
    /// text has no larger one: 90 minutes are "90:00" in "%mm:%ss", and "01:30:00" in "%hh:%mm:%ss". %ms stands for
    /// milliseconds. What has run out shows as 0.
    /// </summary>
    public static string GetTimeString(string format, long seconds)
    {
        seconds = Math.Max(seconds, 0);

        // First of all, for it looks like minutes.
        var rest = format.Replace("%ms", "", StringComparison.Ordinal);
        var milliseconds = rest.Contains("%s", StringComparison.Ordinal) ? 0 : seconds * 1000;
        format = format.Replace("%ms", milliseconds.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);

        var hasDays = Fill(ref format, "%d", seconds / Day);
        var hasHours = Fill(ref format, "%h", (hasDays ? seconds % Day : seconds) / Hour);
        var hasMinutes = Fill(ref format, "%m", (hasHours ? seconds % Hour : seconds) / Minute);
        Fill(ref format, "%s", hasMinutes ? seconds % Minute : seconds);
        return format;
    }

    private static bool Fill(ref string format, string unit, long value)
    {
        if (!format.Contains(unit, StringComparison.Ordinal))
            return false;
        var doubled = unit + unit[1];
        format = format.Contains(doubled, StringComparison.Ordinal)
            ? format.Replace(doubled, value.ToString("D2", CultureInfo.InvariantCulture), StringComparison.Ordinal)
            : format.Replace(unit, value.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal);
        return true;
    }
}
