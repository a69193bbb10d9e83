namespace Quillo.ContentBuild.Checking;

/// <summary>
/// Looks for one kind of mistake in the built content. To add one, write a class and name it in <see cref="Checker"/>.
/// </summary>
public interface ICheck
{
    IEnumerable<Problem> Run(ContentFolders folders);
}
