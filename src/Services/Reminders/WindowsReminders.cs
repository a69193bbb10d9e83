/*
 * Registers each reminder as a task of its own in the Task Scheduler. Describe builds the task's
 * XML, Add hands it to schtasks in a temporary file, and the task later runs PowerShell with the
 * script from Show, which raises a toast. Remove deletes by the same fixed names, so no list of
 * tasks has to be kept.
 */
using System.Globalization;
using System.Text;
using System.Xml.Linq;
using Quillo.Game.Popups.Reminders;

namespace Quillo.Services.Reminders;

/// <summary>Windows: a task that runs once shows the note, and is deleted by the system.</summary>
public sealed class WindowsReminders(Func<string, IReadOnlyList<string>, bool> run) : SystemReminders(run)
{
    /// <summary>Notes need a program that the system knows; the one that shows them is.</summary>
    private const string Sender = @"{1AC14E77-02E7-4E5D-B744-2EB1AE5198B7}\WindowsPowerShell\v1.0\powershell.exe";

    /// <summary>
    /// Each element of the task needs this namespace, or the scheduler does not recognise it.
    /// </summary>
    private static readonly XNamespace Tasks = "http://schemas.microsoft.com/windows/2004/02/mit/task";

    protected override void Add(Reminder reminder)
    {
        var file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        try
        {
            // Encoding.Unicode puts a byte order mark in front, which tells the reader that this
            // XML without a declaration is UTF-16.
            File.WriteAllText(file, Describe(reminder), Encoding.Unicode);
            // With /F a task of the same name is replaced without a question.
            Run("schtasks", "/Create", "/F", "/TN", NameOf(reminder.Id), "/XML", file);
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>
    /// schtasks deletes one task per call, so the calls run side by side. For a name without a task
    /// the call just fails, and the result is not looked at.
    /// </summary>
    protected override void Remove(IReadOnlyList<string> names) =>
        Parallel.ForEach(names, name => Run("schtasks", "/Delete", "/F", "/TN", name));

    /// <summary>
    /// DeleteExpiredTaskAfter needs a trigger that ends, hence the EndBoundary a day later; PT0S
    /// then deletes the task without delay. Within that day StartWhenAvailable makes up for a start
    /// that was missed. PowerShell expects the encoded command as base64 of UTF-16, which is why
    /// Encoding.Unicode is used there too.
    /// </summary>
    private static string Describe(Reminder reminder) => new XElement(
        Tasks + "Task",
        new XAttribute("version", "1.3"),
        new XElement(
            Tasks + "Triggers",
            new XElement(
                Tasks + "TimeTrigger",
                new XElement(Tasks + "StartBoundary", Format(reminder.Time)),
                new XElement(Tasks + "EndBoundary", Format(reminder.Time.AddDays(1))))),
        new XElement(
            Tasks + "Settings",
            new XElement(Tasks + "DisallowStartIfOnBatteries", false),
            new XElement(Tasks + "StartWhenAvailable", true),
            new XElement(Tasks + "DeleteExpiredTaskAfter", "PT0S")),
        new XElement(
            Tasks + "Actions",
            new XElement(
                Tasks + "Exec",
                new XElement(Tasks + "Command", "powershell.exe"),
                new XElement(Tasks + "Arguments", "-NoProfile -WindowStyle Hidden -EncodedCommand " + Convert.ToBase64String(Encoding.Unicode.GetBytes(Show(reminder.Text))))))).ToString();

    /// <summary>The text travels encoded, so that nothing in it can be read as a command.</summary>
    private static string Show(string text)
    {
        // XElement escapes characters such as "&" and "<" in the text. Base64 contains no
        // quotation mark, so a text like "Tom's room" can't end the quoted literal in the script.
        var note = new XElement("toast", new XElement("visual", new XElement("binding", new XAttribute("template", "ToastGeneric"), new XElement("text", Title), new XElement("text", text))));
        return $"""
            [void][Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
            [void][Windows.Data.Xml.Dom.XmlDocument, Windows.Data.Xml.Dom.XmlDocument, ContentType = WindowsRuntime]
            $note = New-Object Windows.Data.Xml.Dom.XmlDocument
            $note.LoadXml([Text.Encoding]::UTF8.GetString([Convert]::FromBase64String('{Convert.ToBase64String(Encoding.UTF8.GetBytes(note.ToString(SaveOptions.DisableFormatting)))}')))
            [Windows.UI.Notifications.ToastNotificationManager]::CreateToastNotifier('{Sender}').Show($note)
            """;
    }

    /// <summary>
    /// Given in UTC, so 20:00 at +02:00 becomes 18:00:00Z.
    /// </summary>
    private static string Format(DateTimeOffset time) => time.UtcDateTime.ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture);
}
