using Quillo.Game.Events;

namespace Quillo.Game.Activities;

/// <summary>Counts events of one kind from the moment it listens.</summary>
public abstract class EventCounter
{
    public bool IsOnEvent { get; private set; }

    /// <summary>The kind of event; empty for one that counts nothing.</summary>
    public string EventKey { get; protected set; } = "";

    /// <summary>Names the event.</summary>
    public virtual void Init()
    {
    }

    public virtual void OnValueChange(BaseEvent raised)
    {
    }

    public void AddEventListener()
    {
        RemoveEventListener();
        if (EventKey.Length == 0)
            return;
        Manager<EventDispatcher>.Instance.AddEventListener(EventKey, OnValueChange);
        IsOnEvent = true;
    }

    public void RemoveEventListener()
    {
        if (IsOnEvent)
            Manager<EventDispatcher>.Instance.RemoveEventListener(EventKey, OnValueChange);
        IsOnEvent = false;
    }
}
