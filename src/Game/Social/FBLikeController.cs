/*
 * Offers the player a visit to the game's page and leads to a reward for it. Declining, by button
 * or by going back, runs through OnClickLater, which may show an ad and then runs the caller's
 * callback. Accepting runs Like, which opens the page, waits, records the like and leaves. Thank
 * then opens the reward window and passes the callback on to it, so the caller waits for that
 * window too.
 */
using Quillo.Engine.Routines;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Energy;

namespace Quillo.Game.Social;

/// <summary>Asks for a heart on the game's page, and thanks for it with an hour of endless energy.</summary>
public sealed class FBLikeController : UIWindowController
{
    public const string Path = "Common/FBLike";

    private const string Panel = "FBLoginFirst";
    private const float SecondsAway = 2;

    private Action? _onCloseOver;

    /// <param name="onCloseOver">Runs when the player is done with it.</param>
    public static bool Open(Action? onCloseOver) =>
        Manager<UIManager>.Instance.OpenCookingWindow<FBLikeController>(Path, UIWindowType.PopupTip, window => window._onCloseOver = onCloseOver) is not null;

    public override bool OnBack()
    {
        OnClickLater();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/LaterButton", _ => OnClickLater());
        BindEvent(Panel + "/FirstButton", _ => StartRoutine(Like()));
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LIKE_US_POP, automatic: true);
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void OnClickLater()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LIKE_US_LATER);
        Leave(GetItem(Panel), closed: () =>
        {
            // Both calls wait until the window has left, and the ad is tried before the caller
            // goes on.
            Manager<AdLogicManager>.Instance.TryShowInterstitial(InterstitialEnumeration.E_PopupClose);
            _onCloseOver?.Invoke();
        });
    }

    /// <summary>What the player does on the page is up to them.</summary>
    private IEnumerator<Wait?> Like()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LIKE_US_LIKE);
        Manager<AdLogicManager>.Instance.SpecialOrder = true;
        // Registered before the page opens, so the reason for the pause is known by the time the
        // player is taken out of the game.
        GlobalSystem<GamePauseManager>.Instance.RegisterPauseReason(GamePauseManager.PauseReasonMask.LikeUs);
        GamePages.OpenFriends();
        Manager<WaitingManager>.Instance.OpenWindow(SecondsAway);
        // Only time is measured here. Nothing comes back from the page, so LikeUs is called after
        // two seconds whatever the player did there.
        yield return Wait.Seconds(SecondsAway);
        Manager<FBModel>.Instance.LikeUs();
        // The callback is not run here, since Thank hands it to the reward window. Running it in
        // both places would let the caller go on twice.
        Leave(GetItem(Panel), closed: Thank);
    }

    private void Thank() => RewardNWInfinityEnergyController.Open(new ItemChangeReasonArgs(ItemChangeReason.LikeUs), _onCloseOver);
}
