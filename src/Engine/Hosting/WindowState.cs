using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>Asks the window system what the framework does not tell.</summary>
internal static partial class WindowState
{
    private const string Library = "SDL2";
    private const uint Minimised = 0x40;

    /// <summary>The framework brings the library under another file name on each system.</summary>
    static WindowState() => NativeLibrary.SetDllImportResolver(
        typeof(WindowState).Assembly,
        static (name, assembly, path) => name != Library || OperatingSystem.IsWindows()
            ? 0
            : NativeLibrary.Load(OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0", assembly, path));

    public static bool IsMinimised(nint window) => (GetFlags(window) & Minimised) != 0;

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    private static partial uint GetFlags(nint window);
}
