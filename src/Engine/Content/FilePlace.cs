namespace Quillo.Engine.Content;

/// <summary>Puts a file where another one may lie that somebody still reads.</summary>
public static class FilePlace
{
    /// <summary>Whoever reads the old file goes on with it; the next one who opens the name gets the new one.</summary>
    public static void Take(string file, string name)
    {
        try
        {
            File.Move(file, name, overwrite: true);
        }
        catch (Exception refusal) when (OperatingSystem.IsWindows() && refusal is IOException or UnauthorizedAccessException && File.Exists(file) && File.Exists(name))
        {
            TakeFromReader(file, name);
        }
    }

    /// <summary>Windows replaces no file that is open, but lets it have another name.</summary>
    internal static void TakeFromReader(string file, string name)
    {
        var old = $"{name}.{Guid.NewGuid():N}.old";
        File.Move(name, old);
        try
        {
            File.Move(file, name);
        }
        catch
        {
            File.Move(old, name);
            throw;
        }

        File.Delete(old);
    }
}
