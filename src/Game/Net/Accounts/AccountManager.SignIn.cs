using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Net.Accounts;

/// <summary>Gets from the providers of accounts what the game server wants to see.</summary>
public sealed partial class AccountManager
{
    /// <summary>A provider of accounts waits for the player.</summary>
    public bool IsAskingPlayer => Facebook.IsAsking || Apple.IsAsking;

    private static FacebookManager Facebook => Manager<FacebookManager>.Instance;

    private static AppleLoginManager Apple => Manager<AppleLoginManager>.Instance;

    /// <param name="callback">Gets the token, or an empty one when there is none.</param>
    /// <param name="cancelCallback">The player has changed his mind; without it that is an error too.</param>
    public void GetFacebookToken(Action<string> callback, Action? cancelCallback)
    {
        if (Facebook.IsLoggedIn)
            callback(Recall(Facebook, "IsLoggedInAndEmptyFacebookToken")?.UserToken ?? "");
        else
            Facebook.Login((_, user, error) => End(error, cancelCallback, () => callback(user?.UserToken ?? ""), () => callback("")));
    }

    /// <param name="callback">Gets the identity token and the authorisation code, or two empty texts.</param>
    /// <param name="cancelCallback">The player has changed his mind; without it that is an error too.</param>
    public void GetAppleToken(Action<string, string> callback, Action? cancelCallback)
    {
        if (Apple.IsLoggedIn)
            Give(Recall(Apple, "IsLoggedInAndEmptyAppleToken"));
        else
            Apple.Login((_, user, error) => End(error, cancelCallback, () => Give(user), () => callback("", "")));

        void Give(UserInfo? user) => callback(user?.AppleIdentityToken ?? "", user?.AppleAuthorizationCode ?? "");
    }

    /// <param name="callback">Gets the new token, or an empty one when there is none.</param>
    public void ReauthFacebookToken(Action<string> callback) =>
        Facebook.ReauthFacebookToken((_, user, error) => End(error, null, () => callback(user?.UserToken ?? ""), () => callback("")));

    /// <summary>A provider may say that somebody has signed in, and not know who.</summary>
    private UserInfo? Recall(SignInManager provider, string failure)
    {
        var user = provider.GetUserInfo();
        if (user is null)
            LastErrorMessage = failure;
        return user;
    }

    private void End(SDKError error, Action? cancel, Action succeed, Action fail)
    {
        if (error.Err == SDKErrorCode.Success)
        {
            succeed();
        }
        else if (error.Err == SDKErrorCode.UserCanceled && cancel is not null)
        {
            cancel();
        }
        else
        {
            LastErrorMessage = error.ErrMsg;
            fail();
        }
    }

    /// <summary>The player is logged in, but the game may not ask the social network for friends any more.</summary>
    private void RenewFacebookLogin(Action<bool> callback)
    {
        Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_REAUTH_FACEBOOK_ACCESS_TOKEN_POP);
        Events.Trigger(new ReauthFacebookAccessTokenPopEvent());
        ReauthFacebookToken(token =>
        {
            if (token.Length == 0)
            {
                Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_REAUTH_FACEBOOK_DATA_ACCESS_FAILURE);
                Events.Trigger(new ReauthFacebookAccessTokenFailureEvent());
                callback(false);
                return;
            }

            Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_REAUTH_FACEBOOK_ACCESS_TOKEN_SUCCESS);
            Events.Trigger(new ReauthFacebookAccessTokenSuccessEvent());
            LoginWithFacebook(token, callback);
        });
    }
}
