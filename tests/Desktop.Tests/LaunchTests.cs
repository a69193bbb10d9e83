/*
 * Starts the program with wrong options and expects a single line on the error stream and exit
 * code 2.
 */
using System.Diagnostics;

namespace Quillo.Desktop.Tests;

public sealed class LaunchTests
{
    [Theory]
    [InlineData("--seed 99999999999", "'99999999999' is not a whole number, or too large.")]
    [InlineData("--levels many", "'many' is not a whole number, or too large.")]
    [InlineData("--career --hand 1,6", "'1,6' is not a number of seconds such as 1.6.")]
    [InlineData("--headless --drive no/such/script", "There is no 'no/such/script'.")]
    [InlineData("--content no/such/folder", "There is no 'no/such/folder'.")]
    [InlineData("--clock 9999-12-31T23:59:59Z", "'9999-12-31T23:59:59Z' is not a time such as 2026-05-01T09:00:00Z.")]
    [InlineData("--size 0x5", "'0x5' is not a size such as 1920x1080.")]
    [InlineData("--data", "'--data' needs a value.")]
    [InlineData("--data ", "'--data' needs a value.")]
    [InlineData("--content .", "There is no built content in '.'.")]
    public void A_wrong_option_is_told_in_one_line(string options, string mistake)
    {
        var program = typeof(LaunchOptions).Assembly.Location;
        // Split keeps empty parts, so "--data " passes an empty value after the option, while
        // "--data" passes none. Both must be told in the same way.
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, .. options.Split(' ')]) { RedirectStandardError = true })!;
        // The stream is read to its end before waiting for the exit, as a program blocked on a
        // full pipe would never end. Comparing the whole output also rules out a stack trace.
        Assert.Equal($"{mistake} --help lists all options.", game.StandardError.ReadToEnd().Trim());
        game.WaitForExit();
        Assert.Equal(2, game.ExitCode);
    }
}
