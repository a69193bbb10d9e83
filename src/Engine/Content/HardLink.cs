using System.Runtime.InteropServices;

namespace Quillo.Engine.Content;

/// <summary>Gives a file a second name, which takes no room and next to no time.</summary>
public static partial class HardLink
{
    /// <summary>
    /// Puts a file under another name, in the place of what has that name. Where the disk can't link the two, the
    /// content is copied.
    /// </summary>
    public static void LinkOrCopy(string file, string name)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(name)!);
        var part = name + ".new";
        File.Delete(part);
        try
        {
            if (!TryLink(file, part))
                File.Copy(file, part);
            FilePlace.Take(part, name);
        }
        finally
        {
            // Besides a failed copy, there is the name that a system leaves when both already were the same file.
            File.Delete(part);
        }
    }

    private static bool TryLink(string file, string name) =>
        OperatingSystem.IsWindows() ? CreateHardLink(name, file, 0) : Link(file, name) == 0;

    [LibraryImport("libc", EntryPoint = "link", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Link(string file, string name);

    [LibraryImport("kernel32", EntryPoint = "CreateHardLinkW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CreateHardLink(string name, string file, nint security);
}
