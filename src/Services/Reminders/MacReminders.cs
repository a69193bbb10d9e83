/*
 * Writes a property list for each reminder into the player's LaunchAgents folder and loads it with
 * launchctl, so that launchd runs osascript at the given time. File name and label both come from
 * NameOf, which lets a later run find the entries without keeping a list. Schedule in the base
 * class removes old entries first and then calls Add in parallel, one file per reminder.
 */
using System.Globalization;
using System.Xml.Linq;
using Quillo.Game.Popups.Reminders;

namespace Quillo.Services.Reminders;

/// <summary>macOS: an agent of the player's own session shows the note at its minute. The next run of the game removes it.</summary>
public sealed class MacReminders(Func<string, IReadOnlyList<string>, bool> run) : SystemReminders(run)
{
    private static string Folder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "Library", "LaunchAgents");

    protected override void Add(Reminder reminder)
    {
        Directory.CreateDirectory(Folder);
        var file = FileOf(NameOf(reminder.Id));
        Describe(reminder).Save(file);
        Run("launchctl", "load", file);
    }

    protected override void Remove(IReadOnlyList<string> names)
    {
        // Names without a file are passed over, so launchctl starts only for entries that are
        // there.
        foreach (var file in names.Select(FileOf).Where(File.Exists))
        {
            // Unloading comes before deleting, because launchctl finds the job through this file.
            Run("launchctl", "unload", file);
            File.Delete(file);
        }
    }

    private static string FileOf(string name) => Path.Combine(Folder, name + ".plist");

    /// <summary>The texts are arguments of the script, and no part of it.</summary>
    private static XElement Describe(Reminder reminder)
    {
        // launchd compares with the local clock, to the minute: 18:30:45 becomes 18:30. The entry
        // holds no year, so it stays valid until it is removed.
        var time = reminder.Time.LocalDateTime;
        string[] command =
        [
            "/usr/bin/osascript",
            "-e", "on run texts",
            "-e", "display notification (item 2 of texts) with title (item 1 of texts)",
            "-e", "end run",
            Title,
            reminder.Text,
        ];
        return new XElement(
            "plist",
            new XAttribute("version", "1.0"),
            new XElement(
                "dict",
                new XElement("key", "Label"),
                new XElement("string", NameOf(reminder.Id)),
                new XElement("key", "ProgramArguments"),
                new XElement("array", command.Select(static word => new XElement("string", word))),
                new XElement("key", "StartCalendarInterval"),
                new XElement("dict", Part("Month", time.Month), Part("Day", time.Day), Part("Hour", time.Hour), Part("Minute", time.Minute))));
    }

    /// <summary>
    /// A property list pairs each key with the element right after it, so the two must stay in this
    /// order.
    /// </summary>
    private static object[] Part(string name, int value) =>
        [new XElement("key", name), new XElement("integer", value.ToString(CultureInfo.InvariantCulture))];
}
