/*
 * Answers for an attribution service on the device alone: Start reports a fixed organic install at
 * once, and events, ad revenue and session parameters become lines in the event record. Partner
 * and callback parameters share one dictionary, which lives only in memory and serves to hold back
 * repeats.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Game.Sdk.Storage.Device;

namespace Quillo.Services.Records;

/// <summary>Counts events in the local record. Whoever plays here has come by themselves.</summary>
public sealed class RecordedAttribution(IEventRecord record) : IAttributionService
{
    private const string Service = "attribution";

    private readonly Dictionary<string, string> _parameters = [];

    public event Action<InstallAttribution>? AttributionChanged;

    public string? Adid { get; private set; }

    public string Idfa => "";

    public void Start(string appToken)
    {
        // Set before the event is raised, so that a handler can already read it. Handlers have to
        // be added before Start to hear this call.
        Adid = "local";
        AttributionChanged?.Invoke(new InstallAttribution("Organic", "Organic", "", "", "", ""));
    }

    public void TrackEvent(AttributionEvent attributionEvent) => record.Write(
        Service,
        attributionEvent.Token,
        [
            ("revenue", attributionEvent.Revenue),
            ("currency", attributionEvent.Currency),
            .. attributionEvent.Parameters.Select(static entry => (entry.Key, (object?)entry.Value)),
        ]);

    public void TrackAdRevenue(double revenue, string network, string adUnit, string placement) =>
        record.Write(Service, "ad_revenue", ("revenue", revenue), ("network", network), ("unit", adUnit), ("placement", placement));

    public void AddSessionPartnerParameter(string key, string value) => Keep(key, value);

    public void AddSessionCallbackParameter(string key, string value) => Keep(key, value);

    /// <summary>The address for messages is a secret, and goes nowhere.</summary>
    public void SetPushToken(string token)
    {
    }

    /// <summary>The save tells the same again and again.</summary>
    private void Keep(string key, string value)
    {
        // Setting "level" to "5" twice writes one line, and "6" after that writes another. The
        // same pair sent through the other method is a repeat too.
        if (_parameters.GetValueOrDefault(key) == value)
            return;
        _parameters[key] = value;
        record.Write(Service, "parameter", (key, value));
    }
}
