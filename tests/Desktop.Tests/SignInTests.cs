/*
 * Plays signing in from start to end by running the program without a window, each time with a
 * script of taps. Play writes the script, runs the game and returns what it printed; a script that
 * can not be followed shows as an exit code other than 0. Runs within one test share a data
 * folder, so a later run finds the player as the earlier one left them.
 */
using System.Diagnostics;

namespace Quillo.Desktop.Tests;

/// <summary>The program itself, played by a script.</summary>
public sealed class SignInTests : IDisposable
{
    /// <summary>
    /// Ends with a line break, so that a test can put its own taps right behind it.
    /// </summary>
    private const string WayHome = "until Login/PlayButton 100000\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 100000\nsign-in\n";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("sign-in");

    public void Dispose() => _folder.Delete(recursive: true);

    /// <summary>
    /// The answer must be all that the game prints. The offline case taps nobody and only waits.
    /// </summary>
    [Theory]
    [InlineData("until People/ada\nwait 30\ntap People/ada\nwait 100", "", "signed in")]
    [InlineData("until People/ada\nwait 30\ntap Panel/Title/close\nwait 100", "", "not now")]
    [InlineData("wait 100", "--offline", "not signed in")]
    public void A_player_signs_in_or_does_not_want_to_or_can_not(string taps, string option, string answer) =>
        Assert.Equal(answer, Play($"{WayHome}{taps}", option));

    /// <summary>
    /// The server is taken offline before the first try, which must end in Root/Failed. After
    /// "server none" the same taps must lead into the game.
    /// </summary>
    [Fact]
    public void The_front_offers_an_account_again_when_the_first_try_fails() => Assert.Empty(Play("""
        until Login/SaveProgressButton 100000
        wait 90
        server offline
        tap Login/SaveProgressButton
        wait 60
        tap Root/Buttons/FBSignButton
        until People/bruno
        wait 30
        tap People/bruno
        until Root/Failed 100000
        wait 60
        server none
        tap Root/Buttons/FBSignButton
        until People/bruno
        wait 30
        tap People/bruno
        until UIDecorationMain/PlayButton 100000
        """));

    [Fact]
    public void Whoever_was_away_for_long_signs_in_again_and_finds_the_neighbours()
    {
        // This run only leaves a signed-in player in the data folder for the next one.
        Play($"{WayHome}until People/ada\nwait 30\ntap People/ada\nwait 100");
        Play("""
            until Login/PlayButton 100000
            tap Login/PlayButton
            until UIDecorationMain/PlayButton 100000
            open Common/InviteBackground own
            until notice/Title/close 100000
            wait 60
            tap notice/Title/close
            wait 60
            tap LayoutButton/LoginButton
            until People/ada 100000
            wait 60
            tap People/ada
            until LayoutButton/SendallButton 100000
            """, $"--clock {DateTime.UtcNow.AddDays(70):yyyy-MM-dd}T09:00:00Z");
    }

    /// <summary>
    /// The second part is put between "until" and " 100000". In the second case it holds several
    /// commands, and the number completes its last one, "until Image/Everybody".
    /// </summary>
    [Theory]
    [InlineData("open Common/FBMailBox own\nwait 60\ntap FBMailBox/FriendButton\nwait 30\ntap FBMailBox/FBButton", "FBMailBoxItem(Clone)/Row/Button")]
    [InlineData("set 1003 0\nopen Common/BuyEnergy\nwait 60\ntap UI/AskButton", "LayoutButton/SendallButton 100000\nwait 60\ntap LayoutButton/SendallButton\nuntil Image/Everybody")]
    public void Whoever_wants_something_from_neighbours_gets_to_them_by_signing_in(string wish, string neighbours) => Assert.Empty(Play($"""
        until Login/PlayButton 100000
        tap Login/PlayButton
        until UIDecorationMain/PlayButton 100000
        {wish}
        wait 60
        tap FBLoginFirst/FirstButton
        until People/ada 100000
        wait 30
        tap People/ada
        until Done/GoButton 100000
        wait 60
        tap Done/GoButton
        until BtnGroup/ConfirmButton 100000
        wait 90
        tap BtnGroup/ConfirmButton
        until {neighbours} 100000
        """));

    /// <summary>
    /// The option is split at blanks: "--clock" and its time become two arguments, and an empty
    /// option adds none. A value with a blank in it can not be passed this way.
    /// </summary>
    private string Play(string commands, string option = "")
    {
        var script = Path.Combine(_folder.FullName, "script");
        File.WriteAllText(script, commands + "\nquit");
        string[] options = ["--headless", "--data", _folder.FullName, "--drive", script, .. option.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(LaunchOptions).Assembly.Location, .. options]) { RedirectStandardOutput = true })!;
        // Read to the end before waiting for the exit, as the game could block on a full pipe.
        var output = game.StandardOutput.ReadToEnd().Trim();
        game.WaitForExit();
        Assert.True(game.ExitCode == 0, output);
        return output;
    }
}
