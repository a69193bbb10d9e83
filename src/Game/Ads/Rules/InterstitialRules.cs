using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.UI.Common;
using Reason = Quillo.Game.Analytics.CommonMonetizationAdEventFailedReason;

namespace Quillo.Game.Ads.Rules;

/// <summary>When a clip may show that nobody has asked for.</summary>
internal sealed class InterstitialRules
{
    /// <summary>In US cents.</summary>
    public const int NoADSMoney = 199;

    private const long CoolDown = 360_000;
    private const long ShortestAbsence = 30_000;

    private bool _followsAd;
    private long _lastTime;
    private long _backgroundStartTime;

    /// <summary>Whoever has paid this much sees no clips that nobody asked for.</summary>
    public static bool HasPaidEnough => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().RevenueUSDCents >= NoADSMoney;

    /// <summary>An ad was started: the next question for a clip is answered with no. Reading forgets it.</summary>
    public bool SpecialOrder
    {
        get
        {
            var followsAd = _followsAd;
            _followsAd = false;
            return followsAd;
        }
        set => _followsAd = value;
    }

    /// <summary>Whole seconds until the next clip may show.</summary>
    public int SecondsLeft => (int)(Math.Max(0, CoolDown + _lastTime - Clock.DeviceNow) / 1000);

    public void RecordBackgroundTime() => _backgroundStartTime = Clock.DeviceNow;

    public void RecordShown() => _lastTime = Clock.DeviceNow;

    /// <summary>Lets the next clip come at once.</summary>
    public void Reset() => _lastTime = 0;

    public FailChecks Create()
    {
        var checks = new FailChecks { First = Reason.COMMON_MONETIZATION_EVENT_REASON_AD_MYSTERY_POWER };
        checks.Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_MYSTERY_POWER, _ => SpecialOrder);
        checks.Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_PAID, static _ => HasPaidEnough);
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NEWUSERLEVEL, static _ =>
            Manager<AdLogicModel>.Instance.AdConfig is not { } config || !CommonUtils.IsPassedLevel(config.ADSettingLevel));
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_COMMON_COOLDOWN, pos =>
            pos == InterstitialEnumeration.E_Background && IsWithin(ShortestAbsence, _backgroundStartTime));
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_SEPERATE_COOLDOWN, pos =>
            pos != InterstitialEnumeration.E_Background && IsWithin(CoolDown, _lastTime));
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NOFILL, static _ =>
            Manager<SDK>.Instance.AdsManager is not { IsInterstitialReady: true });
        return checks;

        // A place that is none has no clips.
        void Register(Reason reason, Func<InterstitialEnumeration, bool> fails) => checks.Register(
            reason,
            placementId => !Enum.TryParse<InterstitialEnumeration>(placementId, out var pos) || fails(pos));
    }

    private static bool IsWithin(long milliseconds, long start) => Clock.DeviceNow - start < milliseconds;
}
