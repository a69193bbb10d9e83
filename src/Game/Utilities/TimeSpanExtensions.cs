using System.Globalization;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Utilities;

/// <summary>Seconds as people read them.</summary>
public static class TimeSpanExtensions
{
    /// <summary>"25:01:01"; what has run out is "00:00:00".</summary>
    public static string GetTimeStringByHourMinSec(long seconds) => Utils.GetTimeString("%hh:%mm:%ss", seconds);

    /// <summary>"1D:01:01:01".</summary>
    public static string GetTimeStringBy_DHMS(long seconds) => Utils.GetTimeString("%dD:%hh:%mm:%ss", seconds);

    /// <summary>The moment that lies so long after 1970, like "2026/5/1 09:00:00" (UTC).</summary>
    public static string GetDateTimeString(long seconds) =>
        Utils.ParseTime(seconds).ToString("yyyy/M/d HH:mm:ss", CultureInfo.InvariantCulture);
}
