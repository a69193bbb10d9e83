using System.Diagnostics;

namespace Quillo.Desktop.Tests;

/// <summary>The program itself, played by a script.</summary>
public sealed class SignInTests : IDisposable
{
    private const string WayHome = "until Login/PlayButton 100000\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 100000\nsign-in\n";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("sign-in");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData("until People/ada\nwait 30\ntap People/ada\nwait 100", "", "signed in")]
    [InlineData("until People/ada\nwait 30\ntap Panel/Title/close\nwait 100", "", "not now")]
    [InlineData("wait 100", "--offline", "not signed in")]
    public void A_player_signs_in_or_does_not_want_to_or_can_not(string taps, string option, string answer)
    {
        var script = Path.Combine(_folder.FullName, "script");
        File.WriteAllText(script, $"{WayHome}{taps}\nquit");
        string[] options = ["--headless", "--data", _folder.FullName, "--drive", script, .. option.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(LaunchOptions).Assembly.Location, .. options]) { RedirectStandardOutput = true })!;
        Assert.Equal(answer, game.StandardOutput.ReadToEnd().Trim());
        game.WaitForExit();
        Assert.Equal(0, game.ExitCode);
    }
}
