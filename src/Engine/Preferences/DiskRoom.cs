namespace Quillo.Engine.Preferences;

public static class DiskRoom
{
    /// <summary>How many bytes a folder can still take, which need not be there yet. Without a limit where the system does not say.</summary>
    public static long In(string folder)
    {
        try
        {
            while (!Directory.Exists(folder) && Path.GetDirectoryName(folder) is { } parent)
                folder = parent;
            return new DriveInfo(folder).AvailableFreeSpace;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue;
        }
    }
}
