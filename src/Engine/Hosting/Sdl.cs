using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;

namespace Quillo.Engine.Hosting;

/// <summary>What the framework knows from the window system, but does not tell.</summary>
internal static unsafe partial class Sdl
{
    private const string Library = "SDL2";
    private const uint Minimised = 0x40;
    private const uint Maximised = 0x80;
    private const uint MouseFocus = 0x400;

    /// <summary>The framework brings the library under another file name on each system.</summary>
    static Sdl() => NativeLibrary.SetDllImportResolver(
        typeof(Sdl).Assembly,
        static (name, assembly, path) => name != Library || OperatingSystem.IsWindows()
            ? 0
            : NativeLibrary.Load(OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0", assembly, path));

    /// <summary>The part of the first screen that bars and docks leave free.</summary>
    public static Rectangle FreeScreen
    {
        get
        {
            var bounds = new Rectangle(0, 0, int.MaxValue, int.MaxValue);
            _ = GetUsableBounds(0, &bounds);
            return bounds;
        }
    }

    /// <summary>By how much the user of this machine wants things larger. Windows leaves that to the programs.</summary>
    public static float Scale
    {
        get
        {
            const float usualDensity = 96;
            float density;
            return OperatingSystem.IsWindows() && GetDensity(0, null, &density, null) == 0 ? density / usualDensity : 1;
        }
    }

    /// <summary>The first language that the user of this machine has chosen, like "de_DE"; empty when nobody knows.</summary>
    public static string Language
    {
        get
        {
            var locales = GetPreferredLocales();
            if (locales is null)
                return "";
            var language = $"{Marshal.PtrToStringUTF8(locales->Language)}_{Marshal.PtrToStringUTF8(locales->Country)}";
            Free(locales);
            return language;
        }
    }

    /// <summary>What was copied last, here or in another program.</summary>
    public static string Clipboard
    {
        get
        {
            var text = GetClipboardText();
            var copied = Marshal.PtrToStringUTF8((nint)text) ?? "";
            Free(text);
            return copied;
        }
        set => _ = SetClipboardText(value);
    }

    /// <summary>
    /// Where the mouse is in the window, as its events have told. Not every mouse is a piece of hardware: that of a remote
    /// desktop leaves the one on the screen where it was.
    /// </summary>
    /// <param name="isDown">Whether the left button is held that went down in the window.</param>
    public static Point ReadMouse(out bool isDown)
    {
        const uint Left = 1;
        int x, y;
        isDown = (GetMouseState(&x, &y) & Left) != 0;
        return new Point(x, y);
    }

    /// <summary>Whether the mouse is over the window, or was when its button went down.</summary>
    public static bool HasMouse(nint window) => (GetWindowFlags(window) & MouseFocus) != 0;

    public static bool IsMinimised(nint window) => (GetWindowFlags(window) & Minimised) != 0;

    public static bool IsMaximised(nint window) => (GetWindowFlags(window) & Maximised) != 0;

    [LibraryImport(Library, EntryPoint = "SDL_HideWindow")]
    public static partial void HideWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_MaximizeWindow")]
    public static partial void MaximiseWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RestoreWindow")]
    public static partial void RestoreWindow(nint window);

    [LibraryImport(Library, EntryPoint = "SDL_RaiseWindow")]
    public static partial void RaiseWindow(nint window);

    /// <summary>Returns when the player has closed the message, or at once where none can be shown.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_ShowSimpleMessageBox", StringMarshalling = StringMarshalling.Utf8)]
    public static partial int ShowMessage(uint kind, string title, string text, nint window);

    /// <summary>Calls for each event as it comes in.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_AddEventWatch")]
    public static partial void AddEventWatch(delegate* unmanaged[Cdecl]<nint, void*, int> watch, nint data);

    [LibraryImport(Library, EntryPoint = "SDL_DelEventWatch")]
    public static partial void RemoveEventWatch(delegate* unmanaged[Cdecl]<nint, void*, int> watch, nint data);

    /// <summary>Lets an event come in.</summary>
    [LibraryImport(Library, EntryPoint = "SDL_PushEvent")]
    public static partial int PushEvent(in SdlDropEvent happened);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayDPI")]
    private static partial int GetDensity(int screen, float* diagonal, float* horizontal, float* vertical);

    [LibraryImport(Library, EntryPoint = "SDL_GetDisplayUsableBounds")]
    private static partial int GetUsableBounds(int screen, Rectangle* bounds);

    [LibraryImport(Library, EntryPoint = "SDL_GetPreferredLocales")]
    private static partial SdlLocale* GetPreferredLocales();

    [LibraryImport(Library, EntryPoint = "SDL_GetClipboardText")]
    private static partial void* GetClipboardText();

    [LibraryImport(Library, EntryPoint = "SDL_SetClipboardText", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetClipboardText(string text);

    [LibraryImport(Library, EntryPoint = "SDL_free")]
    private static partial void Free(void* memory);

    [LibraryImport(Library, EntryPoint = "SDL_GetMouseState")]
    private static partial uint GetMouseState(int* x, int* y);

    [LibraryImport(Library, EntryPoint = "SDL_GetWindowFlags")]
    private static partial uint GetWindowFlags(nint window);
}
