using System.Globalization;
using Quillo.Engine;

namespace Quillo.Game.Sdk.Core;

/// <summary>Small helpers of the services below the game. Times are UTC and count from 1970.</summary>
public static partial class Utils
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    public static long TotalMilliseconds() => Stage.Current.Time.UtcMilliseconds;

    /// <summary>Rounded to the nearest second.</summary>
    public static long TotalSeconds() => (long)Math.Round(TotalMilliseconds() / 1000.0);

    /// <summary>How many midnights lie between two times in seconds.</summary>
    public static long GetDayInterval(long seconds1, long seconds2) => Math.Abs((seconds1 / Day) - (seconds2 / Day));

    public static bool IsSameDay(long seconds1, long seconds2) => GetDayInterval(seconds1, seconds2) == 0;

    /// <summary>The next midnight, in seconds.</summary>
    public static long GetTomorrowTimestamp() => ((TotalMilliseconds() / 1000 / Day) + 1) * Day;

    /// <summary>A time as the player's own clock shows it.</summary>
    public static string GetTimeStampDateString(long milliseconds, string format) =>
        DateTime.UnixEpoch.AddMilliseconds(milliseconds).ToLocalTime().ToString(format, CultureInfo.InvariantCulture);

    /// <summary>
    /// Fills a duration into a text: days for %d, then %h, %m and %s, doubled for two digits. A unit counts on where the
    /// text has no larger one: 90 minutes are "90:00" in "%mm:%ss", and "01:30:00" in "%hh:%mm:%ss".
    /// </summary>
    public static string GetTimeString(string format, int seconds)
    {
        var hasDays = Fill(ref format, "%d", seconds / Day);
        var hasHours = Fill(ref format, "%h", (hasDays ? seconds % Day : seconds) / Hour);
        var hasMinutes = Fill(ref format, "%m", (hasHours ? seconds % Hour : seconds) / Minute);
        Fill(ref format, "%s", hasMinutes ? seconds % Minute : seconds);
        return format;
    }

    private static bool Fill(ref string format, string unit, int value)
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
