namespace Quillo.ContentBuild;

/// <summary>Prints problems as they turn up, from any thread, and keeps them. What many jobs stumble over is told once.</summary>
public sealed class ProblemLog(ContentFolders folders, TextWriter target)
{
    private readonly List<Problem> _problems = [];

    public bool IsEmpty => _problems.Count == 0;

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

    /// <summary>Where one thing is wrong, others often are because of it: a line of which something has been told is passed over.</summary>
    public void AddNews(IEnumerable<Problem> problems)
    {
        var lines = _problems.Where(static problem => problem.Line > 0).Select(static problem => (problem.File, problem.Line)).ToHashSet();
        foreach (var problem in problems.Where(problem => !lines.Contains((problem.File, problem.Line))))
            Add(problem);
    }
}
