namespace Quillo.Engine.Preferences;

/// <summary>What the player should know about the saved data.</summary>
/// <param name="Problem">What happened.</param>
/// <param name="File">The file that can't be written, or the one in which unreadable data is kept.</param>
public sealed record PreferenceNotice(PreferenceProblem Problem, string File)
{
    public string Message => Problem switch
    {
        PreferenceProblem.Unreadable =>
            $"The saved data could not be read. It is kept in {File}, and the game starts without it.",
        PreferenceProblem.DiskFull =>
            "The disk is full. All that was saved is safe, but nothing new can be saved until there is room again.",
        _ =>
            $"{File} can't be written. All that was saved is safe, but nothing new can be saved until this is mended.",
    };
}
