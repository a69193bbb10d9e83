/*
 * Pushes a made-up SDL drop event and checks that LinkWatch passes on its text while it lives.
 */
using System.Runtime.InteropServices;
using Quillo.Engine.Hosting;

namespace Quillo.Engine.Tests.Hosting;

public sealed class LinkWatchTests
{
    [Fact]
    public void A_link_that_the_system_brings_is_heard()
    {
        var heard = new List<string>();
        var link = Marshal.StringToCoTaskMemUTF8("quillo:?route=coupon");
        var happened = new SdlDropEvent(link);
        using (new LinkWatch(heard.Add))
            _ = Sdl.PushEvent(happened);
        // The watch is gone, so this must not be heard; the event holds only a pointer, so the
        // text is freed afterwards.
        _ = Sdl.PushEvent(happened);
        Marshal.FreeCoTaskMem(link);
        Assert.Equal(["quillo:?route=coupon"], heard);
    }
}
