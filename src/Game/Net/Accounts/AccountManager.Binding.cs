using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Protocol;

namespace Quillo.Game.Net.Accounts;

/// <summary>Ties the player to an account elsewhere, by which the save is found again on any device.</summary>
public sealed partial class AccountManager
{
    /// <summary>Why the last attempt has failed, in the words of who refused.</summary>
    public string LastErrorMessage { get; private set; } = "";

    public bool HasBindFacebook => _common.FacebookId.Length > 0;

    public bool HasBindApple => Apple.IsCurrentPlatformSupported && _common.AppleAccountId.Length > 0;

    public bool HasBindEmail => _common.Email.Length > 0;

    public string FacebookId => _common.FacebookId;

    /// <summary>Ties the player to the social account, or logs in with it. Whoever is tied to it signs in anew when that is due.</summary>
    /// <param name="callback">True when the player is logged in with it and the server's save is settled.</param>
    /// <param name="cancelCallback">The player has changed his mind.</param>
    public void BindFacebook(Action<bool>? callback, Action? cancelCallback = null)
    {
        if (HasBindFacebook)
        {
            if (Facebook.IsTokenActive)
                callback?.Invoke(true);
            else
                RenewFacebookLogin(result => callback?.Invoke(result));
            return;
        }

        GetFacebookToken(
            token =>
            {
                if (token.Length == 0)
                    callback?.Invoke(false);
                else if (HasLogin)
                    BindFacebookWithServer(token, callback);
                else
                    LoginWithFacebook(token, callback);
            },
            cancelCallback);
    }

    /// <summary>The same as <see cref="BindFacebook"/> by the other provider.</summary>
    public void BindApple(Action<bool>? callback, Action? cancelCallback = null)
    {
        if (HasBindApple)
        {
            callback?.Invoke(true);
            return;
        }

        GetAppleToken(
            (token, code) =>
            {
                if (token.Length == 0 || code.Length == 0)
                    callback?.Invoke(false);
                else if (HasLogin)
                    BindAppleWithServer(token, code, callback);
                else
                    LoginWithApple(token, code, callback);
            },
            cancelCallback);
    }

    /// <summary>Takes the social account off the player, who stays logged in on this device.</summary>
    public void LogoutWithFacebook(Action<bool>? callback) => Server.Send<CUnbindFacebook, SUnbindFacebook>(
        new CUnbindFacebook { DeviceId = DeviceHelper.GetDeviceId() },
        _ => Facebook.LogOut((_, _, error) => EndLogout(error, () => _common.FacebookId = "", callback)),
        (code, text, _) => RefuseLogout(code, text, callback));

    public void LogoutWithApple(Action<bool>? callback)
    {
        if (!Apple.IsCurrentPlatformSupported)
        {
            callback?.Invoke(false);
            return;
        }

        Server.Send<CUnbindApple, SUnbindApple>(
            new CUnbindApple { DeviceId = DeviceHelper.GetDeviceId() },
            _ => Apple.LogOut((_, _, error) => EndLogout(error, () => _common.AppleAccountId = "", callback)),
            (code, text, _) => RefuseLogout(code, text, callback));
    }

    /// <summary>An account that belongs to another player already takes the device over to that player.</summary>
    public void BindFacebookWithServer(string token, Action<bool>? callback) => Server.Send<CBindFacebook, SBindFacebook>(
        new CBindFacebook { FacebookToken = token },
        answer =>
        {
            _common.FacebookId = Prefer(_common.FacebookId, answer.FacebookId);
            _common.FacebookName = Prefer(_common.FacebookName, answer.FacebookName);
            _common.FacebookEmail = Prefer(_common.FacebookEmail, answer.FacebookEmail);
            Manager<ProfileExchange>.Instance.GetOrCreateProfile(callback);
        },
        (code, text, _) =>
        {
            Stage.Log.Warn($"bind facebook failure errno {code} errmsg {text}");
            if (code == ErrorCode.FacebookAlreadyBindedError)
                SwitchPlayer(() => LoginWithFacebook(token, callback));
            else
                Refuse(text, callback);
        });

    public void BindAppleWithServer(string identityToken, string authorizationCode, Action<bool>? callback) => Server.Send<CBindApple, SBindApple>(
        new CBindApple { AppleIdentityToken = identityToken, AppleAuthorizationCode = authorizationCode },
        answer =>
        {
            _common.AppleAccountId = Prefer(_common.AppleAccountId, answer.AppleAccountId);
            Manager<ProfileExchange>.Instance.GetOrCreateProfile(callback);
        },
        (code, text, _) =>
        {
            Stage.Log.Warn($"bind apple failure errno {code} errmsg {text}");
            if (code == ErrorCode.AppleIdAlreadyBindedError)
                SwitchPlayer(() => LoginWithApple(identityToken, authorizationCode, callback));
            else
                Refuse(text, callback);
        });

    private void SwitchPlayer(Action login)
    {
        Clear();
        login();
    }

    private static void EndLogout(SDKError error, Action forget, Action<bool>? callback)
    {
        var isOut = error.Err == SDKErrorCode.Success;
        if (isOut)
            forget();
        callback?.Invoke(isOut);
    }

    private void RefuseLogout(ErrorCode code, string reason, Action<bool>? callback)
    {
        Stage.Log.Warn($"unbind failure errno {code} errmsg {reason}");
        callback?.Invoke(false);
    }

    private void Refuse(string reason, Action<bool>? callback)
    {
        LastErrorMessage = reason;
        callback?.Invoke(false);
    }
}
