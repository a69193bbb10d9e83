/*
 * Plans one build job for each atlas folder, two levels below "art". Planning only reads the lists
 * and finds the files; rendering waits until a job runs. The jobs share one sprite cache and one
 * package folder.
 */
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Packages;
using Quillo.ContentBuild.Sprites;

namespace Quillo.ContentBuild.Atlases;

/// <summary>Packs the drawings of each folder content/art/GROUP/ATLAS into SpriteAtlas/GROUP/ATLAS/ATLAS.atlas.</summary>
public sealed class AtlasStep : IBuildStep
{
    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var art = Path.Combine(folders.Source, "art");
        if (!Directory.Exists(art))
            return [];

        var packages = new PackageFolder(folders);
        var cache = new SpriteCache(folders, packages);
        return Directory.EnumerateDirectories(art)
            .SelectMany(group => Directory.EnumerateDirectories(group))
            .Select(folder => PlanAtlas(folder, packages, cache));
    }

    private static BuildJob PlanAtlas(string folder, PackageFolder packages, SpriteCache cache)
    {
        var name = Path.GetFileName(folder);
        var path = $"SpriteAtlas/{Path.GetFileName(Path.GetDirectoryName(folder))}/{name}/{name}.atlas";
        try
        {
            var source = AtlasSource.Find(folder);
            // The lock file is an input as well, so changed packages count as a change of the
            // atlas, as does the code fingerprint in the settings.
            return new BuildJob(path, [.. source.Files, packages.LockFile], output => new AtlasBuilder(cache, output).Build(source, path))
            {
                Settings = AtlasBuilder.Code,
                Pictures = source.Drawings.Count + source.Options.Emoji.Count,
            };
        }
        catch (ContentException exception)
        {
            // The error is kept until the job runs, so one bad list does not stop the planning of
            // the other atlases.
            return new BuildJob(path, [], _ => throw exception);
        }
    }
}
