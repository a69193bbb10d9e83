using System.Collections.Concurrent;
using Quillo.Engine;

namespace Quillo.Game.Sdk.Core.Events;

/// <summary>
/// Tells the game what happens in the services below it: logins, downloads, purchases. An event is any record; who
/// listens for its class hears it at once, inside the call that raises it. Other threads raise theirs for the main one.
/// </summary>
public sealed class EventManager
{
    private readonly Stage _stage = Stage.Current;
    private readonly ConcurrentDictionary<Type, Delegate> _handlers = new();
    private readonly ConcurrentQueue<Action> _raisedElsewhere = new();

    /// <summary>A handler counts once, however often it subscribes.</summary>
    public void Subscribe<T>(Action<T> handler)
    {
        var handlers = HandlersOf<T>();
        if (handlers?.GetInvocationList().Contains(handler) != true)
            _handlers[typeof(T)] = handlers + handler;
    }

    public void Unsubscribe<T>(Action<T> handler)
    {
        if (HandlersOf<T>() - handler is { } left)
            _handlers[typeof(T)] = left;
        else
            _handlers.TryRemove(typeof(T), out _);
    }

    /// <summary>Whoever unsubscribes while the event is delivered still hears it; whoever subscribes hears the next one.</summary>
    public void Trigger<T>(T raised) => HandlersOf<T>()?.Invoke(raised);

    /// <summary>
    /// For other threads: in the next frame, those hear the event on the main thread who listen now. What they raise in
    /// the same way is delivered in the same frame.
    /// </summary>
    public void TriggerInMainThread<T>(T raised)
    {
        var handlers = HandlersOf<T>();
        _raisedElsewhere.Enqueue(() => handlers?.Invoke(raised));
        _stage.Posts.Post(Deliver);
    }

    private void Deliver()
    {
        while (_raisedElsewhere.TryDequeue(out var deliver))
            deliver();
    }

    private Action<T>? HandlersOf<T>() => (Action<T>?)_handlers.GetValueOrDefault(typeof(T));
}
