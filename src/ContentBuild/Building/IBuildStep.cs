namespace Quillo.ContentBuild.Building;

/// <summary>
/// Builds one kind of content. To add one, write a class and name it in <see cref="BuildSteps"/>.
/// </summary>
public interface IBuildStep
{
    /// <summary>
    /// Lists the work without doing any. This runs in every build, so it looks at file names only.
    /// </summary>
    IEnumerable<BuildJob> Plan(ContentFolders folders);
}
