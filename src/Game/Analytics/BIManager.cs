using Quillo.Engine;

namespace Quillo.Game.Analytics;

/// <summary>Where the SDK below the game reports what it does. Nothing is sent anywhere yet: the latest are kept for this run.</summary>
public sealed class BIManager
{
    private const int Capacity = 500;

    private readonly Queue<CommonGameEvent> _events = new();

    public IReadOnlyCollection<CommonGameEvent> CommonEvents => _events;

    /// <summary>Something went wrong that the game can live with.</summary>
    /// <param name="failure">What is at the bottom of it.</param>
    /// <param name="request">The request to the game server in which it happened.</param>
    public void SendException(Exception failure, string request) =>
        Stage.Current.Log.Warn($"{request}: {failure.GetType().Name}, {failure.Message}");

    public void SendCommonGameEvent(CommonGameEventType type, params string[] parameters)
    {
        if (_events.Count == Capacity)
            _events.Dequeue();
        _events.Enqueue(new CommonGameEvent(type, parameters));
    }
}
