namespace Quillo.ContentBuild.Checking.Names;

/// <summary>A table that somebody has written.</summary>
/// <param name="Name">What it is called in its file.</param>
/// <param name="Set">What it belongs to: a folder of sheets, or a file. Tables of a set may have names that others have too.</param>
/// <param name="File">Where it stands.</param>
/// <param name="Value">Its rows.</param>
/// <param name="Type">What the game reads it as; null when that is unknown, or of no interest.</param>
internal sealed record WrittenTable(string Name, string Set, string File, Written Value, Type? Type);
