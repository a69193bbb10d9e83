using System.Text.RegularExpressions;

namespace Quillo.Game.Sdk.Core;

/// <summary>Finds and covers words that nobody should read. Where several begin at one place, the longest counts.</summary>
public sealed class MaskWord
{
    private readonly Regex _words;

    public MaskWord(IEnumerable<string> words)
    {
        var longestFirst = words.Where(word => word.Length > 0).OrderByDescending(word => word.Length).Select(Regex.Escape).ToList();
        _words = new Regex(
            longestFirst.Count > 0 ? string.Join('|', longestFirst) : "(?!)",
            RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }

    /// <summary>Whether a text is free of them.</summary>
    public bool Check(string text) => !_words.IsMatch(text);

    public string Format(string text, char mask = '*') => _words.Replace(text, found => new string(mask, found.Length));
}
