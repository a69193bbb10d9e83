/*
 * Lays out a small package cache and the project.assets.json that points into it, then asks two
 * things of the same files. LicencesCheck must complain of the one library that lacks a usable
 * licence, and ProgramLibrary must find the right libraries and compose their notices. Pack writes
 * the nuspec of a package, and Write puts any file beneath the temporary project.
 */
using Quillo.ContentBuild.Checking;
using Quillo.ContentBuild.Packages;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class LicencesCheckTests : IDisposable
{
    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("licences");

    /// <summary>"Own" brings its licence and a notice, "Named" only says which one it has, "Secret" nothing, and nobody gets "Tool".</summary>
    [Fact]
    public void Whatever_goes_with_the_program_brings_its_notices()
    {
        Write("content/package.json", """{"dependencies":{}}""");
        // Own counts through its native file alone. Tool lists just the marker _._ and Quillo.Game
        // is a project, so neither is a library that needs a notice. The runtime stands in no
        // target: it comes from downloadDependencies, where the range [10.0, 10.0] leads to the
        // folder 10.0. Backslashes in the cache path become slashes, since JSON would read them as
        // escapes.
        Write("src/Desktop/obj/project.assets.json", """
            {
              "packageFolders": {"CACHE/": {}},
              "targets": {"net10.0": {}, "net10.0/linux-x64": {
                "Own/1.0": {"type": "package", "native": {"own.so": {}}},
                "Named/1.0": {"type": "package", "runtime": {"lib/Named.dll": {}}},
                "Secret/1.0": {"type": "package", "runtime": {"lib/Secret.dll": {}}},
                "Tool/1.0": {"type": "package", "runtime": {"lib/_._": {}}},
                "Quillo.Game/1.0": {"type": "project", "runtime": {"Quillo.Game.dll": {}}}}},
              "libraries": {"Own/1.0": {"path": "own/1.0"}, "Named/1.0": {"path": "named/1.0"}, "Secret/1.0": {"path": "secret/1.0"}, "Tool/1.0": {"path": "tool/1.0"}},
              "project": {"frameworks": {"net10.0": {"downloadDependencies": [{"name": "NET.Runtime.linux-x64", "version": "[10.0, 10.0]"}]}}}
            }
            """.Replace("CACHE", Path.Combine(_project.FullName, "cache").Replace('\\', '/'), StringComparison.Ordinal));
        Pack("own", "<license type=\"file\">LICENSE</license>");
        Write("cache/own/1.0/LICENSE", "do as you like");
        Write("cache/own/1.0/THIRD-PARTY-NOTICES.txt", "made by others");
        Pack("named", "<license type=\"expression\">MIT</license><copyright>Copyright Nora</copyright>");
        Pack("secret", "<license type=\"expression\">SECRET</license>");
        Pack("net.runtime.linux-x64", "", "10.0");
        Write("cache/net.runtime.linux-x64/10.0/LICENSE.TXT", "of the runtime");

        var folders = ContentFolders.Find(_project.FullName);
        Assert.Contains("The library Secret", Assert.Single(new LicencesCheck().Run(folders)).Reason);
        var notices = ProgramLibrary.FindAll(folders)!.ToDictionary(static library => library.Name, static library => library.FindNotice());
        // The order is fixed, with an empty line between the parts: name and version, licence,
        // notices of others.
        Assert.Equal("Own 1.0\n\ndo as you like\n\nmade by others\n", notices["Own"]);
        Assert.StartsWith("Named 1.0\n\nCopyright Nora\n\nPermission is hereby granted", notices["Named"]);
        Assert.Contains("of the runtime", notices["NET.Runtime.linux-x64"]);
        // Own, Named, Secret and the runtime make four: Secret is still listed, although the check
        // complains of it.
        Assert.Equal(4, notices.Count);
    }

    public void Dispose() => _project.Delete(recursive: true);

    private void Pack(string name, string facts, string version = "1.0") =>
        Write($"cache/{name}/{version}/{name}.nuspec", $"<package xmlns=\"any\"><metadata><version>{version}</version><authors>Ada</authors>{facts}</metadata></package>");

    private void Write(string path, string text)
    {
        var file = Path.Combine(_project.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
