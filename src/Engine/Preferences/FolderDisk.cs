using System.Runtime.InteropServices;

namespace Quillo.Engine.Preferences;

/// <summary>
/// Puts the names in a folder on the disk. Without it a renamed file may be back under its old name after a
/// power failure.
/// </summary>
internal static partial class FolderDisk
{
    public static void Flush(string folder)
    {
        // Windows writes names at once and has no such call.
        if (OperatingSystem.IsWindows())
            return;

        var handle = Open(folder, flags: 0);
        if (handle < 0)
            return;
        Flush(handle);
        Close(handle);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Flush(int handle);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int handle);
}
