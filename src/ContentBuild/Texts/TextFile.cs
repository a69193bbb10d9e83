namespace Quillo.ContentBuild.Texts;

/// <summary>
/// Reads files of texts. A key stands on a line of its own, below it the text in each language, set in behind the
/// language's code. Short texts may stand in one line, "key | en | de | ...", in the order of
/// <see cref="Languages"/>. "key = other" gives a key the texts of another one above it. "\n" begins a new line,
/// "#" a remark; quotes around a text keep the blanks at its ends.
/// </summary>
public static class TextFile
{
    public static readonly IReadOnlyList<string> Languages = ["en", "de", "fr", "kr", "jp", "zh", "zht"];

    public static IReadOnlyList<TextEntry> Read(string file)
    {
        var entries = new List<TextEntry>();
        var languages = new Dictionary<string, string>();
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (string.IsNullOrWhiteSpace(line) || line[0] == '#')
                continue;

            if (char.IsWhiteSpace(line[0]))
            {
                AddText(line.TrimStart(), languages, file, number);
                continue;
            }

            var cells = line.Split('|', StringSplitOptions.TrimEntries);
            var names = cells[0].Split(" = ");
            languages = names.Length == 1
                ? Languages.Zip(cells[1..]).ToDictionary(text => text.First, text => Unescape(text.Second))
                : new(Find(names[1], entries, file, number).Languages);
            entries.Add(new TextEntry(names[0].TrimEnd(), languages, file, number));
        }

        return entries;
    }

    private static void AddText(string line, Dictionary<string, string> languages, string file, int number)
    {
        var language = line.Split(' ')[0];
        if (!Languages.Contains(language))
            throw new ContentException($"A text needs its language before it, but there is none \"{language}\"" + Nearest.Of(language, Languages), file, number);
        if (!languages.TryAdd(language, Unescape(line[language.Length..].Trim())))
            throw new ContentException($"The text has \"{language}\" twice.", file, number);
    }

    private static string Unescape(string text)
    {
        var isQuoted = text.Length > 1 && text[0] == '"' && text[^1] == '"';
        return (isQuoted ? text[1..^1] : text).Replace("\\n", "\n");
    }

    private static TextEntry Find(string key, List<TextEntry> entries, string file, int number) =>
        entries.Find(entry => entry.Key == key) ?? throw new ContentException($"There is no text \"{key}\" above.", file, number);
}
