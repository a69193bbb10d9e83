using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using NetworkWeights = Quillo.Game.Sdk.Plugins.Ads.AdConfig;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Ads;
using Quillo.Game.Data.Remote;
using Quillo.Game.Net;
using Quillo.Game.Net.Players;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Protocol;

namespace Quillo.Game.Ads;

/// <summary>
/// What the rules for ads go by: the settings, which the game server may replace, and what the player has watched.
/// </summary>
public sealed partial class AdLogicModel
{
    private const string AdConfigKey = "ad/config";
    private const string InterstitialKey = "ad/interstitial";
    private const string RewardVideoKey = "ad/reward_video_group";
    private const int PaidGroup = 1;
    private const int UsualWaitingTime = 259_200;

    private readonly RewardAdConfigManager _rewardAds = Manager<RewardAdConfigManager>.Instance;
    private readonly StorageManager _storage = Manager<StorageManager>.Instance;

    public AdLogicModel() => SetAdConfig();

    public AdConfig? AdConfig { get; private set; }

    /// <summary>By place.</summary>
    public IReadOnlyDictionary<int, AdSettingConfig> AdSettingConfigs { get; private set; } = new Dictionary<int, AdSettingConfig>();

    /// <summary>What holds for this player, by place.</summary>
    public IReadOnlyDictionary<int, ConfigRewardAd> AdRewardConfigs { get; private set; } = new Dictionary<int, ConfigRewardAd>();

    private StorageCommon Common => _storage.GetStorage<StorageCommon>();

    /// <summary>What holds for videos at a place; null when there are none.</summary>
    public ConfigRewardAd? GetAdRewardConfig(RewardedVideoPositionEnum pos) => AdRewardConfigs.GetValueOrDefault((int)pos);

    public int GetAdsPredictUserGroup() =>
        Manager<DebugModel>.Instance.DebugADGroup is >= 0 and var chosen ? chosen : Common.AdsPredictUserGroup;

    /// <summary>Takes the settings that the game server has sent, or else those that came with the game.</summary>
    public void SetAdConfig()
    {
        var shipped = Manager<GameConfigManager>.Instance;
        AdConfig = ReadKept(AdConfigKey, RewardAdJson.Default.AdConfig) ?? shipped.AdConfig;
        AdSettingConfigs = ReadKept(InterstitialKey, RewardAdJson.Default.DictionaryInt32AdSettingConfig) ?? shipped.AdSettingConfigs;
        LoadRewardAds();
        RefreshAdsPredictUserGroup((int)Manager<PlayerPropertiesManager>.Instance.PlayerPurchaseType);

        var plan = _rewardAds.CommonList.FirstOrDefault(row => row.UserGroup == GetAdsPredictUserGroup());
        var rows = new Dictionary<int, ConfigRewardAd>();
        foreach (var row in _rewardAds.ConfigRewardAdList.Where(row => row.UserGroup == plan?.Id))
            rows[row.PlaceId] = row;
        AdRewardConfigs = rows;
    }

    /// <summary>
    /// Puts the player into a group. Whoever has paid belongs to the payers; all others only ever move to those who are
    /// less likely to pay.
    /// </summary>
    /// <param name="group">The group that is expected of the player.</param>
    public void RefreshAdsPredictUserGroup(int group)
    {
        var common = Common;
        if (common.RevenueUSDCents > 0)
            common.AdsPredictUserGroup = PaidGroup;
        else if (group > common.AdsPredictUserGroup && (common.AdsPredictUserGroup > 0 || IsPredictionDue(common)))
            common.AdsPredictUserGroup = group;
    }

    /// <summary>Asks the game server for newer settings.</summary>
    public void GetRemotoConfig() => Manager<APIManager>.Instance.Send<CGetConfig, SGetConfig>(
        new CGetConfig(),
        answer => ReceiveClientConfig(answer.Config?.Json ?? ""),
        static (code, text, answer) => DebugUtil.Log("CGetConfig Error {0}  {1}  {2}", code, text, answer));

    /// <summary>Takes what the game server says of ads, and keeps it for the next start.</summary>
    /// <param name="json">The settings of the client, of which only some are about ads.</param>
    public void ReceiveClientConfig(string json)
    {
        if (json.Length == 0)
            return;
        using var document = JsonDocument.Parse(json);
        if (document.RootElement.ValueKind != JsonValueKind.Object)
            return;
        foreach (var key in new[] { AdConfigKey, InterstitialKey, RewardVideoKey })
        {
            if (document.RootElement.TryGetProperty(key, out var settings))
                Utils.SaveToLocal(key, settings.GetRawText());
        }

        var weights = Manager<NetworkWeights>.Instance;
        weights.UpdateAdConfig(ReadWeights(document, NetworkWeights.AdGlobalKey));
        weights.UpdateInterstitialConfig(ReadWeights(document, NetworkWeights.InterstitialKey));
        SetAdConfig();
    }

    private static Dictionary<string, int>? ReadWeights(JsonDocument document, string key) =>
        document.RootElement.TryGetProperty(key, out var weights)
            ? weights.Deserialize(RewardAdJson.Default.DictionaryStringInt32)
            : null;

    /// <summary>Kept settings that nobody can read would stop every start of the game.</summary>
    private static T? ReadKept<T>(string key, JsonTypeInfo<T> type)
        where T : class
    {
        var text = Utils.ReadFromLocal(key);
        if (text.Length == 0)
            return null;
        try
        {
            return JsonSerializer.Deserialize(text, type);
        }
        catch (JsonException failure)
        {
            DebugUtil.LogError("The kept settings {0} can't be read: {1}", key, failure.Message);
            return null;
        }
    }

    private void LoadRewardAds()
    {
        try
        {
            _rewardAds.InitConfig(Utils.ReadFromLocal(RewardVideoKey));
        }
        catch (JsonException failure)
        {
            _rewardAds.InitConfig();
            DebugUtil.LogError("The kept rules for videos can't be read; those of the tables count: {0}", failure);
        }
    }

    /// <summary>New players are left alone for a while, and those of some countries for good.</summary>
    private bool IsPredictionDue(StorageCommon common)
    {
        var waitingTime = common.AdsUserGroupMarketingOverride
            ? 0
            : _rewardAds.CountryInterventionList.FirstOrDefault(row => IsCountry(row.Code))?.WaitingTime ?? UsualWaitingTime;
        return waitingTime * 1000L < Clock.Since(common.InstalledAt)
            && !_rewardAds.CountryList.Any(row => IsCountry(row.Code));

        bool IsCountry(string code) => string.Equals(code, common.Country, StringComparison.OrdinalIgnoreCase);
    }
}
