namespace Quillo.Game.Analytics;

/// <summary>Where the SDK below the game reports what it does. Nothing is sent anywhere yet: the latest are kept for this run.</summary>
public sealed class BIManager
{
    private const int Capacity = 500;

    private readonly Queue<CommonGameEvent> _events = new();

    public IReadOnlyCollection<CommonGameEvent> CommonEvents => _events;

    public void SendCommonGameEvent(CommonGameEventType type, params string[] parameters)
    {
        if (_events.Count == Capacity)
            _events.Dequeue();
        _events.Enqueue(new CommonGameEvent(type, parameters));
    }
}
