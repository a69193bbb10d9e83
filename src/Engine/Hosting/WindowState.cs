using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>Asks the window system what the framework does not tell.</summary>
internal static partial class WindowState
{
    private const uint Minimised = 0x40;

    public static bool IsMinimised(nint window) => (GetFlags(window) & Minimised) != 0;

    [LibraryImport("SDL2", EntryPoint = "SDL_GetWindowFlags")]
    private static partial uint GetFlags(nint window);
}
