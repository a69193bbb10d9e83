/*
 * Events are queued by DispatchEvent and reach their listeners when the headless host runs a
 * frame, which is why the tests call Run before they look at what was heard. The return value of
 * DispatchEvent tells whether anyone listens to that type. Listeners note what they hear in a
 * shared list, whose order is the order of delivery.
 */
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Hosting;
using Quillo.Game.Events;

namespace Quillo.Game.Tests.Events;

public sealed class EventDispatcherTests : IDisposable
{
    private readonly HeadlessHost _host = new(new StageOptions { Assets = new FolderAssets("/nowhere") });
    private readonly List<string> _heard = [];

    private static EventDispatcher Bus => Manager<EventDispatcher>.Instance;

    [Fact]
    public void Events_arrive_once_a_frame_in_order_with_those_that_listeners_add()
    {
        Bus.AddEventListener("A", _ =>
        {
            _heard.Add("A");
            // This B joins the queue during the delivery, behind the B dispatched from outside, so
            // two are heard after A.
            Bus.DispatchEvent(new BaseEvent("B"));
        });
        Bus.AddEventListener("B", _ => _heard.Add("B"));
        Assert.False(Bus.DispatchEvent(new BaseEvent("nobody")));
        Assert.True(Bus.DispatchEvent(new BaseEvent("A")));
        Assert.True(Bus.DispatchEvent(new BaseEvent("B")));
        Assert.Empty(_heard);
        _host.Run(2);
        Assert.Equal(["A", "B", "B"], _heard);
    }

    [Fact]
    public void Only_those_who_listen_at_the_delivery_hear_it()
    {
        Bus.AddEventListener("A", Hear);
        // Adding the same listener twice makes two registrations. One is removed before the frame,
        // and the other hears the event once.
        Bus.AddEventListener("A", Hear);
        Bus.DispatchEvent(new BaseEvent("A"));
        Bus.RemoveEventListener("A", Hear);
        _host.Run(2);
        Assert.Single(_heard);

        Bus.DispatchEvent(new BaseEvent("A"));
        // The event was accepted while someone listened, but nobody is left at the delivery, so
        // the count stays at one.
        Bus.RemoveEventListener("A", Hear);
        _host.Run(2);
        Assert.Single(_heard);
    }

    [Fact]
    public void A_failing_listener_ends_the_frames_delivery_and_loses_no_later_event()
    {
        Bus.AddEventListener("bad", _ => throw new InvalidOperationException("on purpose"));
        Bus.AddEventListener("A", Hear);
        Bus.DispatchEvent(new BaseEvent("bad"));
        Bus.DispatchEvent(new BaseEvent("A"));
        // The exception ends the delivery of its frame. "A" stays queued and arrives in a later
        // one, so more than one frame is needed.
        _host.Run(3);
        Assert.Equal(["A"], _heard);
    }

    public void Dispose() => _host.Dispose();

    private void Hear(BaseEvent raised) => _heard.Add(raised.Type);
}
