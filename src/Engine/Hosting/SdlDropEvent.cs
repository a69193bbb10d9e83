using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>Something was given to the program to open. Of other events, only the kind stands in its place.</summary>
[StructLayout(LayoutKind.Explicit, Size = 56)]
internal readonly struct SdlDropEvent(nint file)
{
    private const uint DropFile = 0x1000;

    [FieldOffset(0)]
    private readonly uint _kind = DropFile;

    [FieldOffset(8)]
    private readonly nint _file = file;

    /// <summary>A path or an address; null for other events.</summary>
    public string? Target => _kind == DropFile ? Marshal.PtrToStringUTF8(_file) : null;
}
