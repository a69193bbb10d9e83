/*
 * Registers the game as the opener of its links in a temporary folder, and checks the entry
 * written and the commands run.
 */
namespace Quillo.Desktop.Tests;

public sealed class LinkSchemeTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("scheme");
    private readonly List<string> _runs = [];

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void The_desktop_learns_once_which_game_opens_links()
    {
        Register("/opt/100% fun/$HOME/Quillo.dll");
        Register("/opt/100% fun/$HOME/Quillo.dll");
        Assert.Equal(["xdg-mime default quillo-links.desktop x-scheme-handler/quillo"], _runs);
        var entry = File.ReadAllLines(Path.Combine(_folder.FullName, "applications", "quillo-links.desktop"));
        // A percent sign is doubled, and the dollar sign gets two backslashes because both the
        // entry and the quoted argument are unescaped. The desktop puts the link in place of %u.
        Assert.Contains("""Exec="dotnet" "/opt/100%% fun/\\$HOME/Quillo.dll" %u""", entry);

        // It was moved.
        Register("/games/Quillo.dll");
        Assert.Equal(2, _runs.Count);
    }

    /// <summary>
    /// The command is only recorded and reported as successful, so the tests leave the real desktop
    /// alone.
    /// </summary>
    private void Register(string program) => new LinkScheme(["dotnet", program], (name, arguments) =>
    {
        _runs.Add($"{name} {string.Join(' ', arguments)}");
        return true;
    }).RegisterOnLinux(_folder.FullName, "/games/quillo.png", isInstalled: true);
}
