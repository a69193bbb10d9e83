using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Login;

/// <summary>
/// Where a login provider reports what it was asked for. Whoever listens hears it on the thread of the provider.
/// </summary>
public sealed class UserLoginDispatcher
{
    /// <param name="pluginId">The name of the provider's plug-in.</param>
    /// <param name="userInfo">Who is signed in now, or null.</param>
    /// <param name="error">How it went.</param>
    public delegate void UserLoginCallback(string pluginId, UserInfo? userInfo, SDKError error);

    public event UserLoginCallback? OnLoginOver;

    public event UserLoginCallback? OnLogoutOver;

    public event UserLoginCallback? OnRefreshUserInfoOver;

    public event UserLoginCallback? OnChangePermissionOver;

    public event UserLoginCallback? OnReauthAccessTokenOver;

    public void ProcessLoginOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        OnLoginOver?.Invoke(pluginId, userInfo, error);

    public void ProcessLogoutOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        OnLogoutOver?.Invoke(pluginId, userInfo, error);

    public void ProcessRefreshUserInfoOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        OnRefreshUserInfoOver?.Invoke(pluginId, userInfo, error);

    public void ProcessChangePermissionOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        OnChangePermissionOver?.Invoke(pluginId, userInfo, error);

    public void ProcessReauthAccessTokenOver(string pluginId, UserInfo? userInfo, SDKError error) =>
        OnReauthAccessTokenOver?.Invoke(pluginId, userInfo, error);
}
