/*
 * Runs the window that binds the player's save to an account. Open shows it, OnOpenWindow fits the
 * buttons to the accounts that can still be bound, and a tap opens the waiting window and hands
 * AccountManager two callbacks. An answer goes to End, which tells the rest of the game and then
 * enters the world or shows the failure; a break-off goes to Cancel alone. Both ways close the
 * waiting window that Wait opened.
 */
using System.Numerics;
using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Social;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Start.Login;

/// <summary>Offers the player an account, by which the kitchen is found again on any device. Whoever gets one goes home.</summary>
public sealed class SaveProgressController : UIWindowController
{
    private const string Path = "Common/SaveProgress";
    private const string Buttons = "Root/Buttons/";
    private const float WaitingTimeout = 30;

    /// <summary>Whoever asks the player something has opened a window by then.</summary>
    private const float WaitingDelay = 0.5f;

    /// <summary>Of the button for the social network beside that for the other provider.</summary>
    private static readonly Vector2 SharedRoom = new(280, 92);

    private PassBoard _board = null!;

    public static void Open()
    {
        Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LOGIN_SAVE_PROGRESS);
    }

    /// <summary>
    /// Closes the window just as the close button does, event included, and returns true, unlike
    /// the login window behind it, which returns false.
    /// </summary>
    public override bool OnBack()
    {
        OnCloseClick();
        return true;
    }

    protected override void PrivateAwake()
    {
        _board = new PassBoard(Object, "Root");
        BindEvent(Buttons + "close", _ => OnCloseClick());
        BindEvent(Buttons + "FBSignButton", _ => OnFacebookLoginClick());
        BindEvent(Buttons + "AppleSignButton", _ => OnAppleLoginClick());
    }

    protected override void OnOpenWindow()
    {
        // The button is hidden once Facebook is bound. It gets the smaller size only when the
        // Apple button stands beside it; otherwise the Apple button is hidden and the size stays
        // as it was.
        GetItem(Buttons + "FBSignButton")!.SetActive(!Manager<AccountManager>.Instance.HasBindFacebook);
        if (Manager<AppleLoginManager>.Instance.CanShowAppleLogin)
            GetItem(Buttons + "FBSignButton")!.Transform.Size = SharedRoom;
        else
            GetItem(Buttons + "AppleSignButton")!.SetActive(false);
        _board.Show(PassBoard.State.Ask);
    }

    private void OnCloseClick()
    {
        Leave(GetItem("Root"));
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LOGIN_SAVE_PROGRESS_CLOSE);
    }

    private void OnFacebookLoginClick()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LOGIN_TAP_FACEBOOK);
        Wait(GameEventType.GAME_EVENT_LOGIN_FACEBOOK_START);
        // A refused result and a break-off send the same failure event, so the events can't tell
        // them apart. Only the refused result changes the board.
        Manager<AccountManager>.Instance.BindFacebook(
            result => End(
                result,
                result ? GameEventType.GAME_EVENT_LOGIN_FACEBOOK_FINISH : GameEventType.GAME_EVENT_LOGIN_FACEBOOK_FAILURE),
            () => Cancel(GameEventType.GAME_EVENT_LOGIN_FACEBOOK_FAILURE));
    }

    private void OnAppleLoginClick()
    {
        Wait(GameEventType.GAME_EVENT_LOGIN_APPLE_START);
        Manager<AccountManager>.Instance.BindApple(
            result => End(
                result,
                result ? GameEventType.GAME_EVENT_LOGIN_APPLE_FINISH : GameEventType.GAME_EVENT_LOGIN_APPLE_FAILURE),
            () => Cancel(GameEventType.GAME_EVENT_LOGIN_APPLE_FAILURE));
    }

    /// <summary>
    /// Pairs with Cancel: whatever opens the waiting window here must reach Cancel, directly or
    /// through End, or the player waits until the timeout of 30 seconds.
    /// </summary>
    private static void Wait(GameEventType started)
    {
        Manager<WaitingManager>.Instance.OpenWindow(WaitingTimeout, WaitingDelay);
        QuilloBI.SendGameEvent(started, "login");
    }

    /// <summary>
    /// Also runs after a success, since End calls it with the finish event; it ends the waiting,
    /// not the login.
    /// </summary>
    private static void Cancel(GameEventType ended)
    {
        Manager<WaitingManager>.Instance.CloseWindow();
        QuilloBI.SendGameEvent(ended, "login");
    }

    private void End(bool result, GameEventType ended)
    {
        Cancel(ended);
        if (result)
        {
            LoginController.SendLoginEvent();
            // Sent before the check below, because the account has changed even if this window is
            // gone. LoginController hears it and decides anew whether to show its save button.
            Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(AccountManager.LoginStateChanged));
        }

        // The answer may come after the player has closed the window. Then there is no board to
        // change, and the player is not taken into the world.
        if (Object.IsDying)
            return;
        if (result)
            EnterWorld();
        else
            ShowFailure();
    }

    private void ShowFailure()
    {
        GetItem<Label>(Buttons + "FBSignButton/Text")!.Text = "&key.UI_button_retry_text";
        _board.Fail();
    }

    private void EnterWorld()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ENTER_GAME_LOADING_START);
        // Entering the world is handed to Leave as a callback, not called beside it, so that Leave
        // decides when it happens.
        Leave(GetItem("Root"), static () => Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm()));
    }
}
