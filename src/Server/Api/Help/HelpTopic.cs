namespace Quillo.Server.Api.Help;

/// <summary>Something that players ask.</summary>
/// <param name="Words">By which the question is known, in small letters and in all languages.</param>
/// <param name="Texts">What the helper says to it, by language.</param>
internal sealed record HelpTopic(IReadOnlyList<string> Words, IReadOnlyDictionary<string, string> Texts)
{
    private const char FirstSign = '\u2E80';

    /// <summary>How many of the words stand in a text. Letters only count from the beginning of a word, so that "cat" is not in "located".</summary>
    public int CountWords(string text) => Words.Count(word => IsIn(text, word));

    private static bool IsIn(string text, string word)
    {
        for (var place = text.IndexOf(word, StringComparison.Ordinal); place >= 0; place = text.IndexOf(word, place + 1, StringComparison.Ordinal))
        {
            if (place == 0 || word[0] >= FirstSign || !char.IsLetter(text[place - 1]))
                return true;
        }

        return false;
    }
}
