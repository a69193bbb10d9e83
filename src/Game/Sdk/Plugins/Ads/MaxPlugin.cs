/*
 * Connects the mediation service to the game's ad events. Initialize picks one ad unit for each
 * kind from the configuration and starts the service; once that reports back, OnInitialized
 * subscribes to its news and requests the first ads. OnHappened turns each piece of news into a
 * call on the SDK's dispatcher or its revenue trackers. PlayAds starts a full-screen ad, two flags
 * gather what the player did during it, and Finish reports them when the ad is hidden. Loads go
 * through RequestLoad, which delays and merges them.
 */
using System.Globalization;
using System.Numerics;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Timers;
using Quillo.Game.Sdk.Plugins.Configuration;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Sdk.Plugins.Ads;

/// <summary>
/// The ads of the mediation service. It keeps one of each kind loaded: whenever one has closed or failed, it asks for the
/// next one.
/// </summary>
public sealed class MaxPlugin(IAdMediation mediation, SDK sdk) : IAdsProvider
{
    /// <summary>Of several requests in this time only the last one counts.</summary>
    private const int LoadDelay = 2000;

    /// <summary>
    /// Holds at most one ad unit for a kind. A kind that is missing here is passed over by loading,
    /// playing and view changes, without an error.
    /// </summary>
    private readonly Dictionary<AD_Type, string> _adUnitIds = [];
    private bool _userIdSet;
    /// <summary>
    /// Describes the current full-screen ad together with _isDisplayed: PlayAds clears both,
    /// OnHappened sets them, and Finish reads and clears them.
    /// </summary>
    private bool _needReward;
    private bool _isDisplayed;

    public PluginDefine Define { get; private set; } = new();

    public bool IsMuted
    {
        get => mediation.IsMuted;
        set => mediation.IsMuted = value;
    }

    /// <exception cref="InvalidOperationException">The configuration names no video, or no clip between levels.</exception>
    public void Initialize()
    {
        if (Manager<PluginsInfoManager>.Instance.GetPluginConfig<MAXConfigInfo>(PluginNames.MAX) is not { } config)
        {
            // Without a configuration the service is never started from here and no ad unit is
            // known, so IsAdsReady stays false and view changes do nothing.
            DebugUtil.LogError("MAX config is null. please check SDKEditor");
            return;
        }

        Define = new PluginDefine(config.SDKKey, PluginNames.MAX, "1.0");
        AddUnit(AD_Type.RewardVideo, config.AndroidRewardedPlacementsWithEcpmFloor);
        AddUnit(AD_Type.Interstitial, config.AndroidInterstitialPlacementsWithEcpmFloor);
        // Works only at this point: with just the video and the interstitial added, a count of 2
        // proves that both are there. Banner and MREC come afterwards because they are optional
        // and would distort the count.
        if (_adUnitIds.Count < 2)
            throw new InvalidOperationException("The plug-in 'MAX' needs a placement for each kind of ad.");
        AddUnit(AD_Type.Banner, config.AndroidBannerPlacementsWithEcpmFloor);
        AddUnit(AD_Type.Mrec, config.AndroidMRECPlacementsWithEcpmFloor);
        // Subscribed before the start, so that the event can't be missed.
        mediation.Initialized += OnInitialized;
        mediation.Initialize(config.SDKKey);
    }

    public void DisposePlugin(string pluginName) => throw new NotSupportedException();

    public bool DisposeAd(AdsUnitDefine unit) => throw new NotSupportedException();

    /// <summary>
    /// Null, which asks about an offer wall, fails the pattern just as banners do, so the answer is
    /// false without asking the service.
    /// </summary>
    public bool IsAdsReady(AdsUnitDefine? unit) =>
        unit is { Type: AD_Type.RewardVideo or AD_Type.Interstitial }
        && _adUnitIds.TryGetValue(unit.Type, out var id)
        && mediation.IsReady(id);

    public bool PlayAds(AdsUnitDefine unit, string? placement)
    {
        // Cleared before the check, so that nothing from an earlier ad counts for this one. When
        // the result is false no ad was started and no hidden news will follow from it; AdsManager
        // then answers its caller itself.
        _needReward = _isDisplayed = false;
        if (!IsAdsReady(unit))
            return false;
        mediation.Show(_adUnitIds[unit.Type], placement ?? "");
        return true;
    }

    /// <summary>All ads load by themselves, or by <see cref="HandleLoad"/>.</summary>
    public void PreloadAds()
    {
    }

    /// <summary>Clips that nobody asked for load only for players who may see them; all others load by themselves.</summary>
    public void HandleLoad(AD_Type type)
    {
        if (type == AD_Type.Interstitial)
            RequestLoad(type);
    }

    /// <summary>There is no offer wall.</summary>
    public void SpendCurrency()
    {
    }

    public void ShowBanner() => ChangeView(AD_Type.Banner, id => mediation.ShowView(id, isShown: true));

    public void HideBanner() => ChangeView(AD_Type.Banner, id => mediation.ShowView(id, isShown: false));

    public void UpdateBannerPosition(float x, float y) => ChangeView(AD_Type.Banner, id => mediation.MoveView(id, new Vector2(x, y)));

    public void SetBannerWidth(float width) => ChangeView(AD_Type.Banner, id => mediation.SetViewWidth(id, width));

    public void ShowMRec() => ChangeView(AD_Type.Mrec, id => mediation.ShowView(id, isShown: true));

    public void HideMRec() => ChangeView(AD_Type.Mrec, id => mediation.ShowView(id, isShown: false));

    public void UpdateMRECPosition(float x, float y) => ChangeView(AD_Type.Mrec, id => mediation.MoveView(id, new Vector2(x, y)));

    public void SetTestDeviceAdvertisingIdentifiers(string adid)
    {
        if (adid.Length > 0)
            mediation.SetTestDevices([adid]);
    }

    /// <summary>
    /// Takes only the first placement, so the order in the configuration decides which one is used;
    /// its floor is not read.
    /// </summary>
    private void AddUnit(AD_Type type, IReadOnlyList<KVPair> placements)
    {
        if (placements.Count > 0)
            _adUnitIds[type] = placements[0].Key;
    }

    private void ChangeView(AD_Type type, Action<string> change)
    {
        if (_adUnitIds.TryGetValue(type, out var id))
            change(id);
    }

    /// <summary>
    /// Interstitials are left out on purpose: their first load waits for HandleLoad. After that,
    /// OnHappened requests the next one as for the other kinds.
    /// </summary>
    private void OnInitialized()
    {
        mediation.Happened += OnHappened;
        RequestLoad(AD_Type.RewardVideo);
        RequestLoad(AD_Type.Banner);
        RequestLoad(AD_Type.Mrec);
        Manager<TimerManager>.Instance.AddDelegate(TellUserId);
    }

    private void TellUserId(float seconds)
    {
        var storage = Manager<StorageManager>.Instance;
        // Storage may not be ready, or the player may have no id yet, when the timer calls. Each
        // call returns early until there is an id other than 0, and again once it has been sent.
        // Inited is tested before the storage is read.
        if (_userIdSet || !storage.Inited || storage.GetStorage<StorageCommon>().PlayerId is not (not 0 and var id))
            return;
        mediation.SetUserId(id.ToString(CultureInfo.InvariantCulture));
        _userIdSet = true;
    }

    private void RequestLoad(AD_Type type)
    {
        if (!_adUnitIds.TryGetValue(type, out var id))
            return;
        // Banner and MREC are views that the service creates hidden, so they need CreateView where
        // full-screen ads need Load.
        Action load = type is AD_Type.Banner or AD_Type.Mrec
            ? () => mediation.CreateView(id, isBanner: type == AD_Type.Banner)
            : () => mediation.Load(id);
        // The ad unit id is the key, so repeated requests for one ad merge while those for other
        // ads go their own way.
        Manager<DelayActionManager>.Instance.DebounceInMainThread(id, LoadDelay, load);
    }

    private void OnHappened(AdNews news)
    {
        // News carries only the ad unit id, so the kind is searched backwards. This needs a
        // different id for each kind, and First throws for an id that was not added.
        var type = _adUnitIds.First(unit => unit.Value == news.AdUnitId).Key;
        switch (news.Event)
        {
            case AdEvent.Loaded:
                sdk.AdsDispatcher.ProcessAdsLoaded(new AdsUnitDefine { Type = type, PluginName = PluginNames.MAX }, SDKError.None);
                break;
            case AdEvent.LoadFailed:
                var reason = new SDKError(SDKErrorCode.Unknown, 0, $"max {type} load fail");
                sdk.AdsDispatcher.ProcessAdsLoaded(new AdsUnitDefine { Type = type, PluginName = PluginNames.MAX }, reason);
                RequestLoad(type);
                break;
            case AdEvent.Displayed:
                // The |= keeps what is already known: if a banner appears after a video, true |
                // false stays true, where a plain assignment would forget the video.
                _isDisplayed |= type == AD_Type.RewardVideo;
                sdk.AdsDispatcher.ProcessAdsImpression(type);
                break;
            case AdEvent.Clicked:
                sdk.AdsDispatcher.ProcessAdsClick(type);
                break;
            case AdEvent.RewardReceived:
                // Only remembered here, since the video still shows; the final answer travels in
                // the unit that Finish builds.
                _needReward = true;
                sdk.AdsDispatcher.ProcessRewardEarned();
                break;
            case AdEvent.RevenuePaid:
                sdk.AdjustPlugin?.TrackAdRevenue(news.Revenue, news.Network, news.AdUnitId, news.Placement);
                sdk.FirebasePlugin?.TrackAdRevenue(news.Revenue, news.Network, news.AdUnitId, news.Placement, news.Format);
                break;
            case AdEvent.Hidden:
                Finish(type);
                RequestLoad(type);
                break;
        }
    }

    /// <summary>Also for an ad that could not show: whoever waits for it gets an answer.</summary>
    private void Finish(AD_Type type)
    {
        // A video closed too early gives NeedReward false and IsDisplayed true; one that could not
        // show gives false for both.
        var unit = new AdsUnitDefine
        {
            Type = type,
            PluginName = Define.PluginName,
            PluginParam = Define.PluginParam,
            NeedReward = type == AD_Type.RewardVideo && _needReward,
            IsDisplayed = _isDisplayed,
        };
        // Cleared once the unit holds the values and before listeners run, so that the result
        // can't carry over to the next ad.
        _needReward = _isDisplayed = false;
        // Both calls are made for each kind, and AdsManager sorts them out by type: the first
        // resumes the music after a video or answers an interstitial's caller, the second answers
        // a video's caller.
        sdk.AdsDispatcher.ProcessAdsPlayFinished(unit);
        sdk.AdsDispatcher.ProcessAdsWatched(unit);
    }
}
