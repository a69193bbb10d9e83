using Quillo.Engine.Content;

namespace Quillo.ContentBuild.Building;

/// <summary>What a job makes: files, and messages about what it could not make.</summary>
public sealed class JobOutput(string folder, ProblemLog problems, BuildProgress progress)
{
    private const string Unfinished = ".new";

    private readonly List<string> _files = [];
    private int _problemCount;

    public IReadOnlyList<string> Files => _files;

    public bool IsSound => _problemCount == 0;

    /// <summary>Opens a file of the built content for writing. It appears under its name when the job is done.</summary>
    public Stream Create(string path)
    {
        lock (_files)
            _files.Add(path);
        var file = Path.Combine(folder, path + Unfinished);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return File.Create(file);
    }

    /// <summary>Says that one picture more of the job is drawn.</summary>
    public void CountPicture() => progress.Advance();

    /// <summary>Tells of something broken that the job can leave out. The job runs again in the next build.</summary>
    public void Report(Problem problem)
    {
        Interlocked.Increment(ref _problemCount);
        problems.Add(problem);
    }

    internal void Publish()
    {
        foreach (var file in _files)
            FilePlace.Take(Path.Combine(folder, file + Unfinished), Path.Combine(folder, file));
    }

    internal void Discard()
    {
        foreach (var file in _files)
            File.Delete(Path.Combine(folder, file + Unfinished));
    }
}
