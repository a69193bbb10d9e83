namespace Quillo.Game.Popups.Reminders;

/// <summary>The system's own way to tell something later, when no program of the game runs any more.</summary>
public interface IReminders
{
    /// <summary>Takes the place of all that were scheduled before.</summary>
    void Schedule(IReadOnlyList<Reminder> reminders);

    /// <summary>Forgets those that have not been shown yet.</summary>
    void Cancel();
}
