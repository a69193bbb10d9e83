using Quillo.Engine.Preferences;

namespace Quillo.Desktop;

/// <summary>
/// Keeps a data folder for one game: two that save into the same one would erase each other's gains. The system lets
/// go of it, however the program ends.
/// </summary>
internal sealed class DataFolderLock : IDisposable
{
    private const string Name = "running";

    private readonly FileStream? _file;

    private DataFolderLock(FileStream? file) => _file = file;

    /// <summary>
    /// Null when another game has the folder. Where no lock can be had, as in a folder that nobody can write, there is
    /// nothing to protect.
    /// </summary>
    public static DataFolderLock? Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new DataFolderLock(new FileStream(Path.Combine(folder, Name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException failure) when (DiskErrors.IsHeld(failure))
        {
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return new DataFolderLock(null);
        }
    }

    public void Dispose() => _file?.Dispose();
}
