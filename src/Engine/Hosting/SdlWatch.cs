using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quillo.Engine.Hosting;

/// <summary>Hears of all that happens to the window system in the very moment, before the framework has a look at it.</summary>
internal abstract unsafe class SdlWatch : IDisposable
{
    private GCHandle _self;

    /// <summary>Begins to hear. Whoever derives from this is complete by then.</summary>
    protected void Start()
    {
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

    /// <param name="happened">An event of any kind; which one stands at its beginning.</param>
    protected abstract void Hear(void* happened);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Hear(nint watch, void* happened)
    {
        ((SdlWatch)GCHandle.FromIntPtr(watch).Target!).Hear(happened);
        return 1;
    }
}
