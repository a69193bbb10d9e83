/*
 * Runs the program from command line to exit code, each step returning early when it settles the
 * matter. Parsing and the search for the game's files come first; then the server, level trials
 * and scratch careers, which return before the data folder is taken. What remains holds that
 * folder's lock until it ends, in a window or without one. A command line that cannot be followed
 * gives 2, missing files give 1.
 */
using System.Numerics;
using Quillo.Desktop;
using Quillo.Desktop.Servers;
using Quillo.Engine;
using Quillo.Engine.Audio;
using Quillo.Engine.Hosting;
using Quillo.Game.DevTools;

// Nothing here awaits: the rest would run on another thread, on which macOS opens no window.
ParentConsole.Attach();
// Looked for before parsing, so that help also appears beside options that would be refused.
if (args.Contains("--help"))
{
    Console.WriteLine(LaunchOptions.Usage);
    return 0;
}

LaunchOptions options;
try
{
    options = LaunchOptions.Parse(args);
}
catch (FormatException mistake)
{
    Console.Error.WriteLine($"{mistake.Message} --help lists all options.");
    return 2;
}

if (GameFiles.Find(options) is not { } files)
{
    const string Message = "The game's files are missing. Please install it again; in a checkout, ./play builds them.";
    Console.Error.WriteLine(Message);
    if (!options.IsDriven)
        WindowHost.ShowMessage("Quillo", Message);
    return 1;
}

if (options.ServeFolder is { } state)
    return SharedServer.RunAsync(state, options, files).GetAwaiter().GetResult();

if (options is { LevelTries: > 0 } or { CareerDays: > 0 } && !GameFiles.HasContent(files.Content))
{
    Console.Error.WriteLine("--levels and --career need all of the game's content in one folder, as ./play builds it in a checkout.");
    return 2;
}

if (options.LevelTries > 0)
{
    LevelReport.Write(files.All, options.LevelTries, options.Restaurant, options.Hand, Console.Out);
    return 0;
}

if (options is { CareerDays: > 0, IsDataFolderChosen: false })
    return CareerRun.RunInScratch(options, files);

// Null means that another game keeps the folder; Call has then set the exit code.
using var folder = DataFolderLock.Take(options.DataFolder) ?? OtherGame.Call(options, () => SystemMessage.Show("&key.UI_files_held", options, files));
if (folder is null)
    return Environment.ExitCode;

if (options.CareerDays > 0)
    return CareerRun.Run(options, files);

// Opened only under the lock, because a new log erases the old one, which another game might still
// be writing.
using var log = new LogFile(options.DataFolder);
var stage = new StageOptions
{
    Assets = files.Source,
    Audio = options.Headless ? null : Task.Run(() => AudioOutput.Open(log.Write)),
    ScreenSize = new Vector2(options.Size.Width, options.Size.Height),
    Seed = options.Seed ?? Environment.TickCount,
};
return options.Headless ? HeadlessGame.Run(options, files, stage, log) : WindowGame.Run(options, files, stage, log);
