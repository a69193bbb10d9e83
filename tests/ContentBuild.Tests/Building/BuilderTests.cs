/*
 * Runs a Builder over a step with two jobs, one of which throws, and checks that the failure is
 * logged with the job's name, that the build counts as neither successful nor complete, and that
 * the other job's file exists.
 */
using Quillo.ContentBuild.Building;

namespace Quillo.ContentBuild.Tests.Building;

public sealed class BuilderTests : IDisposable
{
    private readonly DirectoryInfo _project = Directory.CreateTempSubdirectory("builder");

    /// <summary>Nobody has thought of everything that may be wrong with content.</summary>
    [Fact]
    public void A_job_that_fails_is_told_and_keeps_no_other_from_being_made()
    {
        // The content folder is created on the way; its parent is the project folder again.
        var folders = ContentFolders.Find(_project.CreateSubdirectory("content").Parent!.FullName);
        using var log = new StringWriter();
        var builder = new Builder(folders, [new Steps()], log);

        Assert.False(builder.Run());
        Assert.False(builder.IsComplete);
        Assert.Contains("soup can't be made: System.InvalidOperationException: no pot", log.ToString());
        Assert.True(File.Exists(Path.Combine(folders.Output, "bread")));
    }

    public void Dispose() => _project.Delete(recursive: true);

    private sealed class Steps : IBuildStep
    {
        /// <summary>
        /// The failing job stands first, so bread has to be made in spite of it.
        /// </summary>
        public IEnumerable<BuildJob> Plan(ContentFolders folders) =>
        [
            new("soup", [], static _ => throw new InvalidOperationException("no pot")),
            new("bread", [], static output => output.Create("bread").Dispose()),
        ];
    }
}
