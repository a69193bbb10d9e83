namespace Quillo.ContentBuild.Checking.Names;

/// <summary>A table that somebody has written.</summary>
/// <param name="Name">What it is called in its file.</param>
/// <param name="Set">What it belongs to: a folder of sheets, or a file. Tables of a set may have names that others have too.</param>
/// <param name="File">Where it stands.</param>
/// <param name="Value">Its rows.</param>
/// <param name="Column">How the game reads it; null for one that is only there to be named.</param>
internal sealed record WrittenTable(string Name, string Set, string File, Written Value, Column? Column);
