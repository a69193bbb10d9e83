using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Calendar;

/// <summary>Remembers what the player has heard of at home.</summary>
public static class HomeNews
{
    private static StorageCookActivity Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew;

    /// <summary>In milliseconds since 1970; 0 for what the player has not heard of, or only while the clock was ahead.</summary>
    public static long LastTold(string subject) => Save.Announced.GetValueOrDefault(subject) is var told && told <= Clock.DeviceNow ? told : 0;

    /// <summary>The player reads it now.</summary>
    public static void Remember(string subject) => Save.Announced[subject] = Clock.DeviceNow;
}
