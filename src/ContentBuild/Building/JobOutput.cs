using Quillo.Engine.Content;

namespace Quillo.ContentBuild.Building;

/// <summary>What a job makes: files, and messages about what it could not make.</summary>
public sealed class JobOutput(string folder, ProblemLog problems, BuildProgress progress)
{
    private const string Unfinished = ".new";

    private readonly List<string> _files = [];
    private readonly List<Stream> _written = [];

    public IReadOnlyList<string> Files => _files;

    /// <summary>Otherwise the job runs again in the next build.</summary>
    public bool IsSound { get; private set; } = true;

    /// <summary>Opens a file of the built content for writing. It appears under its name when the job is done.</summary>
    public Stream Create(string path)
    {
        var name = Path.Combine(folder, path + Unfinished);
        Directory.CreateDirectory(Path.GetDirectoryName(name)!);
        var file = File.Create(name);
        lock (_files)
        {
            _files.Add(path);
            _written.Add(file);
        }

        return file;
    }

    /// <summary>Says that one picture more of the job is drawn.</summary>
    public void CountPicture() => progress.Advance();

    /// <summary>Tells of something broken that the job can leave out.</summary>
    public void Report(Problem problem)
    {
        Doubt();
        problems.Add(problem);
    }

    /// <summary>For what may be right or wrong by the next build, though no input changes.</summary>
    public void Doubt() => IsSound = false;

    internal void Publish()
    {
        foreach (var file in _files)
            FilePlace.Take(Path.Combine(folder, file + Unfinished), Path.Combine(folder, file));
    }

    internal void Discard()
    {
        // A job that fails may leave some open, which Windows does not delete.
        foreach (var file in _written)
            file.Dispose();
        foreach (var file in _files)
            File.Delete(Path.Combine(folder, file + Unfinished));
    }
}
