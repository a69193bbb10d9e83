/*
 * Checks how events reach their listeners, through the shared EventManager and through an
 * ObjectSubject on a single object. Trigger calls the listeners at once, while TriggerInMainThread
 * leaves the event for the next step of the host. The handlers write to _heard, so its content
 * shows both who was called and in which order.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Core.Events.Services;

namespace Quillo.Game.Tests.Sdk.Core;

public sealed class EventManagerTests : GameTest
{
    private readonly EventManager _events;
    private readonly List<string> _heard = [];

    public EventManagerTests() => _events = Manager<EventManager>.Instance;

    [Fact]
    public void All_who_listen_for_a_class_hear_it_in_their_order()
    {
        _events.Subscribe<ProfileReplacedEvent>(HearReplaced);
        // The same handler a second time changes nothing: "clear True" is heard once.
        _events.Subscribe<ProfileReplacedEvent>(HearReplaced);
        _events.Subscribe<ProfileReplacedEvent>(_ => _heard.Add("second"));
        _events.Subscribe<LoginEvent>(_ => _heard.Add("login"));
        _events.Trigger(new ProfileReplacedEvent(Clear: true));
        Assert.Equal(["clear True", "second"], _heard);

        _events.Unsubscribe<ProfileReplacedEvent>(HearReplaced);
        // Leaving without having subscribed, and raising an event nobody listens for, must both
        // pass without an error.
        _events.Unsubscribe<ProfileCreatedEvent>(static _ => { });
        _events.Trigger(new ProfileReplacedEvent(Clear: false));
        _events.Trigger(new ProfileCreatedEvent());
        Assert.Equal(["clear True", "second", "second"], _heard);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_still_hears_that_one()
    {
        // Who hears an event is settled when it is raised. LeaveBoth removes HearLogin before its
        // turn, yet "login" still comes once, and the second event reaches nobody.
        _events.Subscribe<LoginEvent>(LeaveBoth);
        _events.Subscribe<LoginEvent>(HearLogin);
        _events.Trigger(new LoginEvent());
        _events.Trigger(new LoginEvent());
        Assert.Equal(["leaves", "login"], _heard);

        void LeaveBoth(LoginEvent raised)
        {
            _heard.Add("leaves");
            _events.Unsubscribe<LoginEvent>(LeaveBoth);
            _events.Unsubscribe<LoginEvent>(HearLogin);
        }
    }

    [Fact]
    public async Task Other_threads_are_heard_on_the_main_one()
    {
        // 0 means that the handler has not run yet.
        var thread = 0;
        _events.Subscribe<SocketIOConnected>(_ => thread = Environment.CurrentManagedThreadId);
        await Task.Run(() => _events.TriggerInMainThread(new SocketIOConnected()));
        Assert.Equal(0, thread);
        // The step delivers the event on the thread that calls it, which is the one compared
        // below.
        Host.Step();
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    [Fact]
    public void What_waits_for_the_main_thread_reaches_who_listened_when_it_was_raised()
    {
        _events.Subscribe<LoginEvent>(_ => _events.TriggerInMainThread(new SocketIOConnected()));
        _events.Subscribe<SocketIOConnected>(_ => _heard.Add("answer"));
        _events.TriggerInMainThread(new LoginEvent());
        // This listener comes after the event was raised but before it is delivered, and is left
        // out.
        _events.Subscribe<LoginEvent>(_ => _heard.Add("too late"));
        // One step is enough for both events: the answer raised during delivery is delivered in
        // the same step.
        Host.Step();
        Assert.Equal(["answer"], _heard);
    }

    [Fact]
    public void An_object_may_have_events_of_its_own()
    {
        var first = new SceneObject("First");
        first.Add<ObjectSubject>();
        var second = new SceneObject("Second");
        second.Add<ObjectSubject>();
        Assert.True(first.Subscribe<LoginEvent>(HearLogin));
        second.Notification(new LoginEvent());
        Assert.Empty(_heard);
        first.Notification(new LoginEvent());
        Assert.Equal(["login"], _heard);
        // An object without an ObjectSubject refuses the subscription by returning false.
        Assert.False(new SceneObject("Third").Subscribe<LoginEvent>(HearLogin));
    }

    /// <summary>
    /// A named method and not a lambda, since Unsubscribe has to be given an equal delegate.
    /// </summary>
    private void HearReplaced(ProfileReplacedEvent raised) => _heard.Add($"clear {raised.Clear}");

    private void HearLogin(LoginEvent raised) => _heard.Add("login");
}
