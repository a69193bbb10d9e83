using System.Text;
using System.Text.Json;

namespace Quillo.ContentBuild.Texts;

/// <summary>
/// Finds where phrases end in a language that writes without blanks, so that no line ends within a word. The model gives
/// points to each group of up to three characters around a place; enough of them make an end.
/// </summary>
public sealed class PhraseModel
{
    private const char PhraseEnd = '\u200B';

    // The groups by their names in the model: where each begins, counted from the place in question, and its length.
    private static readonly (string Name, int Start, int Length)[] Groups =
    [
        ("UW1", -3, 1), ("UW2", -2, 1), ("UW3", -1, 1), ("UW4", 0, 1), ("UW5", 1, 1), ("UW6", 2, 1),
        ("BW1", -2, 2), ("BW2", -1, 2), ("BW3", 0, 2),
        ("TW1", -3, 3), ("TW2", -2, 3), ("TW3", -1, 3), ("TW4", 0, 3),
    ];

    private readonly Dictionary<string, Dictionary<string, int>> _points;
    private readonly int _enough;

    private PhraseModel(Dictionary<string, Dictionary<string, int>> points)
    {
        _points = points;
        _enough = points.Values.Sum(static group => group.Values.Sum());
    }

    /// <summary>The model of a file; null when there is none, as for languages with blanks.</summary>
    public static PhraseModel? Read(string file) => File.Exists(file)
        ? new PhraseModel(JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, int>>>(File.ReadAllBytes(file))!)
        : null;

    /// <summary>Puts a blank without width behind each phrase.</summary>
    public string Mark(string text)
    {
        var marked = new StringBuilder();
        for (var i = 0; i < text.Length; i++)
        {
            if (i > 0 && IsEnd(text, i))
                marked.Append(PhraseEnd);
            marked.Append(text[i]);
        }

        return marked.ToString();
    }

    /// <summary>Between two Latin letters may be a tag, a placeholder or a word with rules of its own.</summary>
    private bool IsEnd(string text, int place) =>
        !(char.IsAscii(text[place - 1]) && char.IsAscii(text[place]))
        && 2 * Groups.Sum(group => Points(text, place, group.Name, group.Start, group.Length)) > _enough;

    private int Points(string text, int place, string group, int start, int length)
    {
        var first = Math.Max(place + start, 0);
        var last = Math.Min(place + start + length, text.Length);
        return first < last && _points.TryGetValue(group, out var points) ? points.GetValueOrDefault(text[first..last]) : 0;
    }
}
