namespace Quillo.Engine.Text.Layout;

/// <summary>
/// Where a line may end. Words stay whole; ideographs and kana may part, but for their punctuation. Where a text marks the
/// ends of its phrases, they part only there as long as the phrases fit.
/// </summary>
internal static class LineBreaks
{
    public const int Newline = '\n';

    /// <summary>A blank without width.</summary>
    public const int PhraseEnd = '\u200B';

    private const string NeverFirst =
        "!%),.:;?]}¢°’”‰′″℃、。々〉》」』】〕〗ゝゞーァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ・ヽヾ゛゜ㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ〜〟！％），．：；？］｝～｠…—‥‐–‼⁇⁈⁉»";

    /// <summary>They stay with the word or figure before them, although there is a blank between.</summary>
    private const string NeverAfterBlank = "!?:;»%€！？";

    private const string NeverLast = "([{£¥‘“〈《「『【〔〖〝（［｛｟￥＄«";

    public static bool IsAllowed(int before, int after)
    {
        if (after is ' ' or Newline or PhraseEnd)
            return false;
        if (before is ' ' or '\t' or '\u3000')
            return !Holds(NeverAfterBlank, after);
        if (before == PhraseEnd)
            return !Holds(NeverFirst, after);
        if (before == '-')
            return !IsDigit(after);
        if (!IsIdeograph(before) && !IsIdeograph(after))
            return false;
        if (IsDigit(before) || (before == '第' && IsDigit(after)))
            return false;
        return !Holds(NeverFirst, after) && !Holds(NeverLast, before);
    }

    /// <summary>Whether a line must not even begin with it where a word is too long for its line.</summary>
    public static bool IsNeverFirst(int code) => Holds(NeverFirst, code);

    /// <summary>Whether a break there leaves a phrase in two parts.</summary>
    public static bool IsInPhrase(int before, int after) => before != PhraseEnd && (IsIdeograph(before) || IsIdeograph(after));

    private static bool IsDigit(int code) => code is >= '0' and <= '9';

    /// <summary>Han, kana and their full-width signs; Korean parts at its spaces.</summary>
    private static bool IsIdeograph(int code) =>
        code is (>= 0x2E80 and <= 0xA4CF and not (>= 0x3130 and <= 0x318F)) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF) or >= 0x20000;

    private static bool Holds(string characters, int code) => code <= char.MaxValue && characters.Contains((char)code);
}
