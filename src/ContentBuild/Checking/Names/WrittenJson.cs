/*
 * Turns a JSON file into a tree of Written values that remember their lines, so that later
 * problems can point at them. Read loads the bytes, and its private overload descends by recursion
 * while LineCounter turns byte offsets into lines. Malformed JSON ends in a ContentException with
 * the file and line.
 */
using System.Text;
using System.Text.Json;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>Reads JSON that people write, with the line of each value.</summary>
internal static class WrittenJson
{
    private static readonly JsonReaderOptions Format = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public static Written Read(string file)
    {
        var json = File.ReadAllBytes(file);
        var reader = new Utf8JsonReader(json, Format);
        try
        {
            // A new reader stands before the first token, and the overload expects to stand on
            // one.
            reader.Read();
            return Read(ref reader, new LineCounter(json));
        }
        catch (JsonException exception)
        {
            // The exception counts lines from 0; without a number the result is 0.
            throw new ContentException(exception.Message, file, (int)(exception.LineNumber ?? -1) + 1);
        }
    }

    /// <summary>
    /// Returns with the reader on the last token of the value, so the caller's next Read moves past
    /// it. The reader is a struct and goes by reference, or that progress would be lost.
    /// </summary>
    private static Written Read(ref Utf8JsonReader reader, LineCounter lines)
    {
        var line = lines.At((int)reader.TokenStartIndex);
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var members = new List<(string, int, Written)>();
                while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
                {
                    var (name, at) = (reader.GetString()!, lines.At((int)reader.TokenStartIndex));
                    reader.Read();
                    members.Add((name, at, Read(ref reader, lines)));
                }

                return new Written(line) { Members = members };
            case JsonTokenType.StartArray:
                var items = new List<Written>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                    items.Add(Read(ref reader, lines));
                return new Written(line) { Items = items };
            case JsonTokenType.String:
                return new Written(line) { Text = reader.GetString() };
            default:
                // Numbers, true, false and null keep their spelling, so null becomes the text
                // "null".
                return new Written(line) { Text = Encoding.UTF8.GetString(reader.ValueSpan) };
        }
    }

    /// <summary>Where the lines of a text begin.</summary>
    private sealed class LineCounter
    {
        private readonly List<int> _ends = [];

        public LineCounter(ReadOnlySpan<byte> text)
        {
            for (var at = 0; at < text.Length; at++)
            {
                if (text[at] == '\n')
                    _ends.Add(at);
            }
        }

        public int At(int place) => ~_ends.BinarySearch(place) + 1;
    }
}
