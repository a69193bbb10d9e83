namespace Quillo.ContentBuild;

/// <summary>Lets one program at a time, and one thread in it, work in a folder.</summary>
public static class FileLock
{
    /// <summary>Waits for the others. The lock ends when the result is disposed, or with the program.</summary>
    public static IDisposable Wait(string folder)
    {
        Directory.CreateDirectory(folder);
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(folder, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
        }
    }
}
