using System.Diagnostics;
using Quillo.Engine.Content;
using Quillo.Engine.Hosting;
using Quillo.Game.Activities.Endless;
using Quillo.Game.DevTools;
using Quillo.Game.Level.Host;
using Quillo.Game.States;

namespace Quillo.Bench;

/// <summary>Whether an endless evening stays as light as it began.</summary>
internal static class EveningBench
{
    private const int Minute = 60 * 60;
    private const int MinutesOfPlay = 60;
    private const int Evenings = 5;

    /// <summary>
    /// What a frame of the last minute of an hour costs, over one of the first minute. Other programs only ever make a
    /// minute longer, so that the shortest of several evenings count.
    /// </summary>
    public static double Frame()
    {
        // Code that has just been compiled would flatter the last minute.
        Play();
        var evenings = Enumerable.Range(0, Evenings).Select(static _ => Play()).ToList();
        return evenings.Min(static evening => evening.Last) / evenings.Min(static evening => evening.First);
    }

    /// <summary>What an evening keeps in memory after an hour, over what it kept after ten minutes.</summary>
    public static double Memory()
    {
        using var host = Begin();
        host.Run(10 * Minute);
        var early = GC.GetTotalMemory(forceFullCollection: true);
        host.Run((MinutesOfPlay - 10) * Minute);
        return (double)GC.GetTotalMemory(forceFullCollection: true) / early;
    }

    private static HeadlessHost Begin() => new LevelTrial(new FolderAssets(Checkout.Content)).StartEvening(seed: 1, LevelTrial.QuickHand);

    private static (double First, double Last) Play()
    {
        using var host = Begin();
        var first = Take(host);
        host.Run((MinutesOfPlay - 2) * Minute);
        var last = Take(host);
        return Main.Game.GetTinyGame().LvCollection!.GameUICtr is EndlessGameUIController { Waves: > 0, IsGameEnd: false }
            ? (first, last)
            : throw new InvalidOperationException("The evening has ended before its time.");
    }

    private static double Take(HeadlessHost host)
    {
        var began = Stopwatch.GetTimestamp();
        host.Run(Minute);
        return Stopwatch.GetElapsedTime(began).TotalSeconds;
    }
}
