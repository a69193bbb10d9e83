/*
 * Builds the real tables into a temporary folder and lets tests read them from there. xUnit makes
 * one instance for each class that takes it as a class fixture, so the build runs once per such
 * class and its tests share the folder.
 */
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Rooms;
using Quillo.ContentBuild.Tables;

namespace Quillo.ContentBuild.Tests.Tables;

/// <summary>The tables of the game itself, built once for all tests.</summary>
public sealed class BuiltTables : IDisposable
{
    private readonly DirectoryInfo _output = Directory.CreateTempSubdirectory("tables");

    public BuiltTables()
    {
        var folders = ContentFolders.Find(AppContext.BaseDirectory, _output.FullName);
        using var log = new StringWriter();
        // A failed build throws here, with the log as the message.
        Assert.True(new Builder(folders, [new TableStep(), new RoomTableStep()], log).Run(), log.ToString());
    }

    public string Folder => _output.FullName;

    public IEnumerable<string> Files(string folder, string name) =>
        Directory.EnumerateFiles(Path.Combine(_output.FullName, folder), name, SearchOption.AllDirectories);

    public string Read(string path) => File.ReadAllText(Path.Combine(_output.FullName, path));

    public void Dispose() => _output.Delete(recursive: true);

    /// <summary>Rooms without their pictures.</summary>
    private sealed class RoomTableStep : IBuildStep
    {
        /// <summary>
        /// Keeps only the jobs whose names start with configs/, so the others are planned but never
        /// run.
        /// </summary>
        public IEnumerable<BuildJob> Plan(ContentFolders folders) =>
            new RoomStep().Plan(folders).Where(static job => job.Name.StartsWith("configs/", StringComparison.Ordinal));
    }
}
