using System.Runtime.InteropServices;

namespace Quillo.Desktop;

/// <summary>
/// On Windows the game is no program for terminals, or one would open behind its window. Started in one, it writes there
/// all the same.
/// </summary>
internal static partial class ParentConsole
{
    private const int Output = -11;
    private const uint Parent = uint.MaxValue;

    /// <summary>Must come before anything is written. What goes into a file or another program stays as it is.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows() && GetStandardHandle(Output) == 0)
            _ = AttachConsole(Parent);
    }

    [LibraryImport("kernel32", EntryPoint = "GetStdHandle")]
    private static partial nint GetStandardHandle(int which);

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(uint process);
}
