using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Ads.Rules;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Timers;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using EventType = Quillo.Game.Analytics.CommonMonetizationAdEventType;
using Reason = Quillo.Game.Analytics.CommonMonetizationAdEventFailedReason;

namespace Quillo.Game.Ads;

/// <summary>
/// Decides where ads show. Windows ask it before they offer a video, and have it play the video; it never shows one by
/// itself. A day's limits and pauses count from the start of a video, watched or not; one that never came does not count.
/// </summary>
public sealed class AdLogicManager : Behaviour, IApplicationListener
{
    /// <summary>What is said of a video that was to come and did not. Nobody has declined it.</summary>
    public const string NeverShown = "never shown";

    private const float SecondsBetweenChecks = 0.1f;
    private const float SecondsBeforeLoading = 2;
    private const float SecondsOfMood = 60;

    private readonly InterstitialRules _interstitialRules = new();
    private readonly Dictionary<AD_Type, FailChecks> _fails = [];
    private readonly AdMonitors _monitors = new();
    private bool _isInit;
    private double? _ended;

    /// <summary>From the moment at which an ad was asked for until it has gone.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The player has just seen an ad, and is in no mood to be asked for a favour.</summary>
    public bool HasJustPlayed => _ended > Stage.Time.Now - SecondsOfMood;

    /// <summary>A window of a level's end was left, and the home may have a box or a clip when it is there.</summary>
    public bool ReturnChooseSceneState { get; set; }

    /// <summary>
    /// No clip may come next: an ad has just been started, or the game hands over to another program. Reading forgets it.
    /// </summary>
    public bool SpecialOrder
    {
        get => _interstitialRules.SpecialOrder;
        set => _interstitialRules.SpecialOrder = value;
    }

    /// <summary>How often a video could be seen on offer since the start.</summary>
    public int ValidShouleTotalCnt => _monitors.ReportCount;

    /// <summary>Once in a run.</summary>
    public bool Init()
    {
        if (_isInit)
        {
            DebugUtil.LogError("AdManager already inited");
            return false;
        }

        _isInit = true;
        _fails[AD_Type.RewardVideo] = RewardedVideoRules.Create();
        _fails[AD_Type.Interstitial] = _interstitialRules.Create();
        return true;
    }

    /// <summary>Puts a check in place of the one for the same reason.</summary>
    public void RegisterFailDelegate(AD_Type type, Reason reason, FailDelegate fail)
    {
        if (_fails.TryGetValue(type, out var checks))
            checks.Register(reason, fail);
        else
            DebugUtil.LogError("Ads of the kind {0} have no checks.", type);
    }

    /// <summary>Whether a video may be offered there now.</summary>
    /// <param name="pos">The place.</param>
    /// <param name="withBI">Report a refusal, as windows do when they decide whether to show the button.</param>
    public bool ShouldShowRV(RewardedVideoPositionEnum pos, bool withBI = false) => ShouldShowRV($"{pos}", withBI);

    public bool ShouldShowRV(string placementId, bool withBI) => ShouldShow(AD_Type.RewardVideo, placementId, withBI);

    /// <summary>Whether a clip may show there that nobody has asked for.</summary>
    /// <param name="pos">The place.</param>
    /// <param name="withBI">Report a refusal.</param>
    public bool ShouldShowInterstitial(InterstitialEnumeration pos, bool withBI = false) => ShouldShowInterstitial($"{pos}", withBI);

    public bool ShouldShowInterstitial(string placementId, bool withBI) => ShouldShow(AD_Type.Interstitial, placementId, withBI);

    public bool ShouldShowBanner(string placementId, bool withBI = false) => ShouldShow(AD_Type.Banner, placementId, withBI: false);

    public bool ShouldShowMrec(string placementId, bool withBI = false) => ShouldShow(AD_Type.Mrec, placementId, withBI: false);

    public bool ShouldShowOfferWall(string placementId, bool withBI = false) => ShouldShow(AD_Type.OfferWall, placementId, withBI: false);

    public bool IsRewardVideoReady() => Manager<SDK>.Instance.AdsManager is { IsRewardReady: true };

    public bool IsInterstitialReady() => Manager<SDK>.Instance.AdsManager is { IsInterstitialReady: true };

    /// <summary>Plays a video, if it is allowed there now.</summary>
    /// <param name="pos">The place.</param>
    /// <param name="cb">
    /// Told once, in a later frame, whether the player has earned the reward; the text is <see cref="NeverShown"/> when no
    /// video came, though one was there. Not called when none was started.
    /// </param>
    /// <param name="pay">
    /// Gives the player what they have earned, and is called as soon as they have: who closes the game before the video has gone
    /// finds it in their save.
    /// </param>
    /// <returns>Whether a video was started.</returns>
    public bool TryShowRewardedVideo(RewardedVideoPositionEnum pos, Action<bool, string>? cb = null, Action? pay = null)
    {
        var placementId = $"{pos}";
        DebugUtil.Log("A video is asked for at {0}.", placementId);
        if (!ShouldShowRV(placementId, withBI: false))
            return false;
        Begin(EventType.COMMON_MONETIZATION_EVENT_REWARD_VIDEO_DISPLAY, placementId);
        Manager<SDK>.Instance.AdsManager!.PlayReward(
            isRewarded => EndVideo(placementId, isRewarded, cb),
            placementId,
            displayed: () => Manager<AdLogicModel>.Instance.AddRewardedVideoWatchCount(pos),
            earned: () => Pay(pay));
        return true;
    }

    /// <summary>Shows a clip that nobody has asked for, if it is allowed there now.</summary>
    public bool TryShowInterstitial(InterstitialEnumeration pos)
    {
        var placementId = $"{pos}";
        DebugUtil.Log("A clip is due at {0}.", placementId);
        if (IsPlaying || !ShouldShowInterstitial(placementId, withBI: true))
            return false;
        Begin(EventType.COMMON_MONETIZATION_EVENT_INTERSTITIAL_AD_DISPLAY, placementId);
        Manager<SDK>.Instance.AdsManager!.PlayInterstitial(() => EndClip(placementId), placementId);
        _interstitialRules.RecordShown();
        return true;
    }

    public bool TryShowBannerInternal(string placementId)
    {
        if (!ShouldShowBanner(placementId))
            return false;
        Manager<SDK>.Instance.AdsManager?.ShowBanner();
        return true;
    }

    public bool TryShowMrecrInternal(string placementId)
    {
        if (!ShouldShowMrec(placementId))
            return false;
        Manager<SDK>.Instance.AdsManager?.ShowMrec();
        return true;
    }

    /// <summary>Shows the offers of a provider, for which other companies pay the player.</summary>
    public bool TryShowOfferWallInternal(
        string placementId, string name, int waitRequestMillisecond, Action<bool>? showPreCallback, Action<bool>? showPostCallback)
    {
        if (!ShouldShowOfferWall(placementId) || Manager<SDK>.Instance.AdsManager is not { } ads)
            return false;
        Report(EventType.COMMON_MONETIZATION_EVENT_OFFERWALL_AD_DISPLAY, placementId);
        Manager<BIManager>.Instance.LocalBackupImmediately();
        return ads.ShowOfferwall(name, waitRequestMillisecond, showPreCallback, End);

        void End(bool isShown)
        {
            if (isShown)
                Report(EventType.COMMON_MONETIZATION_EVENT_OFFERWALL_AD_DISPLAY_SUCCESS, placementId);
            showPostCallback?.Invoke(isShown);
        }
    }

    /// <summary>Draws what a video at a place pays; null where nothing is to be had.</summary>
    public Bonus? RandomRewardByRewardAds(ConfigRewardAd? configRewardAd)
    {
        if (configRewardAd is null || configRewardAd.BonusWeight.Count == 0)
            return null;
        var index = CommonUtils.RandomSelectIndex(configRewardAd.BonusWeight);
        return index >= 0 && index < configRewardAd.Bonus.Count
            ? Manager<RewardAdConfigManager>.Instance.BonusList.FirstOrDefault(row => row.Id == configRewardAd.Bonus[index])
            : null;
    }

    /// <summary>The game goes to the background.</summary>
    public void RecordBackgroundTime() => _interstitialRules.RecordBackgroundTime();

    /// <summary>Whole seconds until the next clip may show that nobody has asked for.</summary>
    public int GetIntersititailCDCountDown() => _interstitialRules.SecondsLeft;

    /// <summary>For developers: the next clip may show at once.</summary>
    public void ResetAdCD() => _interstitialRules.Reset();

    public void RegisterPlacementMonitor(IAdPlacementMonitor placement) => _monitors.Add(placement);

    public void UnregisterPlacementMonitor(IAdPlacementMonitor placement) => _monitors.Remove(placement);

    /// <summary>Reports what a video has paid.</summary>
    public void SendAdBI(
        MonetizationAdEventType eventType,
        MonetizationAdEventPlacement eventPlacement,
        MonetizationAdEventReason eventReason,
        Item item,
        long amount,
        string data1 = "") =>
        QuilloBI.SendEvent(new MonetizationAdEvent(eventType, eventPlacement, eventReason, item, amount, data1));

    public static MonetizationAdEventPlacement RVPos2BIPlacement(RewardedVideoPositionEnum pos) =>
        pos > RewardedVideoPositionEnum.E_MainScene ? (MonetizationAdEventPlacement)pos : MonetizationAdEventPlacement.PLACEMENT_RV_01;

    public static MonetizationAdEventPlacement InterstitialEnumerationToMonetizationAdEventPlacement(InterstitialEnumeration pos) =>
        MonetizationAdEventPlacement.PLACEMENT_INT_AD_1 + (int)pos;

    public static Item ConvertRewardToBiItem(RewardsConfig rewardsConfig) => (RewardType)rewardsConfig.Type switch
    {
        RewardType.Coin => Item.Coin,
        RewardType.Energy => Item.Energy,
        RewardType.InfinityEnergy => Item.EnergyInfinite,
        RewardType.Boost => Item.Boost,
        _ => Item.Diamond,
    };

    public void OnPause(bool paused)
    {
        if (paused)
            RecordBackgroundTime();
    }

    protected override void OnCreated()
    {
        Object.IsLasting = true;
        foreach (var type in new[] { AD_Type.RewardVideo, AD_Type.Interstitial, AD_Type.Banner, AD_Type.Mrec, AD_Type.OfferWall })
            _fails[type] = new FailChecks();
        StartRoutine(CheckMonitors());
        StartRoutine(LoadInterstitial());
    }

    private IEnumerator<Wait?> CheckMonitors()
    {
        while (true)
        {
            _monitors.Check();
            for (var waited = 0f; waited < SecondsBetweenChecks; waited += Stage.Time.Delta)
                yield return Wait.Frame;
        }
    }

    /// <summary>Whoever has paid never loads any clip that nobody has asked for.</summary>
    private IEnumerator<Wait?> LoadInterstitial()
    {
        do
            yield return Wait.Seconds(SecondsBeforeLoading);
        while (_fails[AD_Type.Interstitial].Fails(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_PAID, placementId: ""));
        Manager<SDK>.Instance.AdsManager?.HandleLoad(AD_Type.Interstitial);
    }

    private bool ShouldShow(AD_Type type, string placementId, bool withBI)
    {
        var reason = _fails[type].FindReason(placementId);
        if (reason == Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NONE)
            return true;
        if (withBI)
            Manager<DelayActionManager>.Instance.DebounceInMainThread(placementId, DelayOf(type, reason), () => ReportRefusal(type, placementId, reason));
        DebugUtil.LogWarning("No {0} at {1}: {2}", type, placementId, reason);
        return false;
    }

    /// <summary>Windows ask again and again; only the last answer is reported, when they have stopped.</summary>
    private static int DelayOf(AD_Type type, Reason reason) => reason switch
    {
        Reason.COMMON_MONETIZATION_EVENT_REASON_AD_SHOP_CLOSE_TIMES_UNDER_LIMIT => 0,
        Reason.COMMON_MONETIZATION_EVENT_REASON_AD_COMMON_COOLDOWN => 0,
        _ when type == AD_Type.Interstitial => 1000,
        Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NOFILL => 5200,
        _ => 5100,
    };

    private static void ReportRefusal(AD_Type type, string placementId, Reason reason) => Report(
        type == AD_Type.Interstitial
            ? EventType.COMMON_MONETIZATION_EVENT_INTERSTITIAL_AD_SHOULD_NOT_DISPLAY
            : EventType.COMMON_MONETIZATION_EVENT_REWARD_VIDEO_SHOULD_NOT_DISPLAY,
        placementId,
        reason);

    private static void Report(EventType type, string placementId, Reason reason = Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NONE) =>
        Manager<BIManager>.Instance.SendCommonMonetizationAdEvent(type, placementId, reason);

    private void Begin(EventType display, string placementId)
    {
        Report(display, placementId);
        Manager<BIManager>.Instance.LocalBackupImmediately();
        SpecialOrder = true;
        IsPlaying = true;
        Manager<AudioManager>.Instance.PauseAllMusic();

        // The clip has a tune of its own, which must not wait for the end of a won level's.
        Manager<AudioManager>.Instance.StopAlone();
    }

    private static void Pay(Action? pay)
    {
        if (pay is null)
            return;
        pay();

        // Not all that a video pays is in a wallet.
        var save = Manager<StorageManager>.Instance;
        save.CountAllAsPlay();
        save.SaveToLocal();
    }

    private void EndVideo(string placementId, bool isRewarded, Action<bool, string>? callback)
    {
        var wasShown = isRewarded || Manager<SDK>.Instance.AdsManager is { WasRewardDisplayed: true };
        Report(
            isRewarded
                ? EventType.COMMON_MONETIZATION_EVENT_REWARD_VIDEO_DISPLAY_SUCCESS
                : EventType.COMMON_MONETIZATION_EVENT_REWARD_VIDEO_USER_CANCELED,
            placementId);
        if (isRewarded)
            Manager<RewardedMilestones>.Instance.AddRewardWatchCount();
        End();
        callback?.Invoke(isRewarded, wasShown ? "" : NeverShown);
    }

    private void EndClip(string placementId)
    {
        Report(EventType.COMMON_MONETIZATION_EVENT_INTERSTITIAL_AD_DISPLAY_SUCCESS, placementId);
        End();
    }

    private void End()
    {
        IsPlaying = false;
        _ended = Stage.Time.Now;
        Manager<AudioManager>.Instance.ResumeAllMusic();
    }
}
