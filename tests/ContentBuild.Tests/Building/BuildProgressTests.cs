/*
 * Finishes 50,000 jobs in parallel on one BuildProgress and checks that its log holds one whole
 * line for each.
 */
using Quillo.ContentBuild.Building;

namespace Quillo.ContentBuild.Tests.Building;

public sealed class BuildProgressTests
{
    [Fact]
    public void Jobs_that_end_at_the_same_time_are_all_told()
    {
        using var log = new StringWriter();
        var progress = new BuildProgress(log, total: 1);
        var jobs = Enumerable.Range(0, 50_000).Select(static number => $"job {number}").ToList();
        Parallel.ForEach(jobs, job => progress.Finish(job, TimeSpan.Zero));
        // Threads finish in any order, so both lists are sorted; a lost or mixed line makes them
        // differ.
        Assert.Equal(jobs.Select(static job => $"{job} (0.0 s)").Order(), log.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries).Order());
    }
}
