using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Protocol;

namespace Quillo.Game.Net.Accounts;

/// <summary>
/// Ties the player to an account elsewhere, by which the kitchen is found again on any device. It stays tied to that: whoever
/// signs out goes on with it here, until somebody else signs in.
/// </summary>
public sealed partial class AccountManager
{
    private const string SignedOutKey = "SignedOut";

    private bool _isSignedOut;

    /// <summary>Why the last attempt has failed, in the words of who refused.</summary>
    public string LastErrorMessage { get; private set; } = "";

    public bool HasBindFacebook => !_isSignedOut && _common.FacebookId.Length > 0;

    public bool HasBindApple => !_isSignedOut && Apple.IsCurrentPlatformSupported && _common.AppleAccountId.Length > 0;

    public bool HasBindEmail => _common.Email.Length > 0;

    /// <summary>Empty for who has signed out.</summary>
    public string FacebookId => HasBindFacebook ? _common.FacebookId : "";

    /// <summary>An account leads to the kitchen, whether somebody is signed in here or not.</summary>
    private bool HasAccount => _common.FacebookId.Length > 0 || _common.AppleAccountId.Length > 0;

    /// <summary>
    /// Ties the player to the social account, or logs in with it. Whoever is tied to it signs in anew when that is due, or goes on
    /// where the last time has broken off.
    /// </summary>
    /// <param name="callback">True when the player is logged in with it and the server's save is settled.</param>
    /// <param name="cancelCallback">The player has changed his mind.</param>
    public void BindFacebook(Action<bool>? callback, Action? cancelCallback = null)
    {
        if (HasBindFacebook)
        {
            if (Facebook.IsTokenActive)
                Login(callback, cancelCallback);
            else
                RenewFacebookLogin(result => callback?.Invoke(result));
            return;
        }

        AskAnew(Facebook, () => GetFacebookToken(
            token =>
            {
                if (token.Length == 0)
                    End(false);
                else
                    Tie(() => BindFacebookWithServer(token, End), () => LoginWithFacebook(token, End), End);
            },
            cancelCallback));

        void End(bool isSignedIn)
        {
            if (!isSignedIn && !HasBindFacebook)
                Forget(Facebook);
            callback?.Invoke(isSignedIn);
        }
    }

    /// <summary>The same as <see cref="BindFacebook"/> by the other provider.</summary>
    public void BindApple(Action<bool>? callback, Action? cancelCallback = null)
    {
        if (HasBindApple)
        {
            Login(callback, cancelCallback);
            return;
        }

        AskAnew(Apple, () => GetAppleToken(
            (token, code) =>
            {
                if (token.Length == 0 || code.Length == 0)
                    End(false);
                else
                    Tie(() => BindAppleWithServer(token, code, End), () => LoginWithApple(token, code, End), End);
            },
            cancelCallback));

        void End(bool isSignedIn)
        {
            if (!isSignedIn && !HasBindApple)
                Forget(Apple);
            callback?.Invoke(isSignedIn);
        }
    }

    /// <summary>Signs the player out on this device. The server need not know: the kitchen stays with its account.</summary>
    public void LogoutWithFacebook(Action<bool>? callback) => Facebook.LogOut((_, _, error) => EndLogout(error, callback));

    public void LogoutWithApple(Action<bool>? callback) => Apple.LogOut((_, _, error) => EndLogout(error, callback));

    /// <summary>An account that belongs to another player already takes the device over to that player.</summary>
    public void BindFacebookWithServer(string token, Action<bool>? callback) => Server.Send<CBindFacebook, SBindFacebook>(
        new CBindFacebook { FacebookToken = token },
        answer =>
        {
            KeepSignedOut(false);
            _common.FacebookId = Prefer(_common.FacebookId, answer.FacebookId);
            _common.FacebookName = Prefer(_common.FacebookName, answer.FacebookName);
            _common.FacebookEmail = Prefer(_common.FacebookEmail, answer.FacebookEmail);
            Manager<ProfileExchange>.Instance.GetOrCreateProfile(callback);
        },
        (code, text, _) =>
        {
            Stage.Log.Warn($"bind facebook failure errno {code} errmsg {text}");
            if (code == ErrorCode.FacebookAlreadyBindedError)
                LoginWithFacebook(token, callback);
            else
                Refuse(text, callback);
        });

    public void BindAppleWithServer(string identityToken, string authorizationCode, Action<bool>? callback) => Server.Send<CBindApple, SBindApple>(
        new CBindApple { AppleIdentityToken = identityToken, AppleAuthorizationCode = authorizationCode },
        answer =>
        {
            KeepSignedOut(false);
            _common.AppleAccountId = Prefer(_common.AppleAccountId, answer.AppleAccountId);
            Manager<ProfileExchange>.Instance.GetOrCreateProfile(callback);
        },
        (code, text, _) =>
        {
            Stage.Log.Warn($"bind apple failure errno {code} errmsg {text}");
            if (code == ErrorCode.AppleIdAlreadyBindedError)
                LoginWithApple(identityToken, authorizationCode, callback);
            else
                Refuse(text, callback);
        });

    /// <summary>
    /// A kitchen without an account gets this one, and so does that of somebody who is signed in by the other provider. Whoever
    /// comes after a player who has signed out has a kitchen of their own.
    /// </summary>
    private void Tie(Action bind, Action login, Action<bool>? callback)
    {
        if (HasAccount && _isSignedOut)
            login();
        else if (HasLogin)
            bind();
        else if (HasBindFacebook || HasBindApple)
            Login(BindThen);
        else
            login();

        void BindThen(bool isLoggedIn)
        {
            if (isLoggedIn)
                bind();
            else
                callback?.Invoke(false);
        }
    }

    /// <summary>A program that ended in the middle of signing in has left the pass of whoever was here then.</summary>
    private static void AskAnew(SignInManager provider, Action ask) => provider.LogOut((_, _, _) => ask());

    /// <summary>The game server has not taken the pass: whoever signs in next is asked again who they are.</summary>
    private static void Forget(SignInManager provider) => provider.LogOut(null);

    private void EndLogout(SDKError error, Action<bool>? callback)
    {
        var isOut = error.Err == SDKErrorCode.Success;
        if (isOut)
            KeepSignedOut(true);
        callback?.Invoke(isOut);
    }

    private void KeepSignedOut(bool isSignedOut)
    {
        _isSignedOut = isSignedOut;
        if (isSignedOut)
            Manager<PreferenceStore>.Instance.SetInt(SignedOutKey, 1);
        else
            Manager<PreferenceStore>.Instance.DeleteKey(SignedOutKey);
    }

    private void Refuse(string reason, Action<bool>? callback)
    {
        LastErrorMessage = reason;
        callback?.Invoke(false);
    }
}
