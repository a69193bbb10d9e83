using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Net.Accounts;

/// <summary>
/// Asks a provider of accounts for one thing at a time. Only who has asked last hears how it went, once and on the main
/// thread.
/// </summary>
public abstract class SignInManager
{
    private readonly Stage _stage = Stage.Current;
    private UserLoginDispatcher.UserLoginCallback? _waiting;

    public bool IsLoggedIn => Service?.CheckLoggedIn() == true;

    /// <summary>The player is asked who they are, and takes their time.</summary>
    public bool IsAsking { get; private set; }

    protected abstract IUserLogin? Service { get; }

    /// <summary>What the player is asked to allow.</summary>
    protected virtual IReadOnlyCollection<UserPermission> Permissions => [];

    /// <summary>Who has signed in. Nobody has: then the player is asked to, and there is no answer yet.</summary>
    public UserInfo? GetUserInfo()
    {
        if (!IsLoggedIn)
            Login(null);
        return Service?.GetUserInfo();
    }

    /// <summary>Whoever has signed in already is the answer, and nobody is called back.</summary>
    public UserInfo? Login(UserLoginDispatcher.UserLoginCallback? callback)
    {
        if (IsLoggedIn)
            return Service!.GetUserInfo();
        Ask(callback, service => service.Login(Permissions));
        return null;
    }

    public void LogOut(UserLoginDispatcher.UserLoginCallback? callback) => Ask(callback, static service => service.Logout());

    protected void Ask(UserLoginDispatcher.UserLoginCallback? callback, Action<IUserLogin> request)
    {
        _waiting = callback ?? _waiting;
        IsAsking = true;
        if (Service is { } service)
            request(service);
        else
            Complete("", null, new SDKError(SDKErrorCode.NotSupported, ErrMsg: "nobody signs in this way here"));
    }

    protected void Complete(string pluginId, UserInfo? userInfo, SDKError error) => _stage.Posts.Post(() =>
    {
        var waiting = _waiting;
        _waiting = null;
        IsAsking = false;
        if (error.Err != SDKErrorCode.Success)
            DebugUtil.Log("{0} has answered {1}: {2}", GetType().Name, error.Err, error.ErrMsg);
        waiting?.Invoke(pluginId, userInfo, error);
    });
}
