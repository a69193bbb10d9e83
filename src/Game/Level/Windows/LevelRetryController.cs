/*
 * Lets the player start a lost level again from its start view, or go home with or without the
 * upgrade window. Open sets IsRetryUINow and passes the level to Init, which builds the start view
 * for the level's cell and marks the upgrade button. Starting over is left to that view, and the
 * window leaves when it hears CloseLevelPropertyEvent. The close and upgrade buttons both end in
 * GoHome, which clears IsRetryUINow.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Choice;
using Quillo.Game.Level.Preparation;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Level.Windows;

/// <summary>
/// A lost level waits behind it. The player looks at it again, takes boosts along and starts it over in place, or leaves
/// for home.
/// </summary>
public sealed class LevelRetryController : UIWindowController
{
    private const string Panel = "ROOT/BgImage/";

    private LevelCollection _level = null!;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    public static void Open(LevelCollection level)
    {
        Manager<GameStaticMemberManager>.Instance.IsRetryUINow = true;
        Manager<UIManager>.Instance.OpenCookingWindow<LevelRetryController>("Common/LevelRetry", UIWindowType.Normal)?.Init(level);
    }

    public override bool OnBack()
    {
        // The start view is given this mask too, and GoHome raises it. While it is active, back is
        // swallowed.
        if (!GetItem("__Mask")!.ActiveSelf)
            OnClickClose();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "__CloseButton", _ => OnClickClose());
        BindEvent("ROOT/__RetryButton", _ => OnUpgrade());
        Object.Hear(() => Leave(GetItem("ROOT")), CloseLevelPropertyEvent.EventType);
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        var advice = UpgradeAdvice.Find(level);
        var start = GetItem(Panel + "Shift/Start")!.Add<LevelStart2PlayStateView>();
        start.Init(GetItem("__Mask")!);
        start.Refresh(Client.GetWorldModel(level.WorldId)!.FindCell(level.LevelId)!);
        // One boost that is not locked is enough for the question. With all of them locked, or
        // none at all, the other line is shown.
        var hasBoosts = start.LevelStartModel!.Boosts.Any(static boost => boost.TheBoostState != BoostState.Locked);
        GetItem<Label>("Cheer/Text2")!.Text = hasBoosts ? "&key.UI_retry_question" : "&key.UI_retry_beside";
        GetItem("ROOT/__RetryButton/__UpgradeNotice")!.SetActive(advice is { IsReady: true });
        GetItem("ROOT/__RetryButton/__RedPoint")!.SetActive(advice is { IsReady: false });
        advice?.ShowPicture(GetItem<Image>("ROOT/__RetryButton/Icon/Thing")!, new Vector2(76, 62));
        // Either the guide starts or the activity strips are shown, not both. The guide gets
        // OnUpgrade, the same way on as the button.
        if (!Manager<FCUpgradeGuider>.Instance.StartGuiderOnLevelRetryUI(GetItem("ROOT/__RetryButton")!, OnUpgrade, level.LevelId))
            StartRoutine(new LevelStrips(level).Show(GetItem("ActivityGroup")!));
        // Only the two events about the video follow, so a step that every player needs belongs
        // above this return.
        if (!start.LevelPlayButton.IsShowAdsPlay)
            return;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{RewardedVideoPositionEnum.E_LevelStartOrRetry}");
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LEVEL_FAIL_AD, $"{level.LevelResult.CurrentScore}", $"{level.LevelFailedTimes}");
    }

    private void OnClickClose()
    {
        // Sets the flags of a lost level before BeforeEnterWorld is called.
        // LevelFailedUIController has not done so when it leads here.
        LevelExit.Remember(isWon: false);
        GoHome(new EnterWorldParm());
    }

    private void OnUpgrade()
    {
        // The same check as in LevelExit.AllowOffer, but a yes is noted on the client as a return
        // from upgrading.
        if (Manager<AdLogicManager>.Instance.ShouldShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene, withBI: true))
            Client.IsBackFromUpgrade = true;
        GoHome(new EnterWorldParm { WorldId = _level.HomeWorldId, OpenFoodCookerWindow = true });
    }

    private void GoHome(EnterWorldParm parm)
    {
        GetItem("__Mask")!.SetActive(true);
        Manager<GameStaticMemberManager>.Instance.IsRetryUINow = false;
        Client.BeforeEnterWorld(parm);
    }
}
