/*
 * Registers listeners with the EventDispatcher for a scene object and removes them when that
 * object is destroyed.
 */
using Quillo.Engine.Objects;

namespace Quillo.Game.Events;

/// <summary>Hears events for its object, until that is destroyed.</summary>
public sealed class EventHearing : Behaviour
{
    private readonly List<(string Type, Action<BaseEvent> Listener)> _listeners = [];

    protected override void OnDestroyed()
    {
        foreach (var (type, listener) in _listeners)
            Manager<EventDispatcher>.Instance.RemoveEventListener(type, listener);
    }

    internal void Add(string type, Action<BaseEvent> listener)
    {
        // The wrapper, not the bare listener, is stored and registered, because removal must find
        // the same delegate.
        Action<BaseEvent> whileThere = raised =>
        {
            if (!Object.IsDying)
                listener(raised);
        };
        _listeners.Add((type, whileThere));
        Manager<EventDispatcher>.Instance.AddEventListener(type, whileThere);
    }
}
