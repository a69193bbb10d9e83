namespace Quillo.ContentBuild;

/// <summary>Prints problems as they turn up, from any thread, and keeps them. What many jobs stumble over is told once.</summary>
public sealed class ProblemLog(ContentFolders folders, TextWriter target)
{
    private readonly List<Problem> _problems = [];

    public IReadOnlyList<Problem> Problems => _problems;

    public void Add(Problem problem)
    {
        var place = problem.File is null ? "" : folders.Relative(problem.File) + (problem.Line > 0 ? $":{problem.Line}: " : ": ");
        lock (target)
        {
            if (_problems.Contains(problem))
                return;

            _problems.Add(problem);
            target.WriteLine(place + problem.Reason);
        }
    }
}
