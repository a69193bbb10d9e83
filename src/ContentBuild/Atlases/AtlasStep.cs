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
            yield break;

        var packages = new PackageFolder(folders);
        var cache = new SpriteCache(folders, packages);
        var code = Fingerprint.OfCode("Sprites/", "../Engine/Content/AtlasFile", "../Engine/Content/AtlasPage", "../Engine/Content/SpriteRecord");
        foreach (var group in Directory.EnumerateDirectories(art))
        {
            foreach (var folder in Directory.EnumerateDirectories(group))
            {
                var files = new AtlasSource(folder);
                if (files.All.Count == 0)
                    continue;

                var name = Path.GetFileName(folder);
                var path = $"SpriteAtlas/{Path.GetFileName(group)}/{name}/{name}.atlas";
                yield return new BuildJob(path, [.. files.All, packages.LockFile], output => new AtlasBuilder(cache, output).Build(files, path))
                {
                    Settings = code,
                };
            }
        }
    }
}
