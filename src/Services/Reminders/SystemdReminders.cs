using System.Globalization;
using Quillo.Game.Popups.Reminders;

namespace Quillo.Services.Reminders;

/// <summary>Linux: a passing timer of the player's own session shows the note. It is gone after that, and with the session.</summary>
public sealed class SystemdReminders(Func<string, IReadOnlyList<string>, bool> run) : SystemReminders(run)
{
    protected override void Add(Reminder reminder) => Run(
        "systemd-run",
        "--user",
        "--quiet",
        "--collect",
        $"--unit={NameOf(reminder.Id)}",
        "--timer-property=AccuracySec=1min",
        $"--on-calendar={reminder.Time.UtcDateTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)} UTC",
        "notify-send",
        "--app-name=" + Title,
        "--",
        Title,
        reminder.Text.Replace("$", "$$", StringComparison.Ordinal)); // systemd puts variables in place of words after a "$"

    protected override void Remove(IReadOnlyList<string> names) =>
        Run("systemctl", ["--user", "--quiet", "stop", .. names.Select(static name => name + ".timer")]);
}
