namespace Quillo.Desktop.Tests;

/// <summary>Needs a screen that nobody sees and a hand for its mouse, and is left out where they are not installed.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class WindowFactAttribute : FactAttribute
{
    private static readonly string[] Programs = ["Xvfb", "xdotool"];

    public WindowFactAttribute()
    {
        var folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        if (Array.Find(Programs, program => !Array.Exists(folders, folder => File.Exists(Path.Combine(folder, program)))) is { } missing)
            Skip = $"{missing} is not installed.";
    }
}
