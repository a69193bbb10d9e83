/*
 * Builds the checks that can refuse a rewarded video, each filed under the reason it stands for.
 * The local Register wraps each one so that the placement name is parsed and the current
 * AdLogicModel fetched at every question, which lets replaced settings count at once. FailChecks
 * asks in the order of the reasons' values, so the order of registration here has no effect.
 */
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Reason = Quillo.Game.Analytics.CommonMonetizationAdEventFailedReason;

namespace Quillo.Game.Ads.Rules;

/// <summary>When a video may be offered for a reward.</summary>
internal static class RewardedVideoRules
{
    public static FailChecks Create()
    {
        var checks = new FailChecks();
        // Without settings this check fails, so no video is offered.
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NEWUSERLEVEL, static (_, model) =>
            model.AdConfig is not { } config || !CommonUtils.IsPassedLevel(config.ADRewardLevel));
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_OVERDISPLAY, static (pos, model) => model.IsRewardedVideoMeetCap(pos));
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_SEPERATE_COOLDOWN, static (pos, model) => model.IsRewardedVideoInCD(pos));
        // A missing AdsManager fails just like one that has no video ready.
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_NOFILL, static (_, _) => Manager<SDK>.Instance.AdsManager is not { IsRewardReady: true });
        // Other places pass at once. With a payment cap of 3, a count of 2 refuses the video and 3
        // allows it.
        Register(Reason.COMMON_MONETIZATION_EVENT_REASON_AD_SHOP_CLOSE_TIMES_UNDER_LIMIT, static (pos, _) =>
            pos == RewardedVideoPositionEnum.E_CloseStore && HasLeftStoreTooRarely());
        return checks;

        // A place that is none has no videos.
        void Register(Reason reason, Func<RewardedVideoPositionEnum, AdLogicModel, bool> fails) => checks.Register(
            reason,
            placementId => !Enum.TryParse<RewardedVideoPositionEnum>(placementId, out var pos) || fails(pos, Manager<AdLogicModel>.Instance));
    }

    /// <summary>Whoever has paid is asked the less often, the more it was.</summary>
    private static bool HasLeftStoreTooRarely() =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().OpenStoreTimesWithoutPayment < CommonUtils.GetPaymentCap();
}
