using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;

namespace Quillo.Game.Popups.Reminders;

/// <summary>
/// Reminds the player of the game while it is closed: when there is energy again, and some evenings later. Only who has
/// said yes is reminded, on the machine on which they have said it.
/// </summary>
public sealed class NotificationManager
{
    private const string ConsentKey = "Reminders";
    private const int LeastRows = 5;

    /// <summary>Whether the player wants to be reminded.</summary>
    public bool IsOn
    {
        get => Preferences.GetInt(ConsentKey) == 1;
        set
        {
            Preferences.SetInt(ConsentKey, value ? 1 : 0);
            Preferences.Save();
            Manager<StorageManager>.Instance.GetStorage<StorageMain>().CommonData.NotifitionOn = value;
        }
    }

    private static PreferenceStore Preferences => Manager<PreferenceStore>.Instance;

    private static IReminders? System => Stage.Current.Services.Find<IReminders>();

    /// <summary>The game is put aside: from now on the system does the reminding.</summary>
    public void PushLocalNotifications()
    {
        var rows = Manager<GameConfigManager>.Instance.NotificationConfigs.Values;
        if (!IsOn || System is null || rows.Count() < LeastRows)
            return;
        var now = DateTimeOffset.FromUnixTimeMilliseconds(Clock.DeviceNow);
        Stage.Current.Guard(System, system => system.Schedule(
            [.. rows.Select(row => (row, Time: FindTime(row, now))).Where(due => due.Time > now).Select(due => new Reminder(due.row.Id, due.Time!.Value, Texts.Get(due.row.Text)))]));
    }

    /// <summary>The game is there again.</summary>
    public void ClearNotifications()
    {
        if (!IsOn || System is null)
            return;
        DebugUtil.Log("Clearing Local Notifications");
        Stage.Current.Guard(System, static system => system.Cancel());
    }

    private static DateTimeOffset? FindTime(NotificationConfig row, DateTimeOffset now) => row.Type switch
    {
        "energy" => now.AddMilliseconds(Manager<EnergyModel>.Instance.MilisecondsBeforeEnergyFull),
        "fsenergy" => now.AddMilliseconds(Manager<FSEnergyModel>.Instance.MilisecondsBeforeEnergyFull),
        _ => IsReminderDay(row.TimeInDay) ? AtEvening(now.AddSeconds(row.TimeInSecond)) : null,
    };

    private static bool IsReminderDay(int day) =>
        Setting(ColorGlobalStringConfigKey.NotificationDays).Split(',').Contains(day.ToString(CultureInfo.InvariantCulture));

    /// <summary>The hour at which the player is likely to have time, by their own clock.</summary>
    private static DateTimeOffset AtEvening(DateTimeOffset day) =>
        TimeOnly.TryParse(Setting(ColorGlobalStringConfigKey.NotificationTime), CultureInfo.InvariantCulture, out var hour)
            ? new DateTimeOffset(day.LocalDateTime.Date + hour.ToTimeSpan())
            : day;

    private static string Setting(string key) => GlobalSystem<DataVisiter>.Instance.GetGlobalStringConfig(key);
}
