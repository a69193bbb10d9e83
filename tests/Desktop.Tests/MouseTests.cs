/*
 * Starts a virtual screen, runs the game in it, and furnishes a room by dragging with a simulated
 * mouse. The game's script leads to the room and prints two places, which the test reads and drags
 * between until the script sees the furniture's button and quits. Screen, game and mouse are
 * separate processes, joined by the display's number and the game's output.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Quillo.Desktop.Tests;

/// <summary>The game in its window, with a mouse that is no piece of hardware, as on a remote desktop.</summary>
public sealed partial class MouseTests : IDisposable
{
    private const string Size = "960x540";

    /// <summary>
    /// How long the game gets to end after one drag before the next is tried.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("mouse");

    public void Dispose() => _folder.Delete(recursive: true);

    [WindowFact]
    public void A_room_can_be_furnished_with_any_mouse()
    {
        var script = Path.Combine(_folder.FullName, "script");
        File.WriteAllText(script, """
            until Login/PlayButton 100000
            tap Login/PlayButton
            until UIDecorationMain/PlayButton 100000
            set 1001 300
            wait 30
            tap CleanButton
            wait 40
            print TouchPointOrigin/MiddleImage
            print BuildInteractableGoup/TargetFrame
            hands
            until FurniturePointButton(Clone)_10101 1200
            quit
            """);
        // With "-displayfd 1" the server picks a free display and writes its number to its output,
        // so that tests running side by side do not collide. Reading that line also waits until
        // the server is ready.
        using var screen = Run("Xvfb", "", "-displayfd", "1", "-screen", "0", Size + "x24", "-nolisten", "tcp");
        try
        {
            var display = ":" + screen.StandardOutput.ReadLine();
            using var game = Run(
                "dotnet",
                display,
                [typeof(LaunchOptions).Assembly.Location, "--size", Size, "--data", _folder.FullName, "--content", Content, "--drive", script]);
            // Errors are read in the background, so that a full pipe can not stall the game while
            // its places are awaited.
            var mistakes = game.StandardError.ReadToEndAsync();
            // The reads run from left to right and must keep the order of the two prints in the
            // script: first where the drag begins, then where it ends.
            var (from, to) = (ReadPlace(game), ReadPlace(game));

            // A busy machine may miss all of it between two frames.
            do
                Drag(display, from, to);
            while (!game.WaitForExit(Patience));
            Assert.True(game.ExitCode == 0, mistakes.Result);
        }
        finally
        {
            // Disposing a process does not end it, so without this the screen would stay behind,
            // after a failed test too.
            screen.Kill();
        }
    }

    private static string Content => GameFiles.Find(new LaunchOptions())!.Content;

    private static void Drag(string display, string[] from, string[] to)
    {
        // The pauses keep moving, pressing and releasing apart, so that the game can see them in
        // different frames.
        using var hand = Run(
            "xdotool", display, ["mousemove", .. from, "sleep", "0.1", "mousedown", "1", "sleep", "0.1", "mousemove", .. to, "sleep", "0.2", "mouseup", "1"]);
        hand.WaitForExit();
    }

    /// <summary>Without anybody who manages windows, that of the game fills a screen of its size.</summary>
    private static string[] ReadPlace(Process game) =>
        Place().Match(game.StandardOutput.ReadLine() ?? "") is { Success: true } found ? [found.Groups[1].Value, found.Groups[2].Value] : ["0", "0"];

    private static Process Run(string program, string display, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = display;
        // With this variable left in place, the window might open on the desktop of whoever runs
        // the test.
        start.Environment.Remove("WAYLAND_DISPLAY");

        // Nobody should hear a test, and others want the processor as well.
        start.Environment["ALSOFT_DRIVERS"] = "null";
        start.Environment["LP_NUM_THREADS"] = "1";
        return Process.Start(start)!;
    }

    /// <summary>
    /// " at 480,270 " gives "480" and "270", which go to xdotool as they are. A line without a
    /// place counts as 0,0.
    /// </summary>
    [GeneratedRegex(@" at (\d+),(\d+) ")]
    private static partial Regex Place();
}
