/*
 * Passes the ends of both Apple login and logout from the SDK to the inherited Complete, and
 * supplies the service that the base class works with.
 */
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Net.Accounts;

/// <summary>The other way to sign in, which not every platform has.</summary>
public sealed class AppleLoginManager : SignInManager
{
    private readonly SDK _sdk = Manager<SDK>.Instance;

    public AppleLoginManager()
    {
        _sdk.AppleLoginDispatcher.OnLoginOver += Complete;
        _sdk.AppleLoginDispatcher.OnLogoutOver += Complete;
    }

    public bool IsCurrentPlatformSupported => Service is not null;

    public bool CanShowAppleLogin => IsCurrentPlatformSupported && !Manager<AccountManager>.Instance.HasBindApple;

    /// <summary>
    /// Looked up at each call, not kept; null makes IsCurrentPlatformSupported false.
    /// </summary>
    protected override IUserLogin? Service => _sdk.AppleLoginService;
}
