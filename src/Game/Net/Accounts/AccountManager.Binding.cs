using Quillo.Game.Sdk.Storage;
using Quillo.Protocol;

namespace Quillo.Game.Net;

/// <summary>Ties the player to an account elsewhere, by which the save is found again on any device.</summary>
public sealed partial class AccountManager
{
    /// <summary>Why the last attempt has failed, in the words of who refused.</summary>
    public string LastErrorMessage { get; private set; } = "";

    public bool HasBindFacebook => _common.FacebookId.Length > 0;

    public bool HasBindEmail => _common.Email.Length > 0;

    public string FacebookId => _common.FacebookId;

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

    private void Refuse(string reason, Action<bool>? callback)
    {
        LastErrorMessage = reason;
        callback?.Invoke(false);
    }
}
