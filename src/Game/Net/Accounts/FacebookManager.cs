using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Net.Accounts;

/// <summary>The player's account on the social network.</summary>
public sealed partial class FacebookManager : SignInManager
{
    private readonly SDK _sdk = Manager<SDK>.Instance;
    private readonly ConfigurationController _settings = ConfigurationController.Instance;

    public FacebookManager()
    {
        _sdk.LoginDispatcher.OnLoginOver += Complete;
        _sdk.LoginDispatcher.OnLogoutOver += Complete;
        _sdk.LoginDispatcher.OnReauthAccessTokenOver += Complete;
    }

    protected override IUserLogin? Service => _sdk.LoginService;

    protected override IReadOnlyCollection<UserPermission> Permissions =>
    [
        .. _settings.UserPermissionLoginToken ? [UserPermission.LoginToken] : Array.Empty<UserPermission>(),
        .. _settings.UserPermissionBasicInfo ? [UserPermission.BasicInfo] : Array.Empty<UserPermission>(),
        .. _settings.UserPermissionPublish ? [UserPermission.Publish] : Array.Empty<UserPermission>(),
        .. _settings.UserPermissionFriendList ? [UserPermission.FriendList] : Array.Empty<UserPermission>(),
    ];

    /// <summary>Asks for a new token although there may be one.</summary>
    public void ReauthFacebookToken(UserLoginDispatcher.UserLoginCallback? callback) =>
        Ask(callback, service => service.ReauthToken(Permissions));

    /// <summary>The game server takes the network's token no longer. Nobody is asked for a new one before they want to see their friends.</summary>
    public void OnFacebookAuthExpire()
    {
    }
}
