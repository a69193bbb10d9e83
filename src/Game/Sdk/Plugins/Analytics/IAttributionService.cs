using Quillo.Game.Sdk.Storage.Device;

namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>Finds out where an installation came from, and counts what becomes of it.</summary>
public interface IAttributionService
{
    event Action<InstallAttribution>? AttributionChanged;

    /// <summary>By what id the service knows this installation; null before it knows it.</summary>
    string? Adid { get; }

    /// <summary>The device's id for advertisers; empty where there is none.</summary>
    string Idfa { get; }

    void Start(string appToken);

    void TrackEvent(AttributionEvent attributionEvent);

    void TrackAdRevenue(double revenue, string network, string adUnit, string placement);

    /// <summary>Goes along with all events, for the partners of the service.</summary>
    void AddSessionPartnerParameter(string key, string value);

    /// <summary>Goes along with all events, for the game's own servers.</summary>
    void AddSessionCallbackParameter(string key, string value);

    /// <param name="token">The address for messages to this device. It is a secret.</param>
    void SetPushToken(string token);
}
