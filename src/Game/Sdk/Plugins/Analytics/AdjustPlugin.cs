/*
 * Sends the game's events to the attribution service and keeps what the service reports back.
 * Initialize comes first: it loads the settings, subscribes to attribution changes and starts the
 * service. From then on TrackEvent finds the token for an event name, lets Read turn the JSON
 * details into an AttributionEvent, and hands that to the service. In the other direction,
 * OnAttributionChanged stores the attribution and any invite code, then reports the service's id
 * as a game event.
 */
using System.Globalization;
using System.Text.Json;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Configuration;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Plugins.Roles;
using Quillo.Game.Sdk.Storage.Device;

namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>Sends events to the attribution service, and keeps what it knows of the installation.</summary>
public sealed class AdjustPlugin(IAttributionService service) : IDataStatProvider, IAttributionProvider
{
    private const string PurchaseEvent = "purchase";

    private AdjustConfigInfo _configInfo = new();

    public PluginDefine Define { get; private set; } = new();

    /// <summary>Who has invited this player; empty for nobody.</summary>
    public string InviteCode { get; private set; } = "";

    public InstallAttribution? Attribution { get; private set; }

    public string TrackeeId => service.Adid ?? "";

    public string Idfa => service.Idfa;

    /// <exception cref="InvalidOperationException">The configuration lacks the plug-in.</exception>
    public void Initialize()
    {
        // GetPluginConfig gives null for a missing entry and for one of another class, and both
        // end here. The throw comes before anything is subscribed or started.
        _configInfo = Manager<PluginsInfoManager>.Instance.GetPluginConfig<AdjustConfigInfo>(PluginNames.Adjust)
            ?? throw new InvalidOperationException("The plug-in 'Adjust' has no settings.");
        Define = new PluginDefine(_configInfo.AppToken, PluginNames.Adjust, "1.0");
        // Subscribed before Start, so that an attribution reported while the service starts is not
        // missed.
        service.AttributionChanged += OnAttributionChanged;
        service.Start(_configInfo.AppToken);
    }

    /// <summary>
    /// Only stops listening: the name is not looked at, and the last Attribution and InviteCode
    /// stay readable.
    /// </summary>
    public void DisposePlugin(string pluginName) => service.AttributionChanged -= OnAttributionChanged;

    public string? GetTrackeeID() => service.Adid;

    /// <summary>
    /// A null token adds nothing to the text, so an unknown name yields the bare TrackerUrl.
    /// </summary>
    public string GetTrackerUrl(string name) => _configInfo.TrackerUrl + GetTrackerToken(name);

    /// <summary>By what token the service knows an event; null when it does not.</summary>
    public string? GetTrackerToken(string name)
    {
        // Names must match exactly, case included, and of two equal keys the first wins. An entry
        // with an empty token counts as missing, so the tracking configuration of BIManager is
        // asked next.
        var own = Array.Find(_configInfo.Events, entry => entry.Key == name)?.Value;
        return string.IsNullOrEmpty(own) ? BIManager.GetThirdPartyTrackingConfig(name)?.AdjustEventToken : own;
    }

    /// <param name="eventId">An event without a token is not counted.</param>
    /// <param name="secondsInUTC">Not asked for.</param>
    /// <param name="info">A JSON object. That of a purchase tells price, currency, transaction and whether it was a test.</param>
    public void TrackEvent(string eventId, long secondsInUTC, string info)
    {
        if (GetTrackerToken(eventId) is not { Length: > 0 } token)
        {
            DebugUtil.LogWarning("config not contain the event : {0}", eventId);
            return;
        }

        try
        {
            // Read finishes before the service is called, so broken details send nothing at all.
            // Text that is no JSON, a missing member, a member of the wrong kind and a price that
            // is no number each end in the log.
            service.TrackEvent(Read(eventId, token, info));
        }
        catch (Exception failure) when (failure is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            DebugUtil.LogWarning("adjust send event invalid json");
            DebugUtil.Log("Error is {0}", failure.Message);
        }
    }

    public void TrackEventWithToken(string eventToken) =>
        service.TrackEvent(new AttributionEvent(eventToken, new Dictionary<string, string>()));

    public void TrackAdRevenue(double revenue, string network, string adUnit, string placement)
    {
        // Zero is passed on; negative amounts and NaN fail the comparison and are dropped.
        if (revenue >= 0)
            service.TrackAdRevenue(revenue, network, adUnit, placement);
    }

    public void SetPartnerParameter(string key, string value) => service.AddSessionPartnerParameter(key, value);

    public void SetSessionParameter(string key, string value) => service.AddSessionCallbackParameter(key, value);

    public void SetPushToken(string token)
    {
        if (token.Length > 0)
            service.SetPushToken(token);
    }

    private static AttributionEvent Read(string name, string token, string info)
    {
        using var document = JsonDocument.Parse(info);
        var details = document.RootElement;
        // Values are turned into strings here, so the event does not depend on the document, which
        // is disposed on return. For example, {"price":4.99,"isTest":true} gives "4.99" and
        // "True".
        var read = new AttributionEvent(token, details.EnumerateObject().ToDictionary(member => member.Name, member => member.Value.ToString()));
        if (name != PurchaseEvent)
            return read;
        // Going through ToString accepts the price as a JSON number or as a string. The invariant
        // culture reads "4.99" alike on devices that write a decimal comma.
        var price = decimal.Parse(details.GetProperty("price").ToString(), CultureInfo.InvariantCulture);
        var currency = details.GetProperty("currency").GetString()!;
        var transaction = details.GetProperty("transactionId").GetString()!;
        // A test purchase is still sent with its parameters, but without revenue. Price, currency
        // and transaction are read before this point, so it needs them as well.
        return details.GetProperty("isTest").GetBoolean()
            ? read
            : read with { Revenue = price, Currency = currency, TransactionId = transaction };
    }

    private void OnAttributionChanged(InstallAttribution attribution)
    {
        Attribution = attribution;
        // Another attribution later on does not clear a code that was already found.
        if (attribution is { TrackerName: "Invite", ClickLabel.Length: > 0 })
            InviteCode = attribution.ClickLabel;
        Manager<BIManager>.Instance.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_ADJUST_ID_UPDATED, TrackeeId);
    }
}
