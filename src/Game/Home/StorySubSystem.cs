using Quillo.Game.App.Root;

namespace Quillo.Game.Home;

/// <summary>Plays story dialogs. None are written yet, so that every one counts as seen.</summary>
public sealed class StorySubSystem : GlobalSystem<StorySubSystem>
{
    /// <summary>Starts a dialog; false when it does not play, and the caller goes on at once.</summary>
    public bool StartDialog(int id, Action? onDialogExit)
    {
        onDialogExit?.Invoke();
        return false;
    }

    /// <summary>Whether an occasion has a dialog that the player has not seen.</summary>
    public bool IfCanStartTamselStory(TamselStoryType occasion, string parameter) => false;

    /// <summary>The same for the dialog that belongs to an occasion, such as entering a level.</summary>
    public bool StartTamselStory(TamselStoryType occasion, string parameter, Action? onDialogExit) => StartDialog(0, onDialogExit);
}
