namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>Counts what happens in the game.</summary>
public interface IDataStatProvider : IServiceProvider
{
    void Initialize();

    /// <param name="eventId">The event's name.</param>
    /// <param name="secondsInUTC">When it happened; no service here asks for it.</param>
    /// <param name="info">Details, as each service reads them.</param>
    void TrackEvent(string eventId, long secondsInUTC, string info);

    /// <summary>By what id the service knows this installation; null before it knows it.</summary>
    string? GetTrackeeID();

    string GetTrackerUrl(string name);
}
