using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>A mouse button goes down or up. Of other events, only the kind stands in its place.</summary>
[StructLayout(LayoutKind.Explicit)]
internal readonly struct SdlButtonEvent
{
    private const uint Down = 0x401;
    private const uint Up = 0x402;
    private const byte Left = 1;

    [FieldOffset(0)]
    private readonly uint _kind;

    [FieldOffset(16)]
    private readonly byte _button;

    [FieldOffset(20)]
    private readonly int _x;

    [FieldOffset(24)]
    private readonly int _y;

    public bool IsLeftButton => _kind is Down or Up && _button == Left;

    public bool IsDown => _kind == Down;

    public int X => _x;

    public int Y => _y;
}
