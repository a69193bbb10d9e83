using System.Text;

namespace Quillo.Game.Data.Languages;

/// <summary>
/// Finds where phrases end in a language that writes without blanks, so that no line ends within a word. The table gives
/// points to each group of up to three characters around a place; enough of them make an end.
/// </summary>
public sealed class PhraseModel(PhraseTable table)
{
    private const char PhraseEnd = '\u200B';
    private const string ColorEnd = "</color>";

    private const string Numerals = "一二两兩三四五六七八九十百半几幾每第";
    private const string Measures = "个個次关關位颗顆枚张張份件条條只隻把面口段道层層座排天年页頁名人つ块塊台支杯圈级級步种種波场場间間下";

    // The groups by their names in the table: where each begins, counted from the place in question, and its length.
    private static readonly (string Name, int Start, int Length)[] Groups =
    [
        ("UW1", -3, 1), ("UW2", -2, 1), ("UW3", -1, 1), ("UW4", 0, 1), ("UW5", 1, 1), ("UW6", 2, 1),
        ("BW1", -2, 2), ("BW2", -1, 2), ("BW3", 0, 2),
        ("TW1", -3, 3), ("TW2", -2, 3), ("TW3", -1, 3), ("TW4", 0, 3),
    ];

    private readonly int _enough = table.Points.Values.Sum(static group => group.Values.Sum());
    private readonly ILookup<char, string> _words = table.Words.ToLookup(static word => word[0]);

    /// <summary>Puts a blank without width behind each phrase.</summary>
    public string Mark(string text)
    {
        var marked = new StringBuilder();
        var wordEnd = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (i > 0 && i >= wordEnd && (IsEnd(text, i) || IsBehindName(text, i)))
                marked.Append(PhraseEnd);
            wordEnd = Math.Max(wordEnd, i + LongestWordAt(text, i));
            marked.Append(text[i]);
        }

        return marked.ToString();
    }

    private int LongestWordAt(string text, int place) => _words[text[place]]
        .Where(word => string.CompareOrdinal(text, place, word, 0, word.Length) == 0)
        .Select(static word => word.Length)
        .DefaultIfEmpty()
        .Max();

    /// <summary>A dot parts foreign names, and what people are stands behind them: "キャプテン・アクビ", "パールおばあちゃん".</summary>
    private bool IsBehindName(string text, int place) =>
        text[place - 1] == '・' || (IsKatakana(text[place - 1]) && !IsKatakana(text[place]) && LongestWordAt(text, place) > 0);

    private static bool IsKatakana(char letter) => letter is >= 'ァ' and <= 'ヿ';

    /// <summary>Between two Latin letters may be a tag, a placeholder or a word with rules of its own.</summary>
    private bool IsEnd(string text, int place) =>
        !(char.IsAscii(text[place - 1]) && char.IsAscii(text[place]))
        && !IsCounted(text, place)
        && 2 * Groups.Sum(group => Points(text, place, group.Name, group.Start, group.Length)) > _enough;

    /// <summary>A figure, or the place of one, keeps what it counts.</summary>
    private static bool IsCounted(string text, int place)
    {
        var before = text.AsSpan(0, place);
        if (before.EndsWith(ColorEnd))
            before = before[..^ColorEnd.Length];
        return before is [.., '第']
            || (before is [.., (>= '0' and <= '9') or '}'] or [.., '%', 's'] && char.IsLetter(text[place]))
            || (before is [.., var last] && Numerals.Contains(last) && Measures.Contains(text[place]));
    }

    private int Points(string text, int place, string group, int start, int length)
    {
        var first = Math.Max(place + start, 0);
        var last = Math.Min(place + start + length, text.Length);
        return first < last && table.Points.TryGetValue(group, out var points) ? points.GetValueOrDefault(text[first..last]) : 0;
    }
}
