/*
 * Plans one job that copies the subtitles and one for each JSON file in the source's "films"
 * folder. A film's job reads its file into a Film, lets FilmTemplate build the XML from that and
 * saves it under UI/Films.
 */
using System.Text.Json;
using Quillo.ContentBuild.Atlases;
using Quillo.ContentBuild.Building;

namespace Quillo.ContentBuild.Films;

/// <summary>Turns each clip of "films" into a template that plays by itself.</summary>
public sealed class FilmStep : IBuildStep
{
    private const string SharedAtlas = "FilmAtlas";

    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var films = Path.Combine(folders.Source, "films");
        if (!Directory.Exists(films))
            yield break;
        var subtitles = Path.Combine(films, "opening.srt");
        yield return new BuildJob("Subtitles", [subtitles], output => Copy(subtitles, output));
        foreach (var file in Directory.GetFiles(films, "*.json"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            // Only the first letter changes: "opening" gives "FilmOpeningAtlas".
            var atlas = $"Film{char.ToUpperInvariant(name[0])}{name[1..]}Atlas";
            var art = Path.Combine(folders.Source, "art", "Home", atlas);
            // The drawings are listed beside the film because Write asks the atlas which sprites
            // it has. The art folder must exist, or GetFiles throws.
            yield return new BuildJob("Film " + name, [file, .. Directory.GetFiles(art)], output => Write(file, name, art, output));
        }
    }

    private static void Copy(string file, JobOutput output)
    {
        using var source = File.OpenRead(file);
        using var target = output.Create("Export/CG/CGSubtitle.srt");
        source.CopyTo(target);
    }

    private static void Write(string file, string name, string art, JobOutput output)
    {
        var source = AtlasSource.Find(art);
        var own = source.Drawings.Select(Path.GetFileNameWithoutExtension).Concat(source.Options.Emoji.Keys).ToHashSet();
        // A name that is neither a drawing nor an emoji of the film's own atlas goes to the shared
        // one.
        var template = new FilmTemplate(name, sprite => $"{(own.Contains(sprite) ? Path.GetFileName(art) : SharedAtlas)}/{sprite}");
        using var target = output.Create($"UI/Films/{name}.xml");
        template.Make(Read(file)).Save(target);
    }

    private static Film Read(string file)
    {
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllBytes(file), FilmJson.Default.Film)!;
        }
        catch (JsonException error)
        {
            throw new ContentException(error.Message, file, (int)(error.LineNumber ?? -1) + 1);
        }
    }
}
