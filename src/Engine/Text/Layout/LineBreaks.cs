namespace Quillo.Engine.Text.Layout;

/// <summary>Where a line may end. Words stay whole; ideographs and kana may part, but for their punctuation.</summary>
internal static class LineBreaks
{
    public const int Newline = '\n';

    private const string NeverFirst =
        "!%),.:;?]}¢°’”‰′″℃、。々〉》」』】〕〗ゝゞーァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ・ヽヾ！％），．：；？］｝～…—";

    private const string NeverLast = "([{£¥‘“〈《「『【〔〖（［｛￥＄";

    public static bool IsAllowed(int before, int after)
    {
        if (after is ' ' or Newline)
            return false;
        if (before is ' ' or '\t' or '\u3000' or '\u200B')
            return true;
        if (before == '-')
            return !IsDigit(after);
        if (!IsIdeograph(before) && !IsIdeograph(after))
            return false;
        return !Holds(NeverFirst, after) && !Holds(NeverLast, before);
    }

    private static bool IsDigit(int code) => code is >= '0' and <= '9';

    /// <summary>Han, kana and their full-width signs; Korean parts at its spaces.</summary>
    private static bool IsIdeograph(int code) =>
        code is (>= 0x2E80 and <= 0xA4CF and not (>= 0x3130 and <= 0x318F)) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFFEF) or >= 0x20000;

    private static bool Holds(string characters, int code) => code <= char.MaxValue && characters.Contains((char)code);
}
