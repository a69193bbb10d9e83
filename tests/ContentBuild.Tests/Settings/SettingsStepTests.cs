/*
 * Writes settings as JSON into a temporary project, builds them with SettingsStep alone and reads
 * the result through the game's own classes. Build returns an empty text on success and the log on
 * failure, so both tests can compare a plain string. Each instance has its own root, with the
 * cache inside it, so no run can reuse results of another.
 */
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Settings;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.ContentBuild.Tests.Settings;

public sealed class SettingsStepTests : IDisposable
{
    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("settings");

    public void Dispose() => _root.Delete(recursive: true);

    [Fact]
    public void The_game_reads_what_was_built_and_nobody_else_reads_what_is_enciphered()
    {
        Write("ConfigurationController", """{ "Version": "RELEASE", "SettingsKey": "sixteen letters!", "Release": { "APIServerURL": "https://api" } }""");
        Write("enciphered/Plugins", """{ "ads": "unit 7" }""");
        Assert.Equal("", Build());
        // The word stands in the source, so finding it here would mean that the file was written
        // in plain text.
        Assert.DoesNotContain("unit", File.ReadAllText(Path.Combine(_root.FullName, "artifacts/content/Settings/Plugins.txt")));

        // The settings are read from the assets of the stage, so it has to stand before the first
        // one is asked for.
        using var stage = new Stage(new StageOptions { Assets = new FolderAssets(Path.Combine(_root.FullName, "artifacts/content")) });
        Assert.Equal("sixteen letters!", ConfigurationController.Instance.SettingsKey);
        Assert.Equal(new ServerSettings("https://api"), ConfigurationController.Instance.Release);
        // Neither is in the JSON above, so both show their defaults.
        Assert.Equal((new ServerSettings(), true), (ConfigurationController.Instance.Beta, ConfigurationController.Instance.UserPermissionBasicInfo));
        Assert.Equal("""{ "ads": "unit 7" }""", SettingsFile.ReadEnciphered("Plugins"));
        // A name without a file gives null and does not throw.
        Assert.Null(SettingsFile.ReadEnciphered("Others"));
        Assert.Equal("-1", AppInfo.Instance.JenkinsBuildNumber);
    }

    /// <summary>
    /// The first row misspells a member and the second a whole file; the log must repeat the wrong
    /// name.
    /// </summary>
    [Theory]
    [InlineData("ConfigurationController", """{ "Verison": "RELEASE" }""", "Verison")]
    [InlineData("Configuration", "{}", "no settings called Configuration")]
    public void Mistakes_are_named(string name, string text, string expected)
    {
        Write(name, text);
        Assert.Contains(expected, Build());
    }

    private string Build()
    {
        using var log = new StringWriter();
        var isBuilt = new Builder(ContentFolders.Find(_root.FullName, cache: Path.Combine(_root.FullName, "cache")), [new SettingsStep()], log).Run();
        return isBuilt ? "" : log.ToString();
    }

    private void Write(string name, string text)
    {
        var file = Path.Combine(_root.FullName, "content/settings", name + ".json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
