using System.Text.RegularExpressions;
using Quillo.ContentBuild.Texts;

namespace Quillo.ContentBuild.Checking.Texts;

/// <summary>Finds texts that nothing asks for, neither by the whole key nor by a beginning that code completes.</summary>
public sealed partial class UnusedTextsCheck : ICheck
{
    private static readonly string[] Askers = [".cs", ".json", ".srt", ".xml"];

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        var texts = Path.Combine(folders.Source, "texts");
        if (!Directory.Exists(texts))
            return [];

        string[] places = [Path.Combine(folders.Root, "src"), Path.Combine(folders.Source, "ui"), folders.Output];
        var names = places
            .Where(Directory.Exists)
            .SelectMany(static place => Directory.EnumerateFiles(place, "*", SearchOption.AllDirectories))
            .Where(static file => Askers.Contains(Path.GetExtension(file)) && !file.Contains("LocaleConfig"))
            .AsParallel()
            .SelectMany(static file => Names().Matches(File.ReadAllText(file)).Select(static name => name.Value))
            .ToHashSet();
        var beginnings = names.Where(static name => name[^1] is '{' or '"').Select(static name => name[..^1]).ToList();
        return Directory.EnumerateFiles(texts, "*.texts")
            .SelectMany(TextFile.Read)
            .Where(text => !text.Key.Split(' ').All(names.Contains) && !beginnings.Exists(start => text.Key.StartsWith(start, StringComparison.Ordinal)))
            .Select(static text => new Problem($"Nothing asks for the text '{text.Key}'.", text.File, text.Line));
    }

    /// <summary>With the sign behind it when the rest is added there, as in "UI_tip_{number}" and "UI_tip_" + number.</summary>
    [GeneratedRegex(@"[\w-]{4,}(?:\{|(?<=_)"")?")]
    private static partial Regex Names();
}
