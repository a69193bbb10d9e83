/*
 * Packs a small built project into bundles and checks what goes to the server, into the package
 * and into an installed program. The constructor writes the settings and the content that
 * Packer.Run reads; tests call Pack, then compare the files and the manifest, and one packs again
 * after a change. Pack must come before Manifest and Installer.Run, which use its output.
 */
using Quillo.ContentBuild.Bundles;
using Quillo.Engine.Content.Bundles;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Manifest;

namespace Quillo.ContentBuild.Tests.Bundles;

public sealed class PackerTests : IDisposable
{
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("pack");
    private readonly ContentFolders _folders;

    public PackerTests()
    {
        // Both groups match the Map atlases, but MapRes stands first and takes them; UI gets the
        // rest.
        Write("content/bundles.json", """
            {
              "Version": "v1_2_3", "VersionCode": "7", "EngineVersion": "2026.1.0",
              "BuiltIn": ["Fonts/*", "UI/Common/Notice.xml"],
              "Groups": [
                { "Name": "MapRes", "Folders": ["*Map*"] },
                { "Name": "UI", "Folders": ["*"], "IsUpdatedWhole": true }
              ],
              "Downloaded": ["SpriteAtlas/Map2Atlas"]
            }
            """);
        Write("artifacts/content/Fonts/font.ttf", "letters");
        Write("artifacts/content/UI/Common/Notice.xml", "<Object/>");
        // Login.xml names its atlases in two ways: alone, and in a list of numbered sprites, where
        // None adds no atlas. Both must show up as dependencies of ui/common.ab.
        Write("artifacts/content/UI/Common/Login.xml", "<Image sprite=\"Map1Atlas/door\"><Clip sprite=\"0:Map2Atlas/a 1:None/b\"/></Image>");
        Write("artifacts/content/SpriteAtlas/Map1Atlas/Map1Atlas.atlas", "pictures");
        Write("artifacts/content/SpriteAtlas/Map2Atlas/Map2Atlas.atlas", "more pictures");
        _folders = ContentFolders.Find(_root.FullName, cache: Path.Combine(_root.FullName, "cache"));
    }

    public void Dispose() => _root.Delete(recursive: true);

    [Fact]
    public void Every_folder_becomes_a_bundle_and_the_package_holds_what_ships()
    {
        Pack();
        // The server has all three bundles; the package lacks map2atlas, which "Downloaded" names.
        Assert.Equal(["spriteatlas/map1atlas.ab", "spriteatlas/map2atlas.ab", "ui/common.ab"], Files("artifacts/server/android/v1_2_3", "*.ab"));
        Assert.Equal(["spriteatlas/map1atlas.ab", "ui/common.ab"], Files("artifacts/package/android", "*"));
        // What "BuiltIn" names lies here as plain files. Notice.xml is also in its bundle, as
        // checked below.
        Assert.Equal(
            ["Fonts/font.ttf", "Settings/AssetConfigController.json", "UI/Common/Notice.xml", "versionfile/Version.txt"],
            Files("artifacts/package/resources", "*"));

        using var bundle = Bundle.Open(Full("artifacts/package/android/ui/common.ab"));
        Assert.Equal(["Login.xml", "Notice.xml"], bundle.FileNames);
        Assert.Equal(["spriteatlas/map1atlas.ab", "spriteatlas/map2atlas.ab"], bundle.Dependencies);

        var manifest = Manifest();
        Assert.Equal(("v1_2_3", "2026.1.0"), (manifest.Version, manifest.EngineVersion));
        Assert.Equal(["MapRes", "UI"], manifest.ResGroups.Keys);
        Assert.True(manifest.ResGroups["UI"].UpdateWholeGroup);
        var info = manifest.Find("UI", "ui/common.ab")!;
        Assert.Equal(AssetUtils.ReadMd5(Full("artifacts/package/android/ui/common.ab")), info.Md5);
    }

    [Fact]
    public void Only_what_changed_is_new_to_the_players()
    {
        Pack();
        var first = Manifest();
        // Nothing has changed, so Pack has nothing to tell and the manifest keeps its id.
        Assert.Equal("", Pack());
        Assert.Equal(first.UniqueID, Manifest().UniqueID);

        Write("artifacts/content/SpriteAtlas/Map1Atlas/Map1Atlas.atlas", "new pictures");
        Pack();
        var second = Manifest();
        Assert.NotEqual(first.UniqueID, second.UniqueID);
        // Looks up each bundle of the first manifest in the second: only the changed atlas has
        // another hash, and ui/common.ab, which depends on it, keeps its own.
        Assert.Equal(
            ["spriteatlas/map1atlas.ab"],
            first.ResGroups.Values.SelectMany(group => group.AssetBundles.Values)
                .Where(bundle => second.Find(bundle.AssetBundleName)!.HashString != bundle.HashString)
                .Select(bundle => bundle.AssetBundleName));
    }

    [Fact]
    public void An_installed_program_has_each_bundle_once()
    {
        Write("LICENSES/font.txt", "free");
        Pack();
        Installer.Run(_folders, Full("program"));
        Assert.Equal(["font.txt"], Files("program/LICENSES", "*"));
        Assert.Equal(["spriteatlas/map1atlas.ab", "ui/common.ab"], Files("program/package/android", "*"));
        // Beside the version file, only the bundle that the package lacks is here, so none lies on
        // the disk twice.
        Assert.Equal(["Version.7.txt", "v1_2_3/spriteatlas/map2atlas.ab"], Files("program/server/android", "*"));
        Assert.Equal(Files("artifacts/package/resources", "*"), Files("program/package/resources", "*"));
    }

    [Fact]
    public void A_group_that_must_be_whole_cannot_hold_back_a_folder()
    {
        Write("artifacts/content/SpriteAtlas/Map2Atlas/Map2Atlas.atlas", "more pictures");
        // With MapRes matching nothing, Map2Atlas falls to UI, which is updated whole, while
        // "Downloaded" still holds it back: the two contradict each other.
        Write("content/bundles.json", File.ReadAllText(Full("content/bundles.json")).Replace("*Map*", "nothing"));
        Assert.Contains("Map2Atlas", Assert.Throws<ContentException>(Pack).Message);
    }

    private string Pack()
    {
        using var log = new StringWriter();
        // The log becomes the message when packing fails; a ContentException passes through to the
        // test.
        Assert.True(Packer.Run(_folders, log), log.ToString());
        return log.ToString();
    }

    private VersionInfo Manifest() => VersionInfo.Parse(File.ReadAllText(Full("artifacts/server/android/Version.7.txt")))!;

    /// <summary>
    /// Forward slashes and ordinal order make the lists the same on each platform.
    /// </summary>
    private IEnumerable<string> Files(string folder, string pattern) => Directory
        .EnumerateFiles(Full(folder), pattern, SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(Full(folder), file).Replace('\\', '/'))
        .Order(StringComparer.Ordinal);

    private string Full(string path) => Path.Combine(_root.FullName, path);

    private void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Full(path))!);
        File.WriteAllText(Full(path), text);
    }
}
