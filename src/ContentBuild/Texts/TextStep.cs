/*
 * Turns the text files into one table per language for the first screen and one for all the rest.
 * Plan makes a single job with the texts and the phrase models as its inputs; its callback parses
 * the files and hands all entries to Write. For a language with a phrase model, Write also puts
 * out the model's table and has the texts marked with it.
 */
using System.Text.Json;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Tables;
using Quillo.Game.Data.Languages;

namespace Quillo.ContentBuild.Texts;

/// <summary>Builds the texts of each language. Those of "start" come apart, for the first screen needs them alone.</summary>
public sealed class TextStep : IBuildStep
{
    private const string StartFile = "start.texts";

    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var folder = Path.Combine(folders.Source, "texts");
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.texts") : [];
        var models = Path.Combine(folder, "phrases");
        // Parsing waits for the callback, so a mistake in a text file throws there and not while
        // planning. GetFiles promises no order; sorting by ordinal keeps the output the same on
        // every machine.
        yield return new BuildJob(
            "Texts",
            [.. files, .. Directory.Exists(models) ? Directory.GetFiles(models) : []],
            output => Write(output, [.. files.Order(StringComparer.Ordinal).SelectMany(TextFile.Read)], models));
    }

    private static void Write(JobOutput output, IReadOnlyCollection<TextEntry> entries, string models)
    {
        // A lookup gives an empty sequence for an absent key, so both tables are written even when
        // there is no start file.
        var byStart = entries.ToLookup(entry => Path.GetFileName(entry.File) == StartFile);
        foreach (var language in TextFile.Languages)
        {
            // The path has no extension, as ReadPhrases adds two: where the .json exists, the
            // .words must lie beside it, or reading throws.
            var table = ReadPhrases(Path.Combine(models, language));
            if (table is not null)
                TableJson.Write(output.Create($"Configs/Cooking/LocaleConfig/phrases_{language}.json"), table);
            var phrases = table is null ? null : new PhraseModel(table);
            Write(output, $"Export/Configs/LocaleConfig/locale_loading_{language}.json", byStart[true], language, phrases);
            Write(output, $"Configs/Cooking/LocaleConfig/locale_{language}.json", byStart[false], language, phrases);
        }
    }

    /// <summary>The points of a language and its list of whole words; null when there are none, as where words have blanks between them.</summary>
    public static PhraseTable? ReadPhrases(string path) => File.Exists(path + ".json")
        ? new PhraseTable(
            JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, int>>>(File.ReadAllBytes(path + ".json"))!,
            File.ReadAllText(path + ".words").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        : null;

    /// <summary>
    /// An entry without the language is left out of its table, not written with an empty value.
    /// </summary>
    private static void Write(JobOutput output, string file, IEnumerable<TextEntry> entries, string language, PhraseModel? phrases) =>
        TableJson.Write(output.Create(file), entries
            .Where(entry => entry.Languages.ContainsKey(language))
            .Select(entry => new LocaleItemConfig { Key = entry.Key, Value = phrases?.Mark(entry.Languages[language]) ?? entry.Languages[language] }));
}
