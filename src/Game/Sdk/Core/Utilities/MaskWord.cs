using System.Text.RegularExpressions;

namespace Quillo.Game.Sdk.Core.Utilities;

/// <summary>Finds and covers words that nobody should read. Where several begin at one place, the longest counts.</summary>
public sealed class MaskWord
{
    private readonly HashSet<string> _words = new(StringComparer.OrdinalIgnoreCase);
    private Regex? _pattern;

    private Regex Pattern => _pattern ??= new Regex(
        _words.Count > 0 ? string.Join('|', _words.OrderByDescending(static word => word.Length).Select(Regex.Escape)) : "(?!)",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);

    public void SetWord(string word) => SetWords([word]);

    /// <summary>Adds words to those that are known already.</summary>
    public void SetWords(IEnumerable<string> words)
    {
        _words.UnionWith(words.Where(static word => word.Length > 0));
        _pattern = null;
    }

    /// <summary>Whether a text is free of them.</summary>
    public bool Check(string text) => !Pattern.IsMatch(text);

    public string Format(string text, char mask = '*') => Pattern.Replace(text, found => new string(mask, found.Length));
}
