namespace Quillo.ContentBuild;

/// <summary>One thing that is wrong with the content.</summary>
/// <param name="Reason">What is wrong, in a sentence.</param>
/// <param name="File">The full path of the file to mend.</param>
/// <param name="Line">The line in it, from 1 on; 0 when there is none.</param>
public sealed record Problem(string Reason, string? File = null, int Line = 0);
