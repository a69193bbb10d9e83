using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>
/// Signs players in with an account that they have elsewhere. What it is asked for arrives through the
/// <see cref="UserLoginDispatcher"/> of the plug-in layer.
/// </summary>
public interface IUserLogin : IServiceProvider
{
    /// <summary>Who has signed in, or null.</summary>
    UserInfo? GetUserInfo();

    LoginStatus GetUserLoginStatus();

    void Login(IReadOnlyCollection<UserPermission> allPermission);

    /// <summary>Asks for a new token although there may be one.</summary>
    void ReauthToken(IReadOnlyCollection<UserPermission> allPermission);

    bool CheckLoggedIn();

    /// <summary>Reads the player's name and e-mail address.</summary>
    void RefreshUserInfo();

    void ChangePermission(IReadOnlyCollection<UserPermission> allPermission);

    void Logout();

    void LogAdEvent(AD_Type type, AD_Event_Type eventType);

    void LogPurchaseEvent(decimal price, string currency, string productID);
}
