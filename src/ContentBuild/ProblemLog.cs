namespace Quillo.ContentBuild;

/// <summary>Prints problems as they turn up, from any thread, and counts them.</summary>
public sealed class ProblemLog(ContentFolders folders, TextWriter target)
{
    private readonly List<Problem> _problems = [];

    public IReadOnlyList<Problem> Problems => _problems;

    public void Add(Problem problem)
    {
        var place = problem.File is null ? "" : folders.Relative(problem.File) + (problem.Line > 0 ? $":{problem.Line}: " : ": ");
        lock (target)
        {
            _problems.Add(problem);
            target.WriteLine(place + problem.Reason);
        }
    }
}
