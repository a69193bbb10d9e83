namespace Quillo.Game.Data.Files;

/// <summary>Reads a table from the UTF-8 text of its file; a broken text throws a JSON error.</summary>
public delegate T? TableParser<out T>(ReadOnlySpan<byte> json);
