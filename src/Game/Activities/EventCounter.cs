using Quillo.Game.Events;

namespace Quillo.Game.Activities;

/// <summary>Counts events of one kind from the moment it listens.</summary>
public abstract class EventCounter
{
    private Action<BaseEvent>? _listener;

    public bool IsOnEvent { get; private set; }

    /// <summary>The kind of event; empty for one that counts nothing.</summary>
    public string EventKey { get; private set; } = "";

    /// <summary>Says what it hears.</summary>
    public virtual void Init()
    {
    }

    public void AddEventListener()
    {
        RemoveEventListener();
        if (_listener is null)
            return;
        Manager<EventDispatcher>.Instance.AddEventListener(EventKey, _listener);
        IsOnEvent = true;
    }

    public void RemoveEventListener()
    {
        if (IsOnEvent)
            Manager<EventDispatcher>.Instance.RemoveEventListener(EventKey, _listener!);
        IsOnEvent = false;
    }

    protected void Hear<T>(Action<T> count)
        where T : BaseEvent, INamedEvent
    {
        EventKey = T.EventType;
        _listener = raised => count((T)raised);
    }
}
