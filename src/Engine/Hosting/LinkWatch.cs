using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>
/// Hears of links that the system gives to the running program. macOS does so even with the one that has started it, where
/// other systems start the program again for each. The framework only passes on what was dropped on the window.
/// </summary>
internal sealed unsafe class LinkWatch : IDisposable
{
    private readonly Action<string> _report;
    private GCHandle _self;

    public LinkWatch(Action<string> report)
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
    private static int Hear(nint watch, SdlDropEvent* heard)
    {
        if (heard->Target is { } target)
            ((LinkWatch)GCHandle.FromIntPtr(watch).Target!)._report(target);
        return 1;
    }
}
