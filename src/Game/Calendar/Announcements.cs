using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Calendar;

/// <summary>What tells of itself at home does so at most once a day, however often the game is started.</summary>
public static class Announcements
{
    private static StorageDictionary<string, long> Told => Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.Announced;

    /// <param name="name">What wants to tell of itself.</param>
    public static bool IsDue(string name) => !Utils.IsSameDay(Told.GetValueOrDefault(name) / 1000, Clock.DeviceNow / 1000);

    /// <summary>The player reads it now.</summary>
    public static void Remember(string name) => Told[name] = Clock.DeviceNow;

    /// <summary>There is something new to tell, however late on the same day.</summary>
    public static void Renew(string name) => Told.Remove(name);
}
