using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>
/// Hears of every press and release of the left mouse button. The framework only tells what is down at the moment: it
/// would miss a tap on a touchpad, which is over before the next frame.
/// </summary>
internal sealed unsafe class ClickWatch : IDisposable
{
    private readonly Action<int, int, bool> _report;
    private GCHandle _self;

    /// <param name="report">Is told the place in the window, and whether the button went down.</param>
    public ClickWatch(Action<int, int, bool> report)
    {
        _report = report;
        _self = GCHandle.Alloc(this);
        Sdl.AddEventWatch(&Hear, GCHandle.ToIntPtr(_self));
    }

    public void Dispose()
    {
        if (!_self.IsAllocated)
            return;
        Sdl.RemoveEventWatch(&Hear, GCHandle.ToIntPtr(_self));
        _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Hear(nint watch, SdlButtonEvent* heard)
    {
        if (heard->IsLeftButton)
            ((ClickWatch)GCHandle.FromIntPtr(watch).Target!)._report(heard->X, heard->Y, heard->IsDown);
        return 1;
    }
}
