namespace Quillo.Engine.Hosting;

/// <summary>The language of the machine that a game runs on.</summary>
public static class SystemLanguage
{
    private static readonly string[] Variables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>Like "de_DE.UTF-8" or "zh_TW"; empty when nobody has chosen one.</summary>
    public static string Read() => OperatingSystem.IsWindows() || OperatingSystem.IsMacOS()
        ? Sdl.Language
        : Variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value)) ?? "";
}
