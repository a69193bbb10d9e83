/*
 * Runs the program twice on one data folder: the first run gets a link and quits before the login,
 * and the second must show the coupon after it. Only the folder connects the two runs, so the
 * coupon has to be kept there.
 */
using System.Diagnostics;

namespace Quillo.Desktop.Tests;

/// <summary>Links that open the game.</summary>
public sealed class LinkTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("links");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_coupon_that_comes_before_the_first_login_arrives_after_it()
    {
        // The first game never gets as far as the login.
        Play("until Login/PlayButton 100000", "--server", "offline", "quillo:?route=coupon&couponId=TUNA");
        // No link is passed this time. The coupon's button must appear after the login, and go
        // away once it is tapped.
        Play("""
            until Login/PlayButton 100000
            tap Login/PlayButton
            until Coupon/Button 100000
            wait 60
            tap Coupon/Button
            gone Coupon/Button 1000
            """);
    }

    private void Play(string commands, params string[] options)
    {
        var script = Path.Combine(_folder.FullName, "script");
        // The script ends with "quit", or the game would go on running and the wait below would
        // not end.
        File.WriteAllText(script, commands + "\nquit");
        string[] all = [typeof(LaunchOptions).Assembly.Location, "--headless", "--data", _folder.FullName, "--drive", script, .. options];
        using var game = Process.Start(new ProcessStartInfo("dotnet", all) { RedirectStandardError = true })!;
        var mistakes = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.True(game.ExitCode == 0, mistakes);
    }
}
