using System.Collections.Concurrent;
using Quillo.Engine.Content;

namespace Quillo.Game.Data.Files;

/// <summary>
/// Keeps what was read from table files, so that a text is parsed once. Games that run side by side may share one
/// of these; nobody changes the rows that come from here.
/// </summary>
public sealed class ParsedTables
{
    private readonly ConcurrentDictionary<string, ParsedFile> _files = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The parsed file, or null when there is none or it is empty.</summary>
    public T? Read<T>(IAssetSource assets, string path, TableParser<T> parse)
        where T : class
    {
        var text = ReadText(assets, path);
        if (text.Length == 0)
            return null;

        // A download may have replaced the file since.
        var fresh = new ParsedFile(text, new Lazy<object?>(() => parse(text)));
        var file = _files.AddOrUpdate(path, fresh, (_, known) => known.Text.AsSpan().SequenceEqual(text) ? known : fresh);
        return (T?)file.Table.Value;
    }

    private static byte[] ReadText(IAssetSource assets, string path)
    {
        using var stream = assets.Open(path);
        if (stream is null)
            return [];
        using var text = new MemoryStream(stream.CanSeek ? (int)stream.Length : 0);
        stream.CopyTo(text);
        return text.ToArray();
    }

    private sealed record ParsedFile(byte[] Text, Lazy<object?> Table);
}
