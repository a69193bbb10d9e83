using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Utilities;

namespace Quillo.Game.Calendar;

/// <summary>Remembers what the player has heard of at home, and when something was offered to them without asking.</summary>
public static class HomeNews
{
    private const int Week = 7;

    private static StorageCookActivity Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew;

    /// <summary>On how many of the last seven days something was offered.</summary>
    public static int OfferDays => Save.OfferDays.Keys.Count(static day => day > TimeUtils.Today - Week && day <= TimeUtils.Today);

    public static bool HasOfferedTodayOrYesterday => Save.OfferDays.ContainsKey(TimeUtils.Today) || Save.OfferDays.ContainsKey(TimeUtils.Today - 1);

    /// <summary>In milliseconds since 1970; 0 for what the player has not heard of.</summary>
    public static long LastTold(string subject) => Save.Announced.GetValueOrDefault(subject);

    /// <summary>The player reads it now.</summary>
    public static void Remember(string subject) => Save.Announced[subject] = Clock.DeviceNow;

    public static void RememberOffer()
    {
        foreach (var day in Save.OfferDays.Keys.Where(static day => Math.Abs(day - TimeUtils.Today) >= Week).ToList())
            Save.OfferDays.Remove(day);
        Save.OfferDays[TimeUtils.Today] = true;
    }
}
