using Quillo.Engine;

namespace Quillo.Game.Sdk.Core;

/// <summary>
/// Tells the game what happens in the services below it: logins, downloads, purchases. An event is any record; who
/// listens for its class hears it at once, inside the call that raises it. All belongs to the main thread.
/// </summary>
public sealed class EventManager
{
    private readonly Stage _stage = Stage.Current;
    private readonly Dictionary<Type, Delegate> _handlers = [];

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
            _handlers.Remove(typeof(T));
    }

    /// <summary>Who unsubscribes while the event is delivered still hears it; who subscribes hears the next one.</summary>
    public void Trigger<T>(T raised) => HandlersOf<T>()?.Invoke(raised);

    /// <summary>For other threads: the event is delivered on the main thread in the next frame.</summary>
    public void TriggerInMainThread<T>(T raised) => _stage.Posts.Post(() => Trigger(raised));

    private Action<T>? HandlersOf<T>() => (Action<T>?)_handlers.GetValueOrDefault(typeof(T));
}
