/*
 * Leads a player through signing in, on a board that either asks or welcomes. OnOpenWindow picks
 * the state from FBModel. OnClickLogIn starts the binding, and OnBound either turns the board to
 * the welcome or lets the player try again. From then on _isSignedIn decides what leaving means:
 * without an account it counts as "later", with one it goes through TakePresent. Either way the
 * callback given to Open is passed along.
 */
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Systems;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Social;

/// <summary>
/// Asks a player without an account to sign in, so that the kitchen is found again on any device. Whoever has one sees their pass.
/// </summary>
public sealed class FBLoginFirstController : UIWindowController
{
    private const string Path = "Common/FBLoginFirst";
    private const string Board = "FBLoginFirst";
    private const float WaitingTimeout = 30;

    /// <summary>
    /// Made in PrivateAwake, so it is there before any button can be pressed.
    /// </summary>
    private PassBoard _board = null!;
    private Action? _onCloseOver;
    /// <summary>
    /// Set by Welcome, both for a player who came with an account and for one who has just signed
    /// in. OnBack reads it to choose between the present and "later".
    /// </summary>
    private bool _isSignedIn;

    /// <param name="entry">From where, for the record of events.</param>
    /// <param name="onCloseOver">Runs when the player is done with it.</param>
    /// <param name="isForNeighbours">The player wants to reach them: that is said, and what lies below stays.</param>
    /// <returns>Whether it has opened.</returns>
    public static bool Open(string entry, Action? onCloseOver = null, bool isForNeighbours = false)
    {
        var type = isForNeighbours ? UIWindowType.PopupTip : UIWindowType.Normal;
        // The callback is stored while the window is being opened. If none opens, false is
        // returned, no event is recorded and the callback is left to the caller.
        if (Manager<UIManager>.Instance.OpenCookingWindow<FBLoginFirstController>(Path, type, board => board._onCloseOver = onCloseOver) is not { } window)
            return false;
        if (isForNeighbours)
            window.GetItem<Label>(Board + "/Title/Ask/Text")!.Text = "&key.UI_pass_for_neighbours";
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_BIND_FACEBOOK_POP, entry, automatic: true);
        return true;
    }

    public override bool OnBack()
    {
        if (_isSignedIn)
            Leave(GetItem(Board), closed: TakePresent);
        else
            OnClickLater();
        return true;
    }

    protected override void PrivateAwake()
    {
        _board = new PassBoard(Object, Board);
        BindEvent(Board + "/LaterButton", _ => OnClickLater());
        BindEvent(Board + "/FirstButton", _ => OnClickLogIn());
        // The button on the welcome shares OnBack, which by then leads to the present.
        BindEvent(Board + "/Done/GoButton", _ => OnBack());
        BindEvent(Board + "/OutButton", static _ => GlobalSystem<FaceBookSubSystem>.Instance.Logout());
    }

    protected override void OnOpenWindow()
    {
        IHomeWindow.Opened?.ShowRoomInfo(false);
        // Signing out is offered only to a player who was signed in already when the window
        // opened.
        GetItem(Board + "/OutButton")!.SetActive(Manager<FBModel>.Instance.IsSignedIn);
        if (Manager<FBModel>.Instance.IsSignedIn)
            Welcome();
        else
            _board.Show(PassBoard.State.Ask);
    }

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);

    private void OnClickLater()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_BIND_FACEBOOK_LATER);
        Leave(GetItem(Board), closed: _onCloseOver);
    }

    private void OnClickLogIn()
    {
        // Covers the window for at most 30 seconds while the binding runs. OnBound takes it away
        // as soon as there is a result.
        Manager<WaitingManager>.Instance.OpenWindow(WaitingTimeout);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_BIND_FACEBOOK_BIND, "popup");
        Manager<AdLogicManager>.Instance.SpecialOrder = true;
        Manager<AccountManager>.Instance.BindFacebook(OnBound);
    }

    private void OnBound(bool result)
    {
        Manager<WaitingManager>.Instance.CloseWindow();
        // The outcome is recorded and announced before the check below, because the rest of the
        // game has to hear of a new account even if this window is gone.
        if (!result)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_BIND_FACEBOOK_FAIL, "UNKNOWN", status: "False");
        else
            Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(AccountManager.LoginStateChanged));
        // The answer can come after the window has been closed, and then there are no labels or
        // board left to change.
        if (Object.IsDying)
            return;
        if (result)
        {
            Welcome();
            return;
        }

        // The button keeps its binding, so pressing it again starts a new attempt through
        // OnClickLogIn.
        GetItem<Label>(Board + "/FirstButton/Text")!.Text = "&key.UI_button_retry_text";
        _board.Fail();
    }

    private void TakePresent()
    {
        // TryGivePresent gets the callback to run after the present. When there is no present to
        // give, it is run here, so the caller is not left waiting.
        if (!FaceBookSubSystem.TryGivePresent(_onCloseOver))
            _onCloseOver?.Invoke();
    }

    private void Welcome()
    {
        _isSignedIn = true;
        // Both choices go, since neither asking again nor "later" fits a player with an account.
        GetItem(Board + "/LaterButton")!.SetActive(false);
        GetItem(Board + "/FirstButton")!.SetActive(false);
        // The user info may be missing even now, so the board has to do with a null name.
        _board.Welcome(Manager<FacebookManager>.Instance.GetUserInfo()?.UserName);
    }
}
