using Quillo.Engine.Objects;

namespace Quillo.Game.App.Events;

/// <summary>
/// Lets features tell each other of changes without knowing each other. Events are queued and delivered once a
/// frame, never inside the call that raises them.
/// </summary>
public sealed class EventDispatcher : Behaviour, IUpdate
{
    private readonly Lock _lock = new();
    private readonly Dictionary<string, List<Action<BaseEvent>>> _listeners = [];
    private readonly Queue<BaseEvent> _queue = new();

    /// <summary>After all who may raise something in this frame.</summary>
    public override int UpdateOrder => 1000;

    public void AddEventListener(string type, Action<BaseEvent> listener)
    {
        lock (_lock)
        {
            if (!_listeners.TryGetValue(type, out var listeners))
                _listeners.Add(type, listeners = []);
            listeners.Add(listener);
        }
    }

    /// <summary>Takes away the latest registration of a listener.</summary>
    public void RemoveEventListener(string type, Action<BaseEvent> listener)
    {
        lock (_lock)
        {
            if (!_listeners.TryGetValue(type, out var listeners))
                return;
            var index = listeners.LastIndexOf(listener);
            if (index >= 0)
                listeners.RemoveAt(index);
            if (listeners.Count == 0)
                _listeners.Remove(type);
        }
    }

    /// <summary>Queues an event from any thread; false when nobody listens for it, and it is dropped.</summary>
    public bool DispatchEvent(BaseEvent? raised)
    {
        if (raised is null)
            return false;
        lock (_lock)
        {
            if (!_listeners.ContainsKey(raised.Type))
                return false;
            _queue.Enqueue(raised);
            return true;
        }
    }

    public void ClearEvent()
    {
        lock (_lock)
            _listeners.Clear();
    }

    /// <summary>
    /// Delivers all that is queued, with what listeners add meanwhile. A listener that fails ends the delivery of its
    /// event and of this frame; the rest waits for the next one.
    /// </summary>
    public void Update()
    {
        while (Next() is { } next)
        {
            foreach (var listener in next.Listeners)
                listener(next.Event);
        }
    }

    private (BaseEvent Event, Action<BaseEvent>[] Listeners)? Next()
    {
        lock (_lock)
        {
            if (!_queue.TryDequeue(out var raised))
                return null;
            return (raised, _listeners.TryGetValue(raised.Type, out var listeners) ? listeners.ToArray() : []);
        }
    }
}
