/*
 * Checks the built texts of all languages against English, then looks through templates and game
 * code for keys that English lacks. Faults are first collected with the path of their built table.
 * Locate then moves each to the line in the source texts where its key stands, or leaves it to the
 * reader when there is none. A fault carries the key in its Table and the language in its Row.
 */
using System.Text.RegularExpressions;
using Quillo.ContentBuild.Checking.Tables;
using Quillo.ContentBuild.Texts;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rules;

namespace Quillo.ContentBuild.Checking.Texts;

/// <summary>Finds texts that a language lacks, that lead nowhere, or that something asks for in vain.</summary>
public sealed partial class TextsCheck : ICheck
{
    /// <summary>
    /// A language code completes both paths, as in "locale_en".
    /// </summary>
    private const string Main = "Configs/Cooking/LocaleConfig/locale_";
    private const string Loading = "Export/Configs/LocaleConfig/locale_loading_";

    /// <summary>Code puts the keys of the tips together, so they are found in no file.</summary>
    private static readonly string[] Tips = [.. Enumerable.Range(1, GameTextUtils.Tips).Select(number => $"UI_tips_text{number}")];

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        if (!Directory.Exists(Path.Combine(folders.Source, "texts")))
            return [];

        var reader = new TableFileReader(folders);
        var english = new HashSet<string>();
        var faults = new List<(string Table, TableFault Fault)>();
        // Keys of both sets of tables are joined, because a template or code may ask for a text of
        // either.
        foreach (var path in new[] { Main, Loading })
            english.UnionWith(CheckLanguages(reader, path, faults).Keys);
        faults.AddRange(Tips.Except(english).Select(static key => (Loading + "en", new TableFault(key, "en", "the text is missing"))));
        // Locate comes first because it may still add problems to the reader.
        return [.. Locate(faults, folders, reader), .. reader.Problems, .. FindMissingKeys(folders, english)];
    }

    /// <summary>Holds all languages against English, whose texts are returned.</summary>
    private static Dictionary<string, string> CheckLanguages(TableFileReader reader, string path, List<(string Table, TableFault Fault)> faults)
    {
        var english = new Dictionary<string, string>();
        foreach (var code in LocalizationManager.SupportedLocale)
        {
            var texts = new Dictionary<string, string>();
            foreach (var row in reader.Read(path + code, TableSetJson.Default.ListLocaleItemConfig))
            {
                // The first text of a repeated key stays and is the one checked further.
                if (!texts.TryAdd(row.Key, row.Value))
                    faults.Add((path + code, new TableFault(row.Key, code, "the key is taken twice")));
            }
            // The first language that has texts becomes the measure for itself and all after it,
            // so the order of SupportedLocale matters: English has to lead.
            if (english.Count == 0)
                english = texts;
            faults.AddRange(Check(texts, english).Select(fault => (path + code, new TableFault(fault.Key, code, fault.Reason))));
        }
        return english;
    }

    /// <summary>Names the line that somebody has to mend; what stands in no file of texts is in the built table alone.</summary>
    private static List<Problem> Locate(List<(string Table, TableFault Fault)> faults, ContentFolders folders, TableFileReader reader)
    {
        if (faults.Count == 0)
            return [];
        var entries = FilesIn(Path.Combine(folders.Source, "texts"), "*.texts").SelectMany(TextFile.Read).ToLookup(static entry => entry.Key);
        var located = new List<Problem>();
        foreach (var (table, fault) in faults)
        {
            // Of several entries with the key, the one read last is named; for a key taken twice
            // that is a repetition, not the first use.
            if (entries[fault.Table].LastOrDefault() is { } entry)
                located.Add(new Problem($"{fault}", entry.File, entry.Line));
            else
                reader.Add(table, [fault]);
        }

        return located;
    }

    private static IEnumerable<(string Key, string Reason)> Check(Dictionary<string, string> texts, Dictionary<string, string> english)
    {
        foreach (var key in english.Keys.Except(texts.Keys))
            yield return (key, "the text is missing");
        foreach (var key in texts.Keys.Except(english.Keys))
            yield return (key, "English has no such text");
        foreach (var (key, text) in texts)
        {
            if (text.Trim().Length == 0)
                yield return (key, "the text is empty");
            // A key that English lacks is compared with its own text and so passes here, having
            // been reported above.
            if (Placeholders().Count(text) != Placeholders().Count(english.GetValueOrDefault(key, text)))
                yield return (key, "it must hold as many %s as the English text");
            if (FindBrokenReference(key, texts, []) is { } reason)
                yield return (key, reason);
        }
    }

    /// <summary>
    /// Follows references depth first and returns the first thing wrong, or null. The set holds the
    /// keys on the way down to this one, so with a → b → a the second "a" can't be added and the
    /// loop is reported instead of followed forever. A text that merely leads to a broken one is
    /// reported too.
    /// </summary>
    private static string? FindBrokenReference(string key, Dictionary<string, string> texts, HashSet<string> above)
    {
        if (!texts.TryGetValue(key, out var text))
            return $"it refers to '{key}', which is missing";
        if (!above.Add(key))
            return "it refers to itself";
        var reason = References().Matches(text)
            .Select(match => FindBrokenReference(match.Groups[1].Value, texts, above))
            .FirstOrDefault(reason => reason is not null);
        // Only the way down may count: a text that holds %{a} twice meets "a" again without any
        // loop.
        above.Remove(key);
        return reason;
    }

    /// <summary>Templates and code name a text as "&amp;key." and its key, as tables do.</summary>
    private static IEnumerable<Problem> FindMissingKeys(ContentFolders folders, HashSet<string> known)
    {
        IEnumerable<string> files =
        [
            .. FilesIn(Path.Combine(folders.Source, "ui"), "*.xml"),
            .. FilesIn(Path.Combine(folders.Root, "src", "Game"), "*.cs"),
        ];
        // Index counts from 0 and lines from 1. A key asked for twice in one line is reported
        // once, in two lines twice.
        return files.SelectMany(file => File.ReadLines(file).Index().SelectMany(line => KeysAskedFor().Matches(line.Item)
            .Select(match => match.Groups[1].Value)
            .Distinct()
            .Where(key => !known.Contains(key))
            .Select(key => new Problem($"There is no text '{key}'.", file, line.Index + 1))));
    }

    /// <summary>
    /// A folder that does not exist counts as empty.
    /// </summary>
    private static string[] FilesIn(string folder, string pattern) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, pattern, SearchOption.AllDirectories) : [];

    [GeneratedRegex("%[sS]")]
    private static partial Regex Placeholders();

    /// <summary>
    /// The lazy match ends at the nearest brace, so "%{a} %{b}" gives a and b, not one long key.
    /// </summary>
    [GeneratedRegex("%{(.+?)}")]
    private static partial Regex References();

    /// <summary>A whole quoted key: one that code puts together is not checked.</summary>
    [GeneratedRegex("\"&(?:amp;)?key\\.([^\"{}*]+)\"")]
    private static partial Regex KeysAskedFor();
}
