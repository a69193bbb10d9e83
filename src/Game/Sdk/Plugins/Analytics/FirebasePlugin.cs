/*
 * Sends events to the analytics service while FirebaseState.Initialized is true, and drops them
 * otherwise. Initialize clears that flag and creates a CrashlyticsInit, which sets it once the
 * service is ready. TrackAdRevenue adds each ad's revenue to two sums in the preferences, a
 * running total and that of the day. When a sum reaches a threshold, TrackValue reports it both
 * here and through the Adjust plug-in.
 */
using System.Globalization;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>Sends events to the analytics service, and tells it how valuable the ads are that a player sees.</summary>
public sealed class FirebasePlugin(IAnalyticsService service, SDK sdk) : IDataStatProvider
{
    private const string DayRevenueKey = "taichi_ac_25_ad_revenue_per_day";
    private const string DayKey = "taichi_ac_25_ad_revenue_date";
    private const string RevenueKey = "taichi_ac_30_ad_revenue";
    private const string RevenueEvent = "Total_Ads_Revenue_001";
    private const float RevenueThreshold = 0.01f;

    /// <summary>
    /// Paired by position with DayRevenueSteps, so the order matters: the first step belongs to the
    /// first name.
    /// </summary>
    private static readonly string[] DayRevenueEvents =
    [
        "AdLTV_OneDay_Top10Percent",
        "AdLTV_OneDay_Top20Percent",
        "AdLTV_OneDay_Top30Percent",
        "AdLTV_OneDay_Top40Percent",
        "AdLTV_OneDay_Top50Percent",
    ];

    private readonly Stage _stage = Stage.Current;
    private readonly FirebaseState _state = Manager<FirebaseState>.Instance;
    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;

    public PluginDefine Define { get; } = new();

    public void Initialize()
    {
        _state.Initialized = false;
        // Service has to be set here, because the component calls it from its first frame on.
        new SceneObject("CrashlyticsInitializer") { IsLasting = true }.Add<CrashlyticsInit>().Service = service;
    }

    public void DisposePlugin(string pluginName)
    {
    }

    public string GetTrackeeID() => "firebase";

    public string GetTrackerUrl(string name) => "";

    /// <summary>
    /// The JSON is not taken apart; it goes out as one text under "param". The time is not used.
    /// </summary>
    public void TrackEvent(string eventId, long secondsInUTC, string info) =>
        TrackEvent(eventId, new Dictionary<string, object> { ["param"] = info });

    /// <summary>Only texts, 64-bit numbers and doubles among the details are sent.</summary>
    public void TrackEvent(string eventName, IReadOnlyDictionary<string, object>? param = null)
    {
        // The type test is exact: an int, float, bool or null is left out without notice, so a
        // count has to be passed as 5L, not 5.
        if (_state.Initialized)
            service.LogEvent(eventName, (param ?? new Dictionary<string, object>()).Where(entry => entry.Value is string or long or double).ToDictionary());
    }

    /// <param name="revenue">In US dollars.</param>
    /// <param name="network">Who has paid.</param>
    /// <param name="adUnit">Which ad.</param>
    /// <param name="placement">Where in the game; the service does not ask.</param>
    /// <param name="adFormat">Its kind.</param>
    public void TrackAdRevenue(double revenue, string network, string adUnit, string placement, string adFormat)
    {
        // A negative amount would lower the sums, so it stays out of them; the impression below is
        // sent all the same.
        if (revenue >= 0)
        {
            TrackTotal(revenue);
            TrackDay(revenue);
        }

        TrackEvent("ad_impression", new Dictionary<string, object>
        {
            ["ad_platform"] = "AppLovin",
            ["ad_source"] = network,
            ["ad_unit_name"] = adUnit,
            ["ad_format"] = adFormat,
            ["value"] = revenue,
            ["currency"] = "USD",
        });
    }

    /// <summary>Small amounts are gathered until they are worth an event.</summary>
    private void TrackTotal(double revenue)
    {
        var sum = _preferences.GetFloat(RevenueKey) + revenue;
        // The whole sum is sent, not the threshold. With 0.004 stored, an ad of 0.005 only raises
        // the sum to 0.009; one of 0.007 sends 0.011 and starts again at 0. Until the service is
        // ready the sum keeps growing.
        if (sum >= RevenueThreshold && _state.Initialized)
        {
            TrackValue(RevenueEvent, sum, "taichi_3.0");
            sum = 0;
        }

        _preferences.SetFloat(RevenueKey, (float)sum);
    }

    /// <summary>Tells when a player's ads of one day have earned more than those of most others.</summary>
    private void TrackDay(double revenue)
    {
        // The day changes at local midnight, not at midnight UTC.
        var today = _stage.Time.UtcNow.ToLocalTime().ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        // A sum stored on another day counts as 0.
        double before = _preferences.GetString(DayKey) == today ? _preferences.GetFloat(DayRevenueKey) : 0;
        _preferences.SetString(DayKey, today);
        if (_state.Initialized)
        {
            // Zip ends with the shorter list, so steps beyond the five names are ignored, and
            // without settings nothing is sent.
            foreach (var (threshold, name) in (_stage.Services.Find<IAnalyticsSettings>()?.DayRevenueSteps ?? []).Zip(DayRevenueEvents))
            {
                // True only for the ad that carries the sum across the step, which keeps it to one
                // event a day for each step. With steps 0.2 and 0.5 and 0.15 earned before, an ad
                // of 0.4 crosses both; the next ad starts from 0.55 and crosses neither. The value
                // sent is the step, not the sum.
                if (before < threshold && threshold <= before + revenue)
                    TrackValue(name, threshold, "taichi_2.5");
            }
        }

        _preferences.SetFloat(DayRevenueKey, (float)(before + revenue));
    }

    private void TrackValue(string name, double value, string source)
    {
        TrackEvent(name, new Dictionary<string, object> { ["currency"] = "USD", ["value"] = value });
        // The invariant culture keeps the decimal point in the number; a decimal comma would break
        // the JSON. The Adjust plug-in drops the event if it has no token for the name.
        sdk.AdjustPlugin?.TrackEvent(name, 0, string.Create(
            CultureInfo.InvariantCulture,
            $$"""{"fb_content_type":"ad_revenue","fb_content_id":"{{source}}","_valueToSum":{{value}},"fb_currency":"USD"}"""));
    }
}
