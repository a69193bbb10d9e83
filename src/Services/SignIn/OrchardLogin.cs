/*
 * Fits a StreetPass to the login interface that the game uses for Apple accounts. Who is signed in
 * is held by the pass alone, read back in the constructor and asked afresh by each query, so its
 * expiry counts here as well. Login, RefreshUserInfo and Logout return nothing; their outcome goes
 * to the SDK's dispatcher.
 */
using Quillo.Game;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Protocol;

namespace Quillo.Services.SignIn;

/// <summary>The second provider of accounts, for whoever switches it on.</summary>
internal sealed class OrchardLogin : IAppleLogin
{
    private readonly StreetPass _pass = new(SocialProviders.Apple, "&key.UI_sign_in_orchard_title");

    public OrchardLogin() => _pass.Remember();

    public PluginDefine Define { get; } = new("", SocialProviders.Apple, "1.0");

    private static UserLoginDispatcher Dispatcher => Manager<SDK>.Instance.AppleLoginDispatcher;

    public void DisposePlugin(string pluginName)
    {
    }

    /// <summary>
    /// The user is checked before Pass is read, because a pass can't be made without one.
    /// </summary>
    public UserInfo? GetUserInfo() => _pass.User is { } user
        ? new UserInfo
        {
            UserId = user.Id,
            UserName = user.Name,
            Email = user.Email,
            Status = LoginStatus.UserLogin,
            AppleIdentityToken = _pass.Pass,
            AppleAuthorizationCode = user.Id,
        }
        : null;

    public LoginStatus GetUserLoginStatus() => CheckLoggedIn() ? LoginStatus.UserLogin : LoginStatus.NotLogin;

    public bool CheckLoggedIn() => _pass.User is not null;

    /// <summary>
    /// The pass keeps the new person before it calls back, so GetUserInfo already finds them. After
    /// a change of mind it still gives whoever was signed in before, along with the error.
    /// </summary>
    public void Login(IReadOnlyCollection<UserPermission> allPermission) =>
        _pass.Ask(error => Dispatcher.ProcessLoginOver(Define.PluginName, GetUserInfo(), ErrorOf(error)));

    public void ReauthToken(IReadOnlyCollection<UserPermission> allPermission) => Login(allPermission);

    public void ChangePermission(IReadOnlyCollection<UserPermission> allPermission) => Login(allPermission);

    public void RefreshUserInfo() => Dispatcher.ProcessRefreshUserInfoOver(Define.PluginName, GetUserInfo(), SDKError.None);

    public void Logout()
    {
        // Forgotten first, so that whoever hears of the logout finds nobody signed in.
        _pass.Forget();
        Dispatcher.ProcessLogoutOver(Define.PluginName, null, SDKError.None);
    }

    public void LogAdEvent(AD_Type type, AD_Event_Type eventType)
    {
    }

    public void LogPurchaseEvent(decimal price, string currency, string productID)
    {
    }

    /// <summary>
    /// Null and empty mean opposite things here, a cancelled window and a success, so they need
    /// separate cases.
    /// </summary>
    private static SDKError ErrorOf(string? error) => error switch
    {
        null => new SDKError(SDKErrorCode.UserCanceled, ErrMsg: "user canceled"),
        "" => SDKError.None,
        _ => new SDKError(SDKErrorCode.NetworkError, ErrMsg: error),
    };
}
