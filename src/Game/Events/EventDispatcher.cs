using Quillo.Engine.Objects;

namespace Quillo.Game.Events;

/// <summary>
/// Lets features tell each other of changes without knowing each other. Events are queued and delivered once a
/// frame, never inside the call that raises them.
/// </summary>
public sealed class EventDispatcher : Behaviour, IUpdate
{
    private readonly Lock _lock = new();
    private readonly Dictionary<string, Action<BaseEvent>> _listeners = [];
    private readonly Queue<BaseEvent> _queue = new();

    /// <summary>After all who may raise something in this frame.</summary>
    public override int UpdateOrder => 1000;

    public void AddEventListener(string type, Action<BaseEvent> listener)
    {
        lock (_lock)
            _listeners[type] = _listeners.GetValueOrDefault(type) + listener;
    }

    /// <summary>Takes away the latest registration of a listener.</summary>
    public void RemoveEventListener(string type, Action<BaseEvent> listener)
    {
        lock (_lock)
        {
            if (_listeners.GetValueOrDefault(type) - listener is { } left)
                _listeners[type] = left;
            else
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
        while (TakeNext(out var listeners) is { } raised)
            listeners?.Invoke(raised);
    }

    private BaseEvent? TakeNext(out Action<BaseEvent>? listeners)
    {
        lock (_lock)
        {
            _queue.TryDequeue(out var next);
            listeners = next is null ? null : _listeners.GetValueOrDefault(next.Type);
            return next;
        }
    }
}
