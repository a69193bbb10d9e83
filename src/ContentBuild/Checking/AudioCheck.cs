/*
 * Compares the sounds that were built with the names found in templates, films and the game's
 * code, and looks for the music file of each world, map and room. FindMissing reads the files as
 * plain text, line by line, with a pattern for each kind of file, so a name has to match within a
 * single line. FindSilentPlaces takes its places from the tables instead.
 */
using System.Text.RegularExpressions;
using Quillo.ContentBuild.Checking.Tables;
using Quillo.Engine.Content;
using Quillo.Game.Data;
using Quillo.Game.Data.Rows.Home;

namespace Quillo.ContentBuild.Checking;

/// <summary>Finds sounds that templates or code name in vain, and places without music.</summary>
public sealed partial class AudioCheck : ICheck
{
    private const string Constants = "SfxNameConst.cs";

    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        // Without audio sources neither names nor music are checked.
        if (!Directory.Exists(Path.Combine(folders.Source, "audio")))
            return [];

        var built = new FolderAssets(folders.Output);
        // Sounds are known by bare file name in any letter case, without folder or extension.
        var known = built.List("Export/Audios/Sound").Concat(built.List("Audios"))
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        return
        [
            .. FindMissing(Path.Combine(folders.Source, "ui"), "*.xml", _ => InTemplates(), known),
            .. FindMissing(Path.Combine(folders.Source, "films"), "*.json", _ => InFilms(), known),
            .. FindMissing(
                Path.Combine(folders.Root, "src", "Game"),
                "*.cs",
                file => Path.GetFileName(file) == Constants ? InConstants() : InCode(),
                known),
            .. FindSilentPlaces(folders, built),
        ];
    }

    /// <summary>
    /// A value may list several names: "click, ui/open" gives "click" and "ui/open", and the second
    /// is looked up as "open". A name that is repeated on a line is told once.
    /// </summary>
    private static IEnumerable<Problem> FindMissing(string folder, string pattern, Func<string, Regex> names, HashSet<string> known)
    {
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, pattern, SearchOption.AllDirectories) : [];
        return files.SelectMany(file => File.ReadLines(file).Index().SelectMany(line => names(file).Matches(line.Item)
            .SelectMany(match => match.Groups[1].Value.Split(',', StringSplitOptions.TrimEntries))
            .Distinct()
            .Where(name => !known.Contains(name.Split('/')[^1]))
            .Select(name => new Problem($"There is no sound '{name}'.", file, line.Index + 1))));
    }

    /// <summary>
    /// A map with the id 3 needs "Audios/BGM/bgm_map3/bgm_map3.ogg" in the output. What is missing
    /// is reported against music.json, not against the table.
    /// </summary>
    private static IEnumerable<Problem> FindSilentPlaces(ContentFolders folders, FolderAssets built)
    {
        var reader = new TableFileReader(folders);
        var worlds = reader.Read(ContentTables.WorldPath, TableSetJson.Default.WorldTables).Worlds;
        return worlds.Select(world => $"BGM/{world.WorldBGM}/{world.WorldBGM}")
            .Concat(worlds.SelectMany(world => world.MapConfigs).Select(map => $"BGM/bgm_map{map.MapId}/bgm_map{map.MapId}"))
            .Concat(reader.ReadRows<TableRoom>().Select(room => $"RoomBGM/Room{room.id}/BGM_guanqiawai"))
            .Where(path => !built.Contains($"Audios/{path}.ogg"))
            .Select(path => new Problem($"No tune is played at '{path}'.", Path.Combine(folders.Source, "audio", "music.json")));
    }

    /// <summary>
    /// Values with braces don't match, so they are not looked up.
    /// </summary>
    [GeneratedRegex("\\b(?:sound|call=\"PlaySound\" text)=\"([^\"{}]+)\"")]
    private static partial Regex InTemplates();

    [GeneratedRegex("\"name\": \"([^\"]+)\"")]
    private static partial Regex InFilms();

    /// <summary>
    /// Only strings that begin with sfx_ or bgm_ are taken for sounds in ordinary code.
    /// </summary>
    [GeneratedRegex("\"((?:sfx|bgm)_[\\w/]+)\"")]
    private static partial Regex InCode();

    /// <summary>
    /// In the file of constants no prefix is needed: each assigned string of letters, digits,
    /// underscores and slashes counts.
    /// </summary>
    [GeneratedRegex("= \"([\\w/]+)\"")]
    private static partial Regex InConstants();
}
