namespace Quillo.ContentBuild.Building;

/// <summary>
/// Work that turns some input files into some output files. It is done only when an input, the settings or the
/// step's own code have changed since the last time.
/// </summary>
/// <param name="Name">Names the job in the list of what was built; no two jobs share one.</param>
/// <param name="Inputs">Full paths of all files that have a say in the result.</param>
/// <param name="Run">Does the work. Jobs run side by side.</param>
public sealed record BuildJob(string Name, IReadOnlyCollection<string> Inputs, Action<JobOutput> Run)
{
    /// <summary>Whatever else the result depends on.</summary>
    public string Settings { get; init; } = "";

    /// <summary>How many pictures it draws, which is what takes time.</summary>
    public int Pictures { get; init; }
}
