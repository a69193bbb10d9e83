/*
 * Counts a day at most once, by comparing whole UTC days since the epoch; a clock set back changes
 * nothing.
 */
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Net.Accounts;

/// <summary>Counts the days on which somebody plays, in UTC.</summary>
internal static class ActiveDays
{
    private const ulong SecondsInDay = 86_400;

    public static void Refresh(StorageActiveData days, ulong utcMilliseconds)
    {
        var now = utcMilliseconds / 1000;
        var last = days.LastActiveTime / SecondsInDay;
        var today = now / SecondsInDay;
        if (today <= last)
            return;
        days.TotalActiveDays++;
        days.LastActiveTime = now;
        // With last day 100, today 101 lengthens the streak by one, while 103 restarts it at 1.
        days.ContinuousActiveDays = today == last + 1 ? days.ContinuousActiveDays + 1 : 1;
    }
}
