/*
 * Chooses by the total, which Builder counts as one for each job plus its pictures, how a build is
 * told. Up to ShortBuild, Finish writes a line for each job; above it, Advance shows a percentage,
 * and only if the log is a StatusLine.
 */
using System.Diagnostics;

namespace Quillo.ContentBuild.Building;

/// <summary>Tells what a short build has made, and how far a long one is.</summary>
public sealed class BuildProgress(TextWriter log, int total)
{
    private const int ShortBuild = 20;
    private const string Step = "Building the content";

    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(0.2);

    private readonly Lock _gate = new();
    private int _done;
    private long _lastTold;

    public void Begin()
    {
        if (total > ShortBuild)
            (log as StatusLine)?.Show(Step);
    }

    public void Finish(string job, TimeSpan time)
    {
        if (total > ShortBuild)
            return;
        lock (log)
            log.WriteLine($"{job} ({time.TotalSeconds:0.0} s)");
    }

    public void Advance()
    {
        lock (_gate)
        {
            // Counted before the pause check, so steps that show nothing still raise the next
            // percentage.
            _done++;
            if (total <= ShortBuild || Stopwatch.GetElapsedTime(_lastTold) < Pause)
                return;

            (log as StatusLine)?.Show(Step, $": {Math.Min(_done * 100L / total, 100)} %");
            _lastTold = Stopwatch.GetTimestamp();
        }
    }
}
