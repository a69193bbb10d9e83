namespace Quillo.Engine.Content;

/// <summary>Somebody named a file outside the folder that is theirs.</summary>
public sealed class UnsafePathException(string name) : IOException($"'{name}' is no name for a file in this folder.");
