using Quillo.Engine;

namespace Quillo.Game.App.Utilities;

public static class TimeUtils
{
    /// <summary>A moment, in milliseconds since 1970, as the player's own clock shows it.</summary>
    public static DateTime UnixTimeToDateTime(long milliseconds) =>
        DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).LocalDateTime;

    /// <summary>Whether a moment lies between the player's last midnight and the next one.</summary>
    public static bool IsTimeInThisDay(long milliseconds) =>
        UnixTimeToDateTime(milliseconds).Date == UnixTimeToDateTime(Stage.Current.Time.UtcMilliseconds).Date;
}
