using System.IO.Enumeration;
using System.Text.Json;

namespace Quillo.ContentBuild.Bundles;

/// <summary>
/// How the built content is given out, from "bundles.json". Paths may hold "*" for any text; letter case does not count.
/// </summary>
/// <param name="Version">Names the content on the server, and for players.</param>
/// <param name="VersionCode">Of the program: each has a manifest of its own on the server.</param>
/// <param name="EngineVersion">A new first number tells installed programs that old bundles can't be read any more.</param>
/// <param name="BuiltIn">Files that are there before any bundle is.</param>
/// <param name="Groups">The first one that takes a folder has it.</param>
/// <param name="Downloaded">Folders that do not ship with the program, but are downloaded when they are needed.</param>
public sealed record BundleRules(
    string Version,
    string VersionCode,
    string EngineVersion,
    IReadOnlyList<string> BuiltIn,
    IReadOnlyList<BundleRules.Group> Groups,
    IReadOnlyList<string> Downloaded)
{
    public const string FileName = "bundles.json";

    public static BundleRules Read(ContentFolders folders)
    {
        var file = Path.Combine(folders.Source, FileName);
        try
        {
            return JsonSerializer.Deserialize<BundleRules>(File.ReadAllBytes(file), new JsonSerializerOptions { RespectRequiredConstructorParameters = true })!;
        }
        catch (JsonException error)
        {
            throw new ContentException(error.Message, file, (int)(error.LineNumber ?? -1) + 1);
        }
    }

    public bool IsBuiltIn(string file) => Matches(BuiltIn, file);

    public bool IsShipped(string folder) => !Matches(Downloaded, folder);

    public Group GroupOf(string folder) =>
        Groups.FirstOrDefault(group => Matches(group.Folders, folder))
        ?? throw new ContentException($"No group of {FileName} takes the folder '{folder}'.");

    private static bool Matches(IEnumerable<string> patterns, string path) =>
        patterns.Any(pattern => FileSystemName.MatchesSimpleExpression(pattern, path, ignoreCase: true));

    /// <param name="Name">As the game asks for it.</param>
    /// <param name="Folders">What belongs to it.</param>
    /// <param name="IsUpdatedWhole">The game brings all of it up to date at each start; else only what it needs.</param>
    public sealed record Group(string Name, IReadOnlyList<string> Folders, bool IsUpdatedWhole = false);
}
