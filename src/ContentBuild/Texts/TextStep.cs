using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Tables;
using Quillo.Game.Data;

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
        yield return new BuildJob(
            "Texts",
            [.. files, .. Directory.Exists(models) ? Directory.GetFiles(models) : []],
            output => Write(output, [.. files.Order(StringComparer.Ordinal).SelectMany(TextFile.Read)], models));
    }

    private static void Write(JobOutput output, IReadOnlyCollection<TextEntry> entries, string models)
    {
        var byStart = entries.ToLookup(entry => Path.GetFileName(entry.File) == StartFile);
        foreach (var language in TextFile.Languages)
        {
            var phrases = PhraseModel.Read(Path.Combine(models, language + ".json"));
            Write(output, $"Export/Configs/LocaleConfig/locale_loading_{language}.json", byStart[true], language, phrases);
            Write(output, $"Configs/Cooking/LocaleConfig/locale_{language}.json", byStart[false], language, phrases);
        }
    }

    private static void Write(JobOutput output, string file, IEnumerable<TextEntry> entries, string language, PhraseModel? phrases) =>
        TableJson.Write(output.Create(file), entries
            .Where(entry => entry.Languages.ContainsKey(language))
            .Select(entry => new LocaleItemConfig { Key = entry.Key, Value = phrases?.Mark(entry.Languages[language]) ?? entry.Languages[language] }));
}
