using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data.ConfigHub;
using Quillo.Game.Data.Remote;
using Quillo.Game.Net.Players;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Protocol;

namespace Quillo.Game.Net.Accounts;

/// <summary>
/// Keeps the player logged in to the game server. Whoever has played once is logged in by a token; a login that was lost
/// comes back by itself, unless the player has moved on to another device.
/// </summary>
public sealed partial class AccountManager : Behaviour, IUpdate
{
    /// <summary>The type of the event that tells of a new account.</summary>
    public const string LoginStateChanged = "LOGIN_STATE_CHANGED";

    private const float AutoLoginInterval = 30;
    private const float ActiveDaysInterval = 20;

    private LoginTokens _tokens = null!;
    private StorageCommon _common = null!;
    private bool _isLoginCalled;
    private float _autoLoginTimer;
    private float _activeDaysTimer;

    public LoginStatus LoginStatus { get; private set; }

    public bool HasLogin => LoginStatus == LoginStatus.LOGIN;

    /// <summary>
    /// The player was logged out because the account is played on another device. It stays so until
    /// <see cref="Login(Action{bool}?, Action?)"/>, or both games would take the account from each other for ever.
    /// </summary>
    public bool IsLoggedInElsewhere { get; private set; }

    /// <summary>What the server has told at the last login of this run.</summary>
    public SLogin? LoginResult { get; private set; }

    internal string Token => _tokens.Token;

    private static APIManager Server => Manager<APIManager>.Instance;

    private static BIManager Analytics => Manager<BIManager>.Instance;

    private static EventManager Events => Manager<EventManager>.Instance;

    /// <summary>Logs in with the best that the save and the device can show.</summary>
    /// <param name="callback">True when the player is logged in and the server's save is settled.</param>
    /// <param name="cancelCallback">The player has changed his mind. Without it, the device has to do.</param>
    public void Login(Action<bool>? callback = null, Action? cancelCallback = null) => Login(callback, cancelCallback, isWanted: true);

    private void Login(Action<bool>? callback, Action? cancelCallback, bool isWanted)
    {
        _isLoginCalled = true;
        IsLoggedInElsewhere = false;
        DebugUtil.Log("account login loginStatus : {0}", LoginStatus);
        if (HasLogin)
        {
            if (Manager<ProfileExchange>.Instance.IsChoiceOpen)
                Manager<ProfileExchange>.Instance.GetOrCreateProfile(End);
            else
                End(true);
            Manager<ConfigHubManager>.Instance.OnLoginSuccess();
        }
        else if (HasBindFacebook && (isWanted || Facebook.IsLoggedIn))
        {
            GetFacebookToken(token => LoginWith(token.Length > 0, () => LoginWithFacebook(token, End)), cancelCallback ?? UseDevice);
        }
        else if (HasBindApple && (isWanted || Apple.IsLoggedIn))
        {
            GetAppleToken((token, code) => LoginWith(token.Length > 0 && code.Length > 0, () => LoginWithApple(token, code, End)), cancelCallback ?? UseDevice);
        }
        else
        {
            UseDevice();
        }

        void End(bool result)
        {
            callback?.Invoke(result);
            Manager<ABTestManager>.Instance.Init();
        }

        void UseDevice() => LoginWithDeviceId(DeviceHelper.GetDeviceId(), End);

        void LoginWith(bool isThere, Action login)
        {
            if (isThere)
                login();
            else
                End(false);
        }
    }

    public void LoginWithDeviceId(string deviceId, Action<bool>? callback) => Login(
        new CLogin
        {
            Checksum = Sha1.HashEx(deviceId + ConfigurationController.Instance.APIServerSecret),
            OldDeviceId = OrvaneNativeBridge.DeviceId,
        },
        callback);

    public void LoginWithEmailAndPassword(string email, string password, Action<bool>? callback) =>
        Login(new CLogin { Email = email, Password = password }, callback);

    public void LoginWithFacebook(string token, Action<bool>? callback) => LoginWithAccount(new CLogin { FacebookToken = token }, callback);

    public void LoginWithApple(string identityToken, string authorizationCode, Action<bool>? callback) =>
        LoginWithAccount(new CLogin { AppleIdentityToken = identityToken, AppleAuthorizationCode = authorizationCode }, callback);

    public void Relogin(string refreshToken, Action<bool>? callback) => Login(new CLogin { RefreshToken = refreshToken }, callback);

    /// <summary>Forgets who is logged in.</summary>
    public void Clear()
    {
        LoginStatus = LoginStatus.LOGOUT;
        _tokens.ForgetToken();
        _tokens.ForgetRefreshToken();
    }

    /// <summary>The server wants a new token.</summary>
    public void OnTokenExpire()
    {
        _tokens.ForgetToken();
        if (HasLogin)
            LoginStatus = _tokens.RefreshToken.Length > 0 ? LoginStatus.TOKEN_EXPIRED : LoginStatus.LOGOUT;
    }

    /// <summary>The account is played on another device.</summary>
    public void OnRefreshTokenExpire()
    {
        _tokens.ForgetRefreshToken();
        LoginStatus = LoginStatus.LOGOUT;
        IsLoggedInElsewhere = true;
        Events.Trigger(new AccountLoginOtherDeviceEvent());
        Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_ACCOUNT_LOGIN_OTHER_DEVICE);
    }

    public void Update()
    {
        AutoLogin(Stage.Time.RealDelta);
        if (LoginStatus == LoginStatus.TOKEN_EXPIRED)
            Relogin(_tokens.RefreshToken, static result => DebugUtil.Log("relogin result = {0}", result));

        _activeDaysTimer += Stage.Time.RealDelta;
        if (_activeDaysTimer <= ActiveDaysInterval)
            return;
        _activeDaysTimer = 0;
        ActiveDays.Refresh(_common.ActiveData, (ulong)Clock.DeviceNow);
    }

    /// <summary>Whoever has lost the save here logs in once more, for with that the server's copy comes.</summary>
    protected override void OnCreated()
    {
        var storage = Manager<StorageManager>.Instance;
        _common = storage.GetStorage<StorageCommon>();
        _isSignedOut = Manager<PreferenceStore>.Instance.HasKey(SignedOutKey);
        _tokens = new LoginTokens();
        if (_tokens.Token.Length > 0 && _tokens.Expiry > (ulong)Clock.DeviceNow && !storage.IsLost)
            LoginStatus = LoginStatus.LOGIN;
        else if (_tokens.RefreshToken.Length > 0)
            LoginStatus = LoginStatus.TOKEN_EXPIRED;
    }

    /// <summary>
    /// Somebody may have played on elsewhere since the last run, or the disk may have refused what the server has got. Whoever
    /// learns it on the front goes on with the right save, and need not choose after a level.
    /// </summary>
    protected override void OnFirstFrame()
    {
        if (!HasLogin)
            return;
        Server.HeartBeat();

        // What is not settled is asked on the way into the game, which waits for it.
        if (!Manager<ProfileExchange>.Instance.IsChoiceOpen)
            Manager<ProfileExchange>.Instance.GetOrCreateProfile(null);
    }

    /// <summary>Nobody has asked for it, so nobody is asked anything: it goes by what is there.</summary>
    private void AutoLogin(float seconds)
    {
        if (!_isLoginCalled || IsLoggedInElsewhere || LoginStatus != LoginStatus.LOGOUT)
            return;
        _autoLoginTimer += seconds;
        if (_autoLoginTimer <= AutoLoginInterval || !Server.HasNetwork)
            return;
        _autoLoginTimer = 0;
        Login(static result => DebugUtil.Log("AutoLogin result = {0}", result), cancelCallback: null, isWanted: false);
    }

    /// <summary>Somebody else may go on here: the server gets what was played before that.</summary>
    private void LoginWithAccount(CLogin request, Action<bool>? callback)
    {
        // The server may have been away when the last login ran out.
        if (LoginStatus == LoginStatus.LOGOUT && _tokens.RefreshToken.Length > 0 && Manager<StorageManager>.Instance.HasUnsentPlay)
            LoginStatus = LoginStatus.TOKEN_EXPIRED;
        if (LoginStatus != LoginStatus.LOGOUT)
            StartRoutine(SendKitchen(() => Login(request, callback)));
        else
            Login(request, callback);
    }

    private IEnumerator<Wait?> SendKitchen(Action next)
    {
        var (storage, exchange) = (Manager<StorageManager>.Instance, Manager<ProfileExchange>.Instance);

        // Once a day, the login is just being renewed.
        exchange.IsLeaving = true;
        yield return Wait.Until(() => !exchange.IsBusy && LoginStatus is LoginStatus.LOGIN or LoginStatus.LOGOUT);
        var played = storage.Versions.LocalVersion;

        // Where the answer to an earlier upload never came, the first try only finds out what the server has.
        for (var tries = 0; tries < 2 && storage.Versions.RemoteVersionACK < played && exchange is { CanUpload: true, IsChoiceOpen: false }; tries++)
        {
            exchange.UploadProfile();
            yield return Wait.Until(() => !exchange.IsBusy);
        }

        exchange.IsLeaving = false;
        next();
    }

    private void Login(CLogin request, Action<bool>? callback)
    {
        if (LoginStatus == LoginStatus.LOGIN_LOCKING)
        {
            DebugUtil.Log("LOGIN_LOCKING");
            callback?.Invoke(false);
            return;
        }

        LoginStatus = LoginStatus.LOGIN_LOCKING;
        var isSignIn = request.FacebookToken.Length > 0 || request.AppleIdentityToken.Length > 0;
        request.DeviceId = DeviceHelper.GetDeviceId();
        request.Platform = (Platform)DeviceHelper.GetPlatform();
        request.AdjustId = _common.AdjustId;
        request.InviteCode = _common.InviteCode;
        request.Idfa = _common.Idfa;
        request.Idfv = _common.Idfv;
        request.GpsAdid = _common.Gaid;
        request.FirebaseInstanceId = _common.FirebaseInstanceId;
        request.KnownPlayerId = isSignIn && _isSignedOut ? 0 : (uint)_common.PlayerId;
        request.GroupId = Manager<ChangeableConfig>.Instance.GetGroups();
        Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_LOGIN_START);
        Server.Send<CLogin, SLogin>(
            request,
            answer =>
            {
                // An answer that came damaged logs nobody in.
                if (answer is not { Token.Length: > 0, RefreshToken.Length: > 0, PlayerId: > 0 })
                {
                    Fail(ErrorCode.UnknownError, "the answer is damaged");
                    return;
                }

                if (Manager<ProfileExchange>.Instance.IsInLevel && IsSomebodyElse(answer))
                {
                    Fail(ErrorCode.UnknownError, "the level of another player is not over");
                    return;
                }

                Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_LOGIN_SUCCESS);
                OnLoginSuccess(answer, isSignIn);
                Manager<ProfileExchange>.Instance.GetOrCreateProfile(result =>
                {
                    // The save may be another one now, from before the account was tied to what the server has told.
                    UpdateStorageAfterLogin(answer);
                    callback?.Invoke(result);
                });
            },
            (code, text, _) => Fail(code, text));

        void Fail(ErrorCode code, string text)
        {
            Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_LOGIN_FAILURE, code.ToString(), text);
            LoginStatus = LoginStatus.LOGOUT;
            Stage.Log.Warn($"login failed errno = {code} errmsg = {text}");
            callback?.Invoke(false);
        }
    }

    private void OnLoginSuccess(SLogin answer, bool isSignIn)
    {
        _tokens.Keep(answer.Token, answer.RefreshToken, answer.Expire + (ulong)Clock.DeviceNow);
        LoginStatus = LoginStatus.LOGIN;
        LoginResult = answer;
        var hadAccount = HasAccount;
        if (_common.PlayerId == 0)
            Manager<ProfileExchange>.Instance.ReplaceLost(answer);
        else if (_common.PlayerId != answer.PlayerId)
            Manager<ProfileExchange>.Instance.ChangePlayer(answer, IsSomebodyElse(answer));
        IsLoggedInElsewhere = false;
        UpdateStorageAfterLogin(answer);

        // Who plays, and whose save lies here, change in one piece, whenever the program ends.
        Manager<StorageManager>.Instance.SaveToLocal();

        // The server knows an account of this kitchen that nobody has signed in with here.
        if (isSignIn)
            KeepSignedOut(false);
        else if (!hadAccount && HasAccount && !Facebook.IsLoggedIn && !Apple.IsLoggedIn)
            KeepSignedOut(true);
        if (ConfigurationController.Instance.SocketIOEnabled)
            Server.Push.CloseWebsocket();
        Events.Trigger(new LoginEvent());
        Server.HeartBeat();
        Manager<ChangeableConfig>.Instance.SetGroupId(answer.GroupId);
        Manager<ConfigHubManager>.Instance.OnLoginSuccess();
    }

    /// <summary>A server that has lost its state makes a new player of the same person, who keeps everything; so does a guest.</summary>
    private bool IsSomebodyElse(SLogin next)
    {
        return next.PlayerId != _common.PlayerId && HasAccount && (next.FacebookId, next.AppleAccountId) is not ("", "")
            && !IsSame(next.FacebookId, _common.FacebookId) && !IsSame(next.AppleAccountId, _common.AppleAccountId);

        static bool IsSame(string next, string before) => next.Length > 0 && next == before;
    }

    private void UpdateStorageAfterLogin(SLogin answer)
    {
        _common.PlayerId = answer.PlayerId;
        _common.FacebookId = Prefer(answer.FacebookId, _common.FacebookId);
        _common.FacebookName = Prefer(answer.FacebookName, _common.FacebookName);
        _common.FacebookEmail = Prefer(answer.FacebookEmail, _common.FacebookEmail);
        _common.AppleAccountId = Prefer(_common.AppleAccountId, answer.AppleAccountId);
        _common.Country = Prefer(_common.Country, answer.Region?.CountryCode ?? "");
        _common.Region = Prefer(_common.Region, answer.Region?.RegionCode ?? "");
        _common.TimeZone = Prefer(_common.TimeZone, answer.Region?.TimeZone ?? "");
        if (_common.InstalledAt == 0)
            _common.InstalledAt = answer.Timestamp;
    }

    /// <summary>Whoever plays on here while the account is used elsewhere is asked again as soon as they want something of the server.</summary>
    /// <returns>False when that is not the reason why they can't have it.</returns>
    public bool OfferToPlayHere()
    {
        if (!IsLoggedInElsewhere || !Server.HasNetwork)
            return false;
        Events.Trigger(new AccountLoginOtherDeviceEvent());
        return true;
    }

    private static string Prefer(string first, string second) => first.Length > 0 ? first : second;
}
