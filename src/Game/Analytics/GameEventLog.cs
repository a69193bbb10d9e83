namespace Quillo.Game.Analytics;

/// <summary>The latest game events of this run.</summary>
public sealed class GameEventLog
{
    private const int Capacity = 500;

    private readonly Queue<GameEvent> _events = new();

    public IReadOnlyCollection<GameEvent> Events => _events;

    public void Add(GameEvent gameEvent)
    {
        if (_events.Count == Capacity)
            _events.Dequeue();
        _events.Enqueue(gameEvent);
    }
}
