namespace Quillo.Game.Sdk.Plugins.Roles;

public sealed class GroupDataStatProvider : GroupServiceProvider<IDataStatProvider>
{
    public void TrackEvent(string eventId, long secondsInUTC, string information)
    {
        foreach (var service in AllService)
            service.TrackEvent(eventId, secondsInUTC, information);
    }

    public void TrackLaunch(long secondsInUTC) => TrackEvent("launchApp", secondsInUTC, "");

    /// <summary>The first id that a member knows, or null.</summary>
    public string? GetTrackeeID()
    {
        foreach (var service in AllService)
        {
            if (service.GetTrackeeID() is { Length: > 0 } id)
                return id;
        }

        return null;
    }
}
