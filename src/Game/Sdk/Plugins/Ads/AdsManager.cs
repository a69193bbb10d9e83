using Quillo.Engine;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sounds;

namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>
/// Plays the ads that the providers have loaded, and tells whoever wanted one how it ended: on the main thread, at the
/// earliest in the next frame, and once.
/// </summary>
public sealed class AdsManager
{
    private static readonly AdsUnitDefine InterstitialReadyParam = new() { Type = AD_Type.Interstitial };
    private static readonly AdsUnitDefine RewardReadyParam = new() { Type = AD_Type.RewardVideo };
    private static readonly string[] HeavyNetworks =
        [PluginNames.LoricAds, PluginNames.AppLovin, PluginNames.AdColony, PluginNames.Chartboost];

    private readonly Stage _stage = Stage.Current;
    private readonly SDK _sdk = Manager<SDK>.Instance;
    private readonly List<AdsUnitDefine> _interstitialReady = [];
    private readonly List<AdsUnitDefine> _rewardReady = [];
    private readonly Dictionary<string, IAdsProvider> _plugins = [];
    private Action? _playInterstitialCallback;
    private Action<bool>? _playRewardCallback;
    private Action? _displayed;
    private Action? _earned;

    public bool IsRewardReady => CanPlay(_rewardReady, RewardReadyParam);

    public bool IsInterstitialReady => CanPlay(_interstitialReady, InterstitialReadyParam);

    /// <summary>The player has seen the last video, or at least its beginning.</summary>
    public bool WasRewardDisplayed { get; private set; }

    public int RewardBufferCount => _rewardReady.Count;

    public int InterstitialBufferCount => _interstitialReady.Count;

    /// <summary>The loaded ads, a line each, in the order in which they will be played. For developers.</summary>
    public string RewardVideoStatus => Describe(_rewardReady);

    public string InterstitialStatus => Describe(_interstitialReady);

    public bool IsMuted
    {
        get => Max is { IsMuted: true };
        set
        {
            if (Max is { } max)
                max.IsMuted = value;
        }
    }

    private IAdsProvider? Max => _plugins.GetValueOrDefault(PluginNames.MAX);

    public void Initialize(bool isLowPowerDevice)
    {
        LogNetworks(isLowPowerDevice);
        if (_stage.Services.Find<IAdMediation>() is { } mediation)
            _plugins[PluginNames.MAX] = new MaxPlugin(mediation, _sdk);

        var dispatcher = _sdk.AdsDispatcher;
        dispatcher.OnAdsLoadFinish += OnAdsLoadFinish;
        dispatcher.OnAdsPlayFinish += OnAdsPlayFinish;
        dispatcher.OnAdsWatched += OnAdsWatched;
        dispatcher.OnAdsAvailabilityChanged += OnAdsAvailabilityChanged;
        dispatcher.OnRewardEarned += OnRewardEarned;
        dispatcher.OnAdsClick += OnAdsClick;
        dispatcher.OnAdsImpression += OnAdsImpression;
        foreach (var plugin in _plugins.Values)
        {
            _stage.Guard(plugin, static started => started.Initialize());
            plugin.PreloadAds();
        }
    }

    /// <summary>Plays a video, if there is one.</summary>
    /// <param name="callback">Told whether the player has earned the reward.</param>
    /// <param name="placement">Where in the game.</param>
    /// <param name="displayed">Called when it shows, if it ever does.</param>
    /// <param name="earned">Called at once when the reward is earned, while the video still shows.</param>
    public void PlayReward(Action<bool> callback, string placement, Action? displayed = null, Action? earned = null)
    {
        if (!IsRewardReady || AdDispatcher.PickAdsUnitDefine(_rewardReady) is not { } unit)
            return;
        (_playRewardCallback, _displayed, _earned) = (callback, displayed, earned);
        if (!Play(unit, placement))
            OnAdsWatched(unit);
    }

    /// <summary>Plays a clip that nobody has asked for, if there is one.</summary>
    /// <param name="callback">Told when it has closed.</param>
    /// <param name="placement">Where in the game.</param>
    public void PlayInterstitial(Action callback, string placement)
    {
        if (AdDispatcher.PickAdsUnitDefine(_interstitialReady) is not { } unit)
            return;
        _playInterstitialCallback = callback;
        if (!Play(unit, placement))
            OnAdsPlayFinish(unit);
    }

    public bool IsOfferwallReady(string name) =>
        Manager<Reachability>.Instance.HasNetwork && _plugins.TryGetValue(name, out var plugin) && plugin.IsAdsReady(null);

    /// <param name="name">The provider of the wall.</param>
    /// <param name="waitRequestMillisecond">How long it may look for offers.</param>
    /// <param name="showPreCallback">Told false when there is no wall.</param>
    /// <param name="showPostCallback">Told whether the wall was shown.</param>
    public bool ShowOfferwall(string name, int waitRequestMillisecond, Action<bool>? showPreCallback, Action<bool>? showPostCallback)
    {
        if (!IsOfferwallReady(name))
        {
            showPreCallback?.Invoke(false);
            return false;
        }

        var wall = new AdsUnitDefine
        {
            Type = AD_Type.OfferWall,
            ShowPreCallback = showPreCallback,
            ShowPostCallback = showPostCallback,
            WaitRequestMillisecond = waitRequestMillisecond,
        };
        _plugins[name].PlayAds(wall, placement: null);
        return true;
    }

    /// <summary>Starts to load ads of a kind that do not load by themselves.</summary>
    public void HandleLoad(AD_Type type) => Max?.HandleLoad(type);

    public void ShowBanner() => Max?.ShowBanner();

    public void HideBanner() => Max?.HideBanner();

    public void UpdateBannerPosition(float x, float y) => Max?.UpdateBannerPosition(x, y);

    public void SetBannerWidth(float width) => Max?.SetBannerWidth(width);

    public void ShowMrec() => Max?.ShowMRec();

    public void HideMrec() => Max?.HideMRec();

    public void UpdateMRECPosition(float x, float y) => Max?.UpdateMRECPosition(x, y);

    public void SpendCurrency()
    {
        foreach (var plugin in _plugins.Values)
            plugin.SpendCurrency();
    }

    public void SetTestDeviceAdvertisingIdentifiers(string adid)
    {
        if (adid.Length == 0)
            return;
        foreach (var plugin in _plugins.Values)
            plugin.SetTestDeviceAdvertisingIdentifiers(adid);
    }

    /// <summary>Stops listening to the providers.</summary>
    public void Clear()
    {
        var dispatcher = _sdk.AdsDispatcher;
        dispatcher.OnAdsLoadFinish -= OnAdsLoadFinish;
        dispatcher.OnAdsPlayFinish -= OnAdsPlayFinish;
        dispatcher.OnAdsWatched -= OnAdsWatched;
        dispatcher.OnAdsAvailabilityChanged -= OnAdsAvailabilityChanged;
        dispatcher.OnRewardEarned -= OnRewardEarned;
    }

    private static string Describe(IEnumerable<AdsUnitDefine> units) =>
        string.Concat(units.Select(unit => FormattableString.Invariant($"{unit.PluginName} | {unit.EcpmFloor} | {unit.Weight}\n")));

    private static void LogNetworks(bool isLowPowerDevice)
    {
        var config = Manager<AdConfig>.Instance;
        foreach (var (name, weight) in config.AdWeight.Concat(config.InterstitialWeight).Concat(config.OfferwallWeight).DistinctBy(network => network.Key))
        {
            DebugUtil.Log("Plugin {0} weight {1}", name, weight);
            if (isLowPowerDevice && HeavyNetworks.Contains(name))
                DebugUtil.Log("Plugin {0} is too heavy for this device and stays off.", name);
        }
    }

    private bool CanPlay(List<AdsUnitDefine> ready, AdsUnitDefine kind) =>
        Manager<Reachability>.Instance.HasNetwork && ready.Count > 0 && Max?.IsAdsReady(kind) == true;

    private bool Play(AdsUnitDefine unit, string placement)
    {
        if (!_plugins.TryGetValue(unit.PluginName, out var plugin) || !plugin.PlayAds(unit, placement))
            return false;
        _sdk.LoginService?.LogAdEvent(unit.Type, AD_Event_Type.Impression);
        return true;
    }

    private void OnAdsLoadFinish(AdsUnitDefine unit, SDKError error)
    {
        if (error.Err is not (SDKErrorCode.Success or SDKErrorCode.Delayed))
            Manager<EventManager>.Instance.Trigger(new AdsLoadFailEvent());
        else if (unit.Type == AD_Type.RewardVideo)
            Keep(_rewardReady, unit);
        else if (unit.Type == AD_Type.Interstitial)
            Keep(_interstitialReady, unit);
    }

    private static void Keep(List<AdsUnitDefine> ready, AdsUnitDefine unit)
    {
        ready.Add(unit);
        AdDispatcher.SortAdUnits(ready);
    }

    private static void OnAdsAvailabilityChanged(AdsUnitDefine unit, bool isAvailable) =>
        DebugUtil.Log("{0} of {1} can be played: {2}", unit.Type, unit.PluginName, isAvailable);

    private void OnAdsPlayFinish(AdsUnitDefine unit)
    {
        if (!unit.DestroySelf)
            return;
        if (unit.Type == AD_Type.RewardVideo)
            _stage.Posts.Post(Manager<AudioManager>.Instance.ResumeAllMusic);
        else if (unit.Type == AD_Type.Interstitial)
            Answer(ref _playInterstitialCallback, static callback => callback());
    }

    private void OnAdsWatched(AdsUnitDefine unit)
    {
        if (unit.Type != AD_Type.RewardVideo)
            return;
        Answer(ref _playRewardCallback, callback =>
        {
            WasRewardDisplayed = unit.IsDisplayed;
            callback(unit.NeedReward);
        });
    }

    /// <summary>A callback belongs to one ad. It may want the next one at once.</summary>
    private void Answer<T>(ref T? waiting, Action<T> call)
        where T : class
    {
        if (waiting is not { } callback)
            return;
        waiting = null;
        _stage.Posts.Post(() => call(callback));
    }

    private void OnAdsClick(AD_Type type) => _sdk.LoginService?.LogAdEvent(type, AD_Event_Type.Click);

    private void OnAdsImpression(AD_Type type)
    {
        _sdk.LoginService?.LogAdEvent(type, AD_Event_Type.Impression);
        if (type == AD_Type.RewardVideo)
            CallOnce(ref _displayed);
    }

    private void OnRewardEarned() => CallOnce(ref _earned);

    private void CallOnce(ref Action? waiting)
    {
        if (waiting is not { } call)
            return;
        waiting = null;
        _stage.Guard(call, static call => call());
    }
}
