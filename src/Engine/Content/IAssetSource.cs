namespace Quillo.Engine.Content;

/// <summary>
/// Where built content is read from: a folder, a bundle, a download. Paths use "/", carry the file's
/// ending and are found in any letter case.
/// </summary>
public interface IAssetSource
{
    bool Contains(string path);

    /// <summary>Opens a file for reading, or returns null when there is none.</summary>
    Stream? Open(string path);

    /// <summary>The paths of all files below a folder, in alphabetical order.</summary>
    IEnumerable<string> List(string folder);
}
