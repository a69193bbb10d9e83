/*
 * Keeps three tables of weights by network name, for reward videos, interstitials and offer walls,
 * and the least earnings by placement. ReloadConfigs fills each table from local storage through
 * ReadStored or, where that gives null, from the plug-in configuration through Defaults. The
 * public update methods hand their own table to Update, which swaps its content. Both ways end in
 * SyncAdConfig, which writes all three tables back, so the next ReloadConfigs starts from them.
 */
using System.Globalization;
using System.Text.Json;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Plugins.Configuration;
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>
/// How much each ad network counts, for each kind of ad. The weights of the configuration hold until the game server has
/// sent others; those are kept.
/// </summary>
public sealed class AdConfig
{
    public const string AdGlobalKey = "ad/global";
    public const string InterstitialKey = "ad/globalinterstitial";
    public const string OfferwallKey = "ad/globalofferwall";

    private static readonly string[] Networks =
    [
        PluginNames.Admob, PluginNames.Chartboost, PluginNames.IronSource, PluginNames.LoricAds,
        PluginNames.AdColony, PluginNames.Audience, PluginNames.AppLovin,
    ];

    private static readonly string[] OfferWalls = [PluginNames.Tapjoy, PluginNames.IronSource];

    private readonly Dictionary<string, float> _floors = [];

    public AdConfig() => ReloadConfigs();

    /// <summary>For videos with a reward.</summary>
    public Dictionary<string, int> AdWeight { get; private set; } = [];

    public Dictionary<string, int> InterstitialWeight { get; private set; } = [];

    public Dictionary<string, int> OfferwallWeight { get; private set; } = [];

    /// <summary>
    /// Decides for each table on its own: a stored interstitial table does not keep the others from
    /// taking defaults. The dictionaries are replaced here, while Update changes them in place, so
    /// a reference taken earlier goes stale only after a reload.
    /// </summary>
    public void ReloadConfigs()
    {
        AdWeight = ReadStored(AdGlobalKey) ?? Defaults(Networks, static info => info.AdsWeight, hasFloors: true);
        InterstitialWeight = ReadStored(InterstitialKey) ?? Defaults(Networks, static info => info.InterstitialWeight, hasFloors: true);
        OfferwallWeight = ReadStored(OfferwallKey) ?? Defaults(OfferWalls, static info => info.AdsWeight, hasFloors: false);
        SyncAdConfig();
    }

    /// <summary>Takes weights from the game server. A table without a weight above 0 changes nothing.</summary>
    public void UpdateAdConfig(IReadOnlyDictionary<string, int>? weights) => Update(AdWeight, weights);

    public void UpdateInterstitialConfig(IReadOnlyDictionary<string, int>? weights) => Update(InterstitialWeight, weights);

    public void UpdateOfferwallConfig(IReadOnlyDictionary<string, int>? weights) => Update(OfferwallWeight, weights);

    public int GetAdWeightByPluginName(string name) => AdWeight.GetValueOrDefault(name);

    public int GetInterstitialWeightByPluginName(string name) => InterstitialWeight.GetValueOrDefault(name);

    /// <summary>What an ad at a placement earns at least.</summary>
    public float GetEcpmFloorByAdPlacementID(string placement) => _floors.GetValueOrDefault(placement);

    /// <summary>
    /// Null sends ReloadConfigs to the defaults. It comes from empty text, the JSON literal null
    /// and malformed JSON, which is also logged. A table whose weights are all 0 gives an empty
    /// dictionary instead, and that counts as stored.
    /// </summary>
    private static Dictionary<string, int>? ReadStored(string key)
    {
        var text = Utils.ReadFromLocal(key);
        if (text.Length == 0)
            return null;
        try
        {
            return JsonSerializer.Deserialize(text, PluginsJson.Default.DictionaryStringInt32) is { } weights ? Positive(weights) : null;
        }
        catch (JsonException failure)
        {
            DebugUtil.LogError(failure.Message);
            return null;
        }
    }

    private static Dictionary<string, int> Positive(IReadOnlyDictionary<string, int> weights) =>
        weights.Where(weight => weight.Value > 0).ToDictionary();

    /// <summary>
    /// Asks only for plug-ins that UsePlugin accepts, and leaves out those without a configuration
    /// or with a weight of 0 or less. A network left out here adds no floors either.
    /// </summary>
    private Dictionary<string, int> Defaults(IEnumerable<string> networks, Func<AdsPluginInfoBase, int> weightOf, bool hasFloors)
    {
        var weights = new Dictionary<string, int>();
        var plugins = Manager<PluginsInfoManager>.Instance;
        foreach (var name in networks.Where(plugins.UsePlugin))
        {
            if (plugins.GetPluginConfig<AdsPluginInfoBase>(name) is not { } info || weightOf(info) <= 0)
                continue;
            weights[name] = weightOf(info);
            if (hasFloors)
                MergeFloors(info.AndroidInterstitialPlacementsWithEcpmFloor);
        }

        return weights;
    }

    private void MergeFloors(IEnumerable<KVPair> placements)
    {
        foreach (var (placement, text) in placements)
        {
            // The invariant culture makes "1.5" mean one and a half whatever the device's
            // language. Text that is no number is logged and leaves an earlier floor in place; of
            // two readable values for one placement the later wins.
            if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var floor))
                _floors[placement] = floor;
            else
                DebugUtil.LogError("placement {0} ecpm value format error. value is {1}.", placement, text);
        }
    }

    private void Update(Dictionary<string, int> table, IReadOnlyDictionary<string, int>? weights)
    {
        // Filters before anything is cleared: { A: 5, B: 0 } leaves only A with 5, while { A: 0 }
        // or null returns with the old table untouched.
        if (weights is null || Positive(weights) is not { Count: > 0 } positive)
            return;
        // Emptied first, so a network that the new weights don't name loses its old weight. The
        // filtered copy is separate, so this holds even if the caller passes the table itself.
        table.Clear();
        foreach (var (name, weight) in positive)
            table[name] = weight;
        SyncAdConfig();
    }

    private void SyncAdConfig()
    {
        Save(AdGlobalKey, AdWeight);
        Save(InterstitialKey, InterstitialWeight);
        Save(OfferwallKey, OfferwallWeight);
    }

    private static void Save(string key, Dictionary<string, int> weights) =>
        Utils.SaveToLocal(key, JsonSerializer.Serialize(weights, PluginsJson.Default.DictionaryStringInt32));
}
