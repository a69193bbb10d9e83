using Quillo.Game.Popups.Reminders;

namespace Quillo.Services.Reminders;

/// <summary>
/// Hands reminders to the scheduler of the system, one entry each, under names that the next run of the game finds again.
/// No program of the game stays behind.
/// </summary>
/// <param name="run">Runs a program of the system with its arguments.</param>
public abstract class SystemReminders(Func<string, IReadOnlyList<string>, bool> run) : IReminders
{
    /// <summary>As many as the game ever schedules at a time.</summary>
    private const int Most = 9;

    protected const string Title = "Quillo";

    /// <summary>Null on a system that offers none.</summary>
    public static IReminders? Find()
    {
        if (OperatingSystem.IsLinux())
            return new SystemdReminders(SystemProgram.Run);
        if (OperatingSystem.IsWindows())
            return new WindowsReminders(SystemProgram.Run);
        return OperatingSystem.IsMacOS() ? new MacReminders(SystemProgram.Run) : null;
    }

    public void Schedule(IReadOnlyList<Reminder> reminders)
    {
        Cancel();
        Parallel.ForEach(reminders.Take(Most), Add);
    }

    public void Cancel() => Remove([.. Enumerable.Range(1, Most).Select(NameOf)]);

    protected abstract void Add(Reminder reminder);

    protected abstract void Remove(IReadOnlyList<string> names);

    protected static string NameOf(int id) => $"quillo-reminder-{id}";

    protected bool Run(string program, params IReadOnlyList<string> arguments) => run(program, arguments);
}
