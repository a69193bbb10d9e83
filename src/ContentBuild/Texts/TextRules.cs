/*
 * Goes through the texts of all files at once, since a key may be repeated in another file, and
 * yields a problem for each breach while the caller enumerates.
 */
namespace Quillo.ContentBuild.Texts;

/// <summary>What must hold for all texts together.</summary>
public static class TextRules
{
    private const string Placeholder = "%s";

    /// <summary>In the order in which the game loads them; the first one is what the others are translated from.</summary>
    public static readonly IReadOnlyList<string> Languages = ["en", "de", "fr", "kr", "jp", "zh", "zht"];

    public static IEnumerable<Problem> Check(IReadOnlyCollection<TextEntry> entries)
    {
        // The first entry of a key passes; three with the same key give two problems.
        foreach (var twin in entries.GroupBy(entry => entry.Key).SelectMany(group => group.Skip(1)))
            yield return Tell(twin, "is there twice");

        foreach (var entry in entries)
        {
            // An empty text counts as a missing one.
            foreach (var language in Languages.Where(language => entry.Languages.GetValueOrDefault(language, "").Length == 0))
                yield return Tell(entry, $"has no text in \"{language}\"");
            foreach (var language in entry.Languages.Keys.Except(Languages))
                yield return Tell(entry, $"has a text in \"{language}\", which the game does not speak");

            // Without a text in the first language 0 is expected, so each translation with a
            // placeholder is reported as well.
            var expected = CountPlaceholders(entry.Languages.GetValueOrDefault(Languages[0], ""));
            foreach (var (language, _) in entry.Languages.Where(text => CountPlaceholders(text.Value) != expected))
                yield return Tell(entry, $"has another number of {Placeholder} in \"{language}\" than in \"{Languages[0]}\"");
        }
    }

    /// <summary>
    /// Splitting gives one piece more than there are placeholders: "%s of %s" falls into three, so
    /// 2.
    /// </summary>
    private static int CountPlaceholders(string text) => text.Split(Placeholder).Length - 1;

    private static Problem Tell(TextEntry entry, string reason) => new($"\"{entry.Key}\" {reason}.", entry.File, entry.Line);
}
