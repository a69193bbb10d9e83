/*
 * Carries the player through signing in and out, with a waiting window meanwhile and a message box
 * on failure. Login hands the work to AccountManager; its answer closes the waiting window, then
 * leads to the first-time present or to an offer to retry, and last to the listeners. Logout
 * merely asks, and SignOut does the work once the player agrees. Listeners hear true for success
 * and stay until unregistered.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Events;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Social;

/// <summary>Signs the player in with an account and out again, and says how it went. The first time brings a present.</summary>
public sealed class FaceBookSubSystem : GlobalSystem<FaceBookSubSystem>
{
    public const string PositionPopUp = "pop";
    public const string PositionLogin = "login";
    public const string PositionSetting = "settings";

    private const float WaitingTimeout = 10;

    /// <summary>
    /// Null while nobody listens, hence the ?. at the calls. A listener added twice is called
    /// twice, and has to be removed twice.
    /// </summary>
    private Action<bool>? _onLogin;
    private Action<bool>? _onLogout;
    private bool _bindingMark;

    /// <summary>Whether somebody has begun to sign in since this was last asked.</summary>
    public bool BindingMark
    {
        get
        {
            // Reading clears the mark: after one Login the first reader gets true and the next
            // gets false, so two readers would take it from each other.
            var mark = _bindingMark;
            _bindingMark = false;
            return mark;
        }
    }

    private static StorageCommonData Save => Manager<StorageManager>.Instance.GetStorage<StorageMain>().CommonData;

    public void RegisterLogin(Action<bool> listener) => _onLogin += listener;

    public void UnRegisterLogin(Action<bool> listener) => _onLogin -= listener;

    public void RegisterLogout(Action<bool> listener) => _onLogout += listener;

    public void UnRegisterLogout(Action<bool> listener) => _onLogout -= listener;

    /// <param name="position">From where the player comes, for the record of events.</param>
    public void Login(string position)
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_BIND_FACEBOOK_BIND, position);
        if (!Manager<APIManager>.Instance.HasNetwork)
            _onLogin?.Invoke(false);
        GlobalSystem<GamePauseManager>.Instance.RegisterPauseReason(GamePauseManager.PauseReasonMask.BindFacebook);
        Manager<WaitingManager>.Instance.OpenWindow(WaitingTimeout);
        _bindingMark = true;
        Manager<AccountManager>.Instance.BindFacebook(isBound =>
        {
            DebugUtil.Log("bind facebook result : {0}", isBound);
            // Closed before anything else opens, whatever the result.
            Manager<WaitingManager>.Instance.CloseWindow();
            if (isBound)
            {
                Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(AccountManager.LoginStateChanged));
                TryGivePresent(closed: null);
            }
            else
            {
                OfferRetry(position);
            }

            // Listeners come last, when the present or the retry box has already been set off.
            _onLogin?.Invoke(isBound);
        });
    }

    /// <summary>Whoever has signed in for the first time gets a present, and goes on where they were.</summary>
    /// <param name="closed">Runs when the player has collected it.</param>
    /// <returns>False when there is none.</returns>
    public static bool TryGivePresent(Action? closed)
    {
        DebugUtil.Log("has bind facebook before : {0}", Save.ConnectFacebook);
        // With false, closed is not called, so a caller who waits for it has to go on by itself.
        if (Save.ConnectFacebook || !Manager<AccountManager>.Instance.HasBindFacebook)
            return false;
        // Marked in the save before anything is paid, so that a second call finds the mark and
        // does not pay again.
        Save.ConnectFacebook = true;
        // Items are separated by semicolons. Empty parts are dropped before ItemData.Parse sees
        // them, so "a;b;" gives two items and an empty setting gives none.
        var rewards = GlobalSystem<DataVisiter>.Instance.GetGlobalStringConfig(ColorGlobalStringConfigKey.LinkFbReward)
            .Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(ItemData.Parse)
            .ToArray();
        FlyAnimationData[] flying = [.. rewards.Select(static reward => new FlyAnimationData(reward.Id, reward.Count))];
        // The items are added here, before the window opens; flying only tells the window what to
        // show.
        foreach (var reward in rewards)
            CommonUtils.AddRewardById(reward.Id, reward.Count, new ItemChangeReasonArgs(ItemChangeReason.BindFacebook));
        UIPublicRewardController.Show(
            new RewardWindowData(RewardViewType.Best, flying) { HideCurrencyFinish = true, LiesOverWindow = Manager<UIManager>.Instance.Stack.Count > 0 }, closed);
        return true;
    }

    /// <summary>Asks first: without the account, nobody sees their neighbours.</summary>
    public void Logout() => UIMsgBoxController.Popup(new PopupInfo
    {
        Title = "&key.UI_sign_out_title",
        Content = "&key.UI_sign_out_text",
        TxtOk = "&key.UI_sign_out",
        OnButtonOk = SignOut,
    });

    private void SignOut()
    {
        Manager<WaitingManager>.Instance.OpenWindow(WaitingTimeout);
        Manager<AccountManager>.Instance.LogoutWithFacebook(isOut =>
        {
            Manager<WaitingManager>.Instance.CloseWindow();
            if (!isOut)
            {
                UIMsgBoxController.Popup(new PopupInfo
                {
                    Title = "&key.UI_POPUP_FAILED_Title",
                    Content = "&key.UI_LOGOUT_POPUP_FAILED_Content",
                    TxtOk = "&key.UI_BUTTON_Continue",
                });
            }

            // Listeners hear the result before the game goes back to the login.
            _onLogout?.Invoke(isOut);
            CookingDataUtils.BackToLogin();
        });
    }

    /// <summary>
    /// Retry starts Login from the beginning with the same position, so the attempt is recorded
    /// again and listeners hear one more result.
    /// </summary>
    private void OfferRetry(string position) => UIMsgBoxController.Popup(new PopupInfo
    {
        Title = "&key.UI_POPUP_FAILED_Title",
        Content = "&key.UI_POPUP_FB_FAILED_Content",
        TxtOk = "&key.UI_BUTTON_Retry",
        OnButtonOk = () => Login(position),
    });
}
