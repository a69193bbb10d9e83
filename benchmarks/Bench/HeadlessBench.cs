using System.Diagnostics;
using Quillo.Engine;
using Quillo.Engine.Hosting;
using Quillo.Engine.Timing;

namespace Quillo.Bench;

/// <summary>How many game seconds one core plays in a second when nobody looks.</summary>
internal static class HeadlessBench
{
    private const int Frames = 60 * 600;

    public static double Run()
    {
        using var host = new HeadlessHost(new StageOptions { Assets = new BusyScene(), Seed = 1 });
        BusyScene.Make(host.Stage);
        host.Run(Frames / 4);
        var watch = Stopwatch.StartNew();
        host.Run(Frames);
        return Frames * GameClock.FrameSeconds / watch.Elapsed.TotalSeconds;
    }
}
