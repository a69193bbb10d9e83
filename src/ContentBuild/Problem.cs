namespace Quillo.ContentBuild;

/// <summary>One thing that is wrong with the content.</summary>
/// <param name="Reason">What is wrong, in a sentence.</param>
/// <param name="File">The full path of the file to mend.</param>
/// <param name="Line">The line in it, from 1 on; 0 when there is none.</param>
public sealed record Problem(string Reason, string? File = null, int Line = 0)
{
    /// <summary>Windows takes two separators; with one of them, a file has one name, and its problem is told once.</summary>
    public string? File { get; } = File is null ? null : Path.GetFullPath(File);
}
