/*
 * Runs the chosen measures one after another, each in a child process that is this same program
 * with --only and a name. The child takes the measurement and prints the line; the parent only
 * waits and adds up exit codes. So 0 means that every chosen measure gave a figure.
 */
using System.Diagnostics;
using System.Globalization;
using Quillo.Bench;

// The goal is text to be printed beside the figure. Nothing here compares the two, so a missed
// goal does not change the exit code.
var measures = new Measure[]
{
    new("frame", "at most 1.5", FrameBench.Frame),
    new("allocation", "0", FrameBench.Allocation),
    new("batches", "at most 12", FrameBench.Batches),
    new("level-frame", "at most 1.5", LevelBench.Frame),
    new("level-allocation", "0", LevelBench.Allocation),
    new("home-frame", "at most 1.5", HomeBench.Frame),
    new("home-allocation", "0", HomeBench.Allocation),
    new("level-speed", "at least 500", LevelBench.Speed),
    new("endless-frame", "at most 1.1", EveningBench.Frame),
    new("endless-memory", "at most 1.1", EveningBench.Memory),
    new("longest-frame", "at most 1.5", PlayBench.LongestFrame),
    new("window-frame", "at most 3", PlayBench.WindowFrame),
    new("kitchen-memory", "at most 1.2", PlayBench.KitchenMemory),
    new("headless", "at least 300", HeadlessBench.Run),
    new("start", "at most 1.3", StartBench.FirstPicture),
    new("start-loading", "at most 1.5", StartBench.Loading),
    new("bundle", "at most 2", BundleBench.Open),
    new("bundle-memory", "below 1", BundleBench.Memory),
    new("tables", "at most 1.5", TablesBench.Run),
    new("save", "at most 1.5", SaveBench.Time),
    new("save-allocation", "0", SaveBench.Allocation),
    new("server", "at least 0.5", ServerBench.Run),
};

if (args is ["--help"])
{
    Console.WriteLine("./bench [NAME...] measures these figures, or those that are named:");
    foreach (var measure in measures)
        Console.WriteLine($"  {measure.Name} ({measure.Goal})");
    return 0;
}

if (args is ["--only", var wanted])
{
    // Here the name must match exactly one measure, unlike the prefixes accepted below.
    var measure = measures.Single(measure => measure.Name == wanted);
    try
    {
        // The invariant culture keeps the decimal point the same on every machine.
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{measure.Name} {measure.Run():0.##} ({measure.Goal})"));
        return 0;
    }
    catch (Exception failure)
    {
        Console.WriteLine($"{measure.Name} could not be measured: {failure}");
        return 1;
    }
}

// Each in a program of its own: a window leaves traces, and warm code flatters whoever comes later.
var failures = 0;
// The hyphen added to both sides makes a name match whole words only: "level" picks level-frame,
// level-allocation and level-speed, "start" also picks start-loading, and "lev" picks nothing.
foreach (var measure in measures.Where(measure => args.Length == 0 || args.Any(name => $"{measure.Name}-".StartsWith(name + "-", StringComparison.Ordinal))))
{
    using var program = Process.Start(Environment.ProcessPath!, [typeof(Measure).Assembly.Location, "--only", measure.Name]);
    program.WaitForExit();
    // A child whose measurement throws returns 1, so the sum grows by one for it.
    failures += program.ExitCode;
}

return failures;
