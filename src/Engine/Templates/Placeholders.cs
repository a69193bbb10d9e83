using System.Text;

namespace Quillo.Engine.Templates;

/// <summary>
/// Fills the values of a kit piece into its texts. The generators are built with this file too, so it keeps to what
/// their older framework has.
/// </summary>
internal static class Placeholders
{
    /// <summary>
    /// Fills in the values. "{grade:l=36|m=27|20}" chooses by a value; the last one is for all others. Null when the
    /// text was nothing but a value that was left empty.
    /// </summary>
    public static string? Fill(string text, IReadOnlyDictionary<string, string> values)
    {
        var open = text.IndexOf('{');
        if (open < 0)
            return text;

        var filled = new StringBuilder(text.Length);
        var copied = 0;
        for (; open >= 0; open = text.IndexOf('{', open + 1))
        {
            var close = text.IndexOf('}', open);
            if (close < 0)
                break;
            var colon = text.IndexOf(':', open, close - open);
            var nameEnd = colon < 0 ? close : colon;
            if (!values.TryGetValue(text.Substring(open + 1, nameEnd - open - 1), out var value))
                continue;
            filled.Append(text, copied, open - copied);
            filled.Append(colon < 0 ? value : Choose(value, text.Substring(colon + 1, close - colon - 1)));
            copied = close + 1;
            open = close;
        }

        filled.Append(text, copied, text.Length - copied);
        return filled.Length == 0 ? null : filled.ToString();
    }

    private static string Choose(string value, string choices)
    {
        foreach (var choice in choices.Split('|'))
        {
            var equals = choice.IndexOf('=');
            if (equals < 0)
                return choice;
            if (choice.Substring(0, equals) == value)
                return choice.Substring(equals + 1);
        }

        return "";
    }
}
