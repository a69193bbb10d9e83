using System.Collections.Concurrent;
using System.Diagnostics;

namespace Quillo.ContentBuild.Building;

/// <summary>Runs the jobs whose inputs have changed, and removes what no job makes any more.</summary>
public sealed class Builder(ContentFolders folders, IReadOnlyList<IBuildStep> steps, TextWriter log)
{
    private readonly ConcurrentDictionary<string, string> _fileHashes = [];

    /// <summary>What the build has told. Checks that follow go on with it, so that nothing is told twice.</summary>
    public ProblemLog Problems { get; } = new(folders, log);

    /// <summary>All files are there, though some may be those of an earlier build.</summary>
    public bool IsComplete { get; private set; } = true;

    /// <returns>Whether all content is sound.</returns>
    public static bool Run(ContentFolders folders, TextWriter log) => new Builder(folders, BuildSteps.All, log).Run();

    /// <returns>Whether all content is sound.</returns>
    public bool Run()
    {
        using var turn = FileLock.Wait(folders.Output);
        var record = new BuildRecord(folders.Output);
        var oldFiles = record.Files.ToList();

        var jobs = steps.SelectMany(PlanStep).ToList();
        var changed = jobs
            .AsParallel()
            .Select(planned => (planned.Job, Fingerprint: FingerprintOf(planned)))
            .Where(planned => !IsUpToDate(planned.Job, planned.Fingerprint, record))
            .OrderByDescending(planned => planned.Job.Pictures)
            .ToList();
        var progress = new BuildProgress(log, changed.Sum(planned => planned.Job.Pictures + 1));
        progress.Begin();
        Parallel.ForEach(
            Partitioner.Create(changed, EnumerablePartitionerOptions.NoBuffering),
            planned => Make(planned.Job, planned.Fingerprint, record, progress));

        record.KeepOnly(jobs.Select(planned => planned.Job.Name));
        var stale = oldFiles.Except(record.Files).ToList();
        foreach (var file in stale)
            File.Delete(Path.Combine(folders.Output, file));
        if (changed.Count > 0 || stale.Count > 0)
            record.Save();
        return Problems.IsEmpty;
    }

    private IEnumerable<(BuildJob Job, string Code)> PlanStep(IBuildStep step)
    {
        var code = Fingerprint.OfCode(step.GetType().Namespace!.Split('.')[^1] + "/");
        return step.Plan(folders).Select(job => (job, code));
    }

    private string FingerprintOf((BuildJob Job, string Code) planned)
    {
        var inputs = planned.Job.Inputs
            .Order(StringComparer.Ordinal)
            .Select(file => folders.Relative(file) + " " + _fileHashes.GetOrAdd(file, Fingerprint.OfFile));
        return Fingerprint.OfText(string.Join('\n', [planned.Code, planned.Job.Settings, .. inputs]));
    }

    private bool IsUpToDate(BuildJob job, string fingerprint, BuildRecord record) =>
        record.Find(job.Name) is { } earlier
        && earlier.Fingerprint == fingerprint
        && earlier.Files.All(file => File.Exists(Path.Combine(folders.Output, file)));

    private void Make(BuildJob job, string fingerprint, BuildRecord record, BuildProgress progress)
    {
        var clock = Stopwatch.StartNew();
        var output = new JobOutput(folders.Output, Problems, progress);
        try
        {
            job.Run(output);
            output.Publish();
            record.Set(job.Name, new BuildRecord.Entry(output.IsSound ? fingerprint : "", output.Files));
            progress.Finish(job.Name, clock.Elapsed);
        }
        catch (Exception failure)
        {
            // Whatever is wrong with one thing, all others are made, and the game may start with an earlier one.
            output.Discard();
            output.Report((failure as ContentException)?.Problem ?? new Problem($"{job.Name} can't be made: {failure}"));
            var earlier = record.Find(job.Name)?.Files ?? [];
            IsComplete &= earlier.Count > 0;
            record.Set(job.Name, new BuildRecord.Entry("", earlier));
        }
        finally
        {
            progress.Advance();
        }
    }
}
