using Quillo.Services.Reminders;

namespace Quillo.Desktop;

/// <summary>
/// Tells the system which program opens the game's links, so that those on web pages lead into the game. A Linux desktop
/// also learns the game's icon that way, and an installed game stands in its list of programs.
/// </summary>
/// <param name="command">Starts the game; the link comes behind it.</param>
/// <param name="run">Runs a program of the system with its arguments.</param>
internal sealed class LinkScheme(IReadOnlyList<string> command, Func<string, IReadOnlyList<string>, bool> run)
{
    private const string Entry = "quillo-links.desktop";
    private const string WindowsKey = @"HKCU\Software\Classes\" + DesktopLinks.Scheme;

    private static readonly string IconFile = Path.Combine(AppContext.BaseDirectory, "quillo.png");

    /// <summary>For the game that runs. It takes a moment, and does nothing where the system has no way to tell it.</summary>
    public static void Register()
    {
        var program = Environment.ProcessPath!;
        var assembly = Environment.GetCommandLineArgs()[0];
        var isHost = Path.GetFileNameWithoutExtension(program) == "dotnet";
        var scheme = new LinkScheme(isHost ? [program, Path.GetFullPath(assembly)] : [program], SystemProgram.Run);
        if (OperatingSystem.IsLinux())
            scheme.RegisterOnLinux(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), IconFile, isInstalled: !isHost);
        else if (OperatingSystem.IsWindows())
            scheme.RegisterOnWindows();
    }

    /// <param name="dataFolder">The player's own, in which the desktop looks for programs.</param>
    /// <param name="icon">A picture file.</param>
    /// <param name="isInstalled">Developers start the game in their checkout, not from a list.</param>
    public void RegisterOnLinux(string dataFolder, string icon, bool isInstalled)
    {
        var file = Path.Combine(dataFolder, "applications", Entry);
        var entry = $"""
            [Desktop Entry]
            Type=Application
            Name=Quillo
            Icon={icon.Replace("\\", @"\\", StringComparison.Ordinal)}
            Categories=Game;
            StartupWMClass=Quillo
            NoDisplay={(isInstalled ? "false" : "true")}
            MimeType=x-scheme-handler/{DesktopLinks.Scheme};
            Exec={string.Join(' ', command.Select(Quote))} %u

            """;
        try
        {
            if (File.Exists(file) && File.ReadAllText(file) == entry)
                return;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, entry);
            run("xdg-mime", ["default", Entry, "x-scheme-handler/" + DesktopLinks.Scheme]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The game can be played without it, and tries again the next time.
        }
    }

    public void RegisterOnWindows()
    {
        run("reg", ["add", WindowsKey, "/ve", "/d", "URL:Quillo", "/f"]);
        run("reg", ["add", WindowsKey, "/v", "URL Protocol", "/d", "", "/f"]);
        run("reg", ["add", WindowsKey + @"\shell\open\command", "/ve", "/d", $"{string.Join(' ', command.Select(static part => $"\"{part}\""))} \"%1\"", "/f"]);
    }

    /// <summary>As the desktop reads it: some signs mean something there, and a percent sign stands for the link.</summary>
    private static string Quote(string part)
    {
        foreach (var sign in new[] { "\\", "\"", "`", "$" })
            part = part.Replace(sign, "\\" + sign, StringComparison.Ordinal);

        // The file has escapes of its own, which are read first.
        return $"\"{part.Replace("%", "%%", StringComparison.Ordinal).Replace("\\", @"\\", StringComparison.Ordinal)}\"";
    }
}
