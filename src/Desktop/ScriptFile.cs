using System.Globalization;
using Quillo.Desktop.Servers;
using Quillo.Engine.Driving;
using Quillo.Game.DevTools;
using Quillo.Game.Level.Robot;

namespace Quillo.Desktop;

internal static class ScriptFile
{
    /// <summary>
    /// From the front of the restaurant to the home, where windows open. Frames fly by while the game reads its files,
    /// hence the patience.
    /// </summary>
    private const string WayHome =
        "until Login/PlayButton 100000\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 100000\n";

    /// <summary>Players get the pictures of events when these come.</summary>
    private const string GetPictures = "download spriteatlas\n";

    /// <summary>The script that the command line asks for, if any.</summary>
    public static DriveScript? Load(LaunchOptions options)
    {
        var script = options switch
        {
            { DriveFile: LaunchOptions.Typed } => new DriveScript("typed", Console.In) { IsTyped = true, GoesOnMeanwhile = !options.Headless },
            { DriveFile: { } file } => new DriveScript(file, File.ReadAllText(file)),
            { SheetFolder: { } folder } => new DriveScript("--sheet", $"{WayHome}{(options.ContentFolder is null ? GetPictures : "")}gift\nreach 2061\nset 1001 12450\nset 1002 320\nset 1003 4\nset 1004 5\nsheet {folder}\nquit"),
            { CareerDays: > 0 and var days } => new DriveScript("--career", $"until AgreeButton 100000\ntap AgreeButton\ncareer {days}{WriteHand(options.Hand)}\nquit"),
            _ => null,
        };
        return script is null ? null : WithCommands(script);
    }

    private static string WriteHand(PlayerHand? hand) => hand is null ? "" : string.Create(
        CultureInfo.InvariantCulture, $" {hand.SecondsPerTap * 100:0} {hand.TapsPerSlip} {hand.LossesPerUpgrade}");

    /// <summary>Gives a script all that the game adds.</summary>
    public static DriveScript WithCommands(DriveScript script)
    {
        GameCommands.AddTo(script);
        ServerCommands.AddTo(script);
        return script;
    }

    /// <summary>Tells what went wrong; the result is the program's exit code.</summary>
    public static int Report(DriveScript script)
    {
        if (script.Failure is null)
            return 0;
        Console.Error.WriteLine(script.Failure);
        return 1;
    }
}
