using System.Globalization;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.UI.Common;

/// <summary>Small helpers that nearly every feature calls.</summary>
public static partial class CommonUtils
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    public static DateTime ConvertFromUnixTimestamp(ulong milliseconds) =>
        new DateTime(1970, 1, 1).AddMilliseconds(milliseconds);

    /// <summary>Takes the date as it stands, in no time zone.</summary>
    public static long ConvertDateTimeToTimeStamp(DateTime date) =>
        (date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>How long an offer still runs: "03:12:45" on its last day, "2d 5h" before; in full "2d5h12m".</summary>
    public static string FormatLongToTimeStr(long milliseconds, bool isFullFormat = false)
    {
        var seconds = Math.Max(0, milliseconds) / 1000;
        var days = seconds / Day;
        var hours = seconds % Day / Hour;
        var minutes = seconds % Hour / Minute;
        if (days == 0)
            return string.Create(CultureInfo.InvariantCulture, $"{hours:D2}:{minutes:D2}:{seconds % Minute:D2}");

        var day = Texts.Get("&key.UI_common_time_d");
        var hour = Texts.Get("&key.UI_common_time_h");
        if (isFullFormat)
            return $"{days}{day}{hours}{hour}{minutes}{Texts.Get("&key.UI_common_time_m")}";
        if (hours == 0 && minutes >= 30)
            hours = 1;
        return hours > 0 ? Texts.Get("&key.UI_days_hours", $"{days}", $"{hours}") : $"{days}{day}";
    }

    /// <summary>Days and hours, hours and minutes, or minutes and seconds: for clocks with little room.</summary>
    public static string ShortTimeText(long seconds) => seconds switch
    {
        >= Day => FormatLongToTimeStr(seconds * 1000),
        >= Hour => Texts.Get("&key.UI_hours_minutes", $"{seconds / Hour}", $"{seconds % Hour / Minute}"),
        _ => $"{seconds / Minute:00}:{seconds % Minute:00}",
    };

    /// <summary>A part of a date in two digits.</summary>
    public static string ConvertDateNumber(int number) => number <= 9 ? $"0{number}" : $"{number}";

    /// <summary>Whether what was fetched from the server is fresh enough to do without asking again.</summary>
    /// <param name="timeStamp">When it was fetched, in seconds since 1970; empty for never.</param>
    /// <param name="coolDown">How many seconds it stays fresh.</param>
    public static bool IsLocalConfigValid(string? timeStamp, int coolDown) =>
        long.TryParse(timeStamp, CultureInfo.InvariantCulture, out var fetched)
        && Clock.DeviceNow / 1000 - fetched is >= 0 and var age
        && age < coolDown;
}
