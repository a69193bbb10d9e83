/*
 * Passes each event to the group's members in the order they were added. The login, purchase and
 * launch calls only shape their details and then go through TrackEvent, while GetTrackeeID asks
 * the members one by one and stops at the first usable answer.
 */
using System.Text.Json;
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>All that count what happens in the game.</summary>
public sealed class GroupDataStatProvider : GroupServiceProvider<IDataStatProvider>
{
    public void TrackEvent(string eventId, long secondsInUTC, string information)
    {
        foreach (var service in AllService)
            service.TrackEvent(eventId, secondsInUTC, information);
    }

    public void TrackLogin(DataStatLogin login, long secondsInUTC) =>
        TrackEvent(Constants.EventTypeLogin, secondsInUTC, JsonSerializer.Serialize(login, DataStatJson.Default.DataStatLogin));

    public void TrackPurchase(DataStatPurchase purchase, long secondsInUTC) =>
        TrackEvent(Constants.EventTypePurchase, secondsInUTC, JsonSerializer.Serialize(purchase, DataStatJson.Default.DataStatPurchase));

    /// <summary>
    /// A launch has no details, so the members get an empty text instead of JSON.
    /// </summary>
    public void TrackLaunch(long secondsInUTC) => TrackEvent(Constants.EventTypeLaunch, secondsInUTC, "");

    /// <summary>The first id that a member knows, or null.</summary>
    public string? GetTrackeeID()
    {
        foreach (var service in AllService)
        {
            // An empty id counts as unknown, just like null, so the next member is asked.
            if (service.GetTrackeeID() is { Length: > 0 } id)
                return id;
        }

        return null;
    }
}
