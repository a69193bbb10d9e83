namespace Quillo.Server;

/// <summary>What players have played is nobody else's business: files that only their owner may read.</summary>
public static class PrivateFolder
{
    private const UnixFileMode OwnersFolder = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
    private const UnixFileMode OwnersFile = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Makes the folder, or takes one that is empty. Who may look into any other is its owner's own choice.</summary>
    public static void Make(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else if (!Directory.Exists(folder))
            Directory.CreateDirectory(folder, OwnersFolder);
        else if (!Directory.EnumerateFileSystemEntries(folder).Any())
            File.SetUnixFileMode(folder, OwnersFolder);
    }

    /// <summary>Makes an empty file, or takes the one that is there with all that is in it.</summary>
    public static void MakeFile(string file)
    {
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write, Share = FileShare.ReadWrite | FileShare.Delete };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnersFile;
        using (new FileStream(file, options))
        {
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(file, OwnersFile);
        }
    }
}
