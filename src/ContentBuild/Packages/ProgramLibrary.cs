using System.Reflection;
using System.Text.Json;
using System.Xml.Linq;

namespace Quillo.ContentBuild.Packages;

/// <summary>A library that goes with the program to its players, or .NET itself, and what its licence wants them to get.</summary>
/// <param name="name">Of its package.</param>
/// <param name="folder">Where that was unpacked.</param>
public sealed class ProgramLibrary(string name, string folder)
{
    private const string Restored = "src/Desktop/obj/project.assets.json";

    /// <summary>What asks for nothing, since nothing of it reaches players.</summary>
    private const string Placeholder = "_._";

    private readonly Lazy<Dictionary<string, XElement>> _facts = new(() => ReadFacts(folder));

    public string Name => name;

    /// <summary>All of them, as the last build or publishing found them; null when there was none yet.</summary>
    public static IReadOnlyList<ProgramLibrary>? FindAll(ContentFolders folders)
    {
        var list = Path.Combine(folders.Root, Restored);
        if (!File.Exists(list))
            return null;
        using var json = JsonDocument.Parse(File.ReadAllBytes(list));
        var caches = json.RootElement.GetProperty("packageFolders").EnumerateObject().Select(static cache => cache.Name).ToArray();
        var paths = json.RootElement.GetProperty("libraries");

        // What was published for a system stands below that system, behind what a checkout runs.
        var libraries = json.RootElement.GetProperty("targets").EnumerateObject().Last().Value.EnumerateObject()
            .Where(static library => library.Value.GetProperty("type").ValueEquals("package") && HasFiles(library.Value))
            .Select(library => (Name: library.Name.Split('/')[0], Path: paths.GetProperty(library.Name).GetProperty("path").GetString()!));
        return [.. libraries.Concat(FindRuntime(json.RootElement)).Select(library => new ProgramLibrary(library.Name, Unpacked(caches, library.Path)))];
    }

    /// <summary>Its own notices, behind its licence; null when the licence is nowhere to be found.</summary>
    public string? FindNotice()
    {
        var own = Directory.EnumerateFiles(folder).Order(StringComparer.Ordinal).Where(static file => IsAbout(file, "licen") || IsAbout(file, "notice")).ToList();
        var parts = own.Select(File.ReadAllText).ToList();
        if (!own.Exists(static file => IsAbout(file, "licen")))
        {
            if (FindText(Fact("license")) is not { } licence)
                return null;
            parts.Insert(0, $"{(Fact("copyright") is { Length: > 0 } holder ? holder : $"Copyright {Fact("authors")}")}\n\n{licence}");
        }

        return string.Join("\n\n", parts.Select(static part => part.ReplaceLineEndings("\n").Trim('\n', '\uFEFF')).Prepend($"{name} {Fact("version")}")) + "\n";
    }

    private static bool HasFiles(JsonElement library) => new[] { "runtime", "native", "runtimeTargets" }.Any(kind =>
        library.TryGetProperty(kind, out var files) && files.EnumerateObject().Any(static file => !file.Name.EndsWith(Placeholder, StringComparison.Ordinal)));

    /// <summary>.NET goes along only with what is published.</summary>
    private static IEnumerable<(string Name, string Path)> FindRuntime(JsonElement restored) =>
        from framework in restored.GetProperty("project").GetProperty("frameworks").EnumerateObject()
        where framework.Value.TryGetProperty("downloadDependencies", out _)
        from package in framework.Value.GetProperty("downloadDependencies").EnumerateArray()
        let name = package.GetProperty("name").GetString()!
        where name.Contains(".Runtime.", StringComparison.Ordinal)
        select (name, $"{name.ToLowerInvariant()}/{package.GetProperty("version").GetString()!.Trim('[', ']').Split(',')[0]}");

    private static string Unpacked(string[] caches, string path) =>
        caches.Select(cache => Path.Combine(cache, path)).FirstOrDefault(Directory.Exists)
        ?? throw new ContentException($"The package {path} is not on this machine any more. Build the program again.");

    private static Dictionary<string, XElement> ReadFacts(string folder) =>
        XDocument.Load(Directory.EnumerateFiles(folder, "*.nuspec").Single()).Root!.Elements().First().Elements()
            .DistinctBy(static element => element.Name.LocalName)
            .ToDictionary(static element => element.Name.LocalName);

    private static bool IsAbout(string file, string word) => Path.GetFileName(file).Contains(word, StringComparison.OrdinalIgnoreCase);

    /// <summary>Packages that only name a well-known licence leave out its text.</summary>
    private static string? FindText(string licence)
    {
        using var text = Assembly.GetExecutingAssembly().GetManifestResourceStream($"Licences/{licence}.txt");
        return text is null ? null : new StreamReader(text).ReadToEnd();
    }

    private string Fact(string fact) => _facts.Value.GetValueOrDefault(fact)?.Value.Trim() ?? "";
}
