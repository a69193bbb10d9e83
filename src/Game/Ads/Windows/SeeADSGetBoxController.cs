/*
 * Offers one rewarded video in a popup and pays a drawn prize for it. Open shows the window when
 * the ad logic allows a video at this position, and the player then either watches or refuses.
 * Watch hands two callbacks to the ad logic, Pay to grant the prize and OnVideoEnded to report and
 * show it, and closes the window once the video was accepted. Refuse closes it too and then starts
 * the routine the caller passed in. Either way, destroying the window begins the pause before the
 * next offer.
 */
using Quillo.Engine.Routines;
using Quillo.Game.Ads.Monitors;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Ads.Windows;

/// <summary>Offers a box after a level, which a video opens. Seen once, it stays away for a while.</summary>
public sealed class SeeADSGetBoxController : UIWindowController
{
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_RewardBoxFromLevel;

    /// <summary>
    /// Run by Refuse, not after a watched video. Null means that nothing follows.
    /// </summary>
    private IEnumerator<Wait?>? _nextCheck;

    /// <summary>There is a box now.</summary>
    public static bool IsThere => Manager<AdLogicManager>.Instance.ShouldShowRV(Position, withBI: true);

    /// <param name="nextCheck">What the home looks at next when the player does not want the box.</param>
    /// <returns>Null when there is no box now.</returns>
    public static SeeADSGetBoxController? Open(IEnumerator<Wait?>? nextCheck)
    {
        if (!IsThere)
        {
            DebugUtil.Log("SeeADSGetBoxController Open fail");
            return null;
        }

        var window = Manager<UIManager>.Instance.OpenCookingWindow(SeeADSGetBoxView.AssetPath4UIWindow, UIWindowType.PopupTip) as SeeADSGetBoxController;
        // Set once the window has been opened, so code that runs during the opening can't rely on
        // it.
        if (window is not null)
            window._nextCheck = nextCheck;
        return window;
    }

    /// <summary>It was here, or something else in its place: the next one comes after its pause.</summary>
    public static void BeginPause() => Manager<AdLogicModel>.Instance.RecordRewardedVideoCD(Position);

    public override bool OnBack()
    {
        Refuse();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("ROOT/CloseButton", _ => Refuse());
        if (BindEvent("ROOT/ADSLevelButton", _ => Watch()) is { } button)
            AdRewardedVideoPlacementMonitor.Bind(button, $"{Position}");
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_MYSTERY_BOX_SHOW);
    }

    protected override void OnOpenWindow() => CommonUtils.TweenOpen(GetItem("ROOT")!.Transform);

    protected override void OnDestroyed() => BeginPause();

    private static void Pay(Dictionary<int, int> rewards)
    {
        // With no bonus drawn the dictionary stays empty, and OnVideoEnded then reports no id and
        // opens no reward window.
        if (Manager<AdLogicManager>.Instance.RandomRewardByRewardAds(Manager<AdLogicModel>.Instance.GetAdRewardConfig(Position)) is { } bonus)
            rewards[bonus.Rewardid] = VideoReward.Pay(bonus, Position, new ItemChangeReasonArgs(ItemChangeReason.Ads));
    }

    private static void OnVideoEnded(Dictionary<int, int> rewards)
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_MYSTERY_TAPBUTTON_BOX, "true", rewards.Count == 0 ? null : $"{rewards.Keys.First()}");
        if (rewards.Count > 0)
            CommonGetRewardController.Open(rewards);
    }

    private void Watch()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        // Both callbacks share this dictionary: Pay fills it and OnVideoEnded reads it, so the
        // payment has to come first for the prize to be shown.
        var rewards = new Dictionary<int, int>();
        if (Manager<AdLogicManager>.Instance.TryShowRewardedVideo(Position, (_, _) => OnVideoEnded(rewards), pay: () => Pay(rewards)))
            CloseWindowWithinUIMgr(destroy: true);
        else
            Refuse();
    }

    private void Refuse()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_MYSTERY_TAPBUTTON_BOX, "false");
        // The next routine starts from the closed callback, so it does not run while this window
        // is still leaving. NothingNext stands in for null, as the start needs a routine.
        Leave(GetItem("ROOT"), closed: () => Stage.Routines.Start(_nextCheck ?? NothingNext()));
    }

    private static IEnumerator<Wait?> NothingNext()
    {
        yield break;
    }
}
