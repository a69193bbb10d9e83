/*
 * Turns the game's login, permission and logging calls into calls on the social network, and
 * reports how logins, logouts and refreshes went through the dispatcher. A login goes from
 * AskToLogIn to an answer handler, which either builds _userInfo from the valid token with Keep or
 * gets an error from ReasonOf. The network holds the token and this class holds _userInfo, so the
 * two can differ: a token may be there before Login has made a user. Ad and purchase events are
 * logged only after the network has started.
 */
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Sdk.Plugins.Login;

/// <summary>Signs players in with their account on the social network, and counts ads and purchases there.</summary>
/// <param name="network">The network on this device.</param>
/// <param name="dispatcher">Where results are reported.</param>
public sealed class FacebookSDKPlugin(ISocialNetwork network, UserLoginDispatcher dispatcher) : IUserLogin
{
    private const string PublishPermission = "publish_actions";

    /// <summary>
    /// Maps the game's permissions to the network's names, in both directions. The first name in a
    /// row decides whether a permission counts as granted (see Keep), so the order within a row
    /// matters.
    /// </summary>
    private static readonly (UserPermission Code, string[] Names)[] Permissions =
    [
        (UserPermission.BasicInfo, ["public_profile", "email"]),
        (UserPermission.Publish, [PublishPermission]),
        (UserPermission.FriendList, ["user_friends"]),
    ];

    private readonly Stage _stage = Stage.Current;
    private float _lastTimeScale = 1;
    private UserInfo? _userInfo;

    public PluginDefine Define { get; } = new("", PluginNames.FaceBook, "1.0");

    /// <summary>A token that has not run out.</summary>
    private SocialToken? ValidToken => network.Token is { } token && token.ExpirationTime > _stage.Time.UtcNow ? token : null;

    public void Initialize()
    {
        // A network that already runs is activated at once; otherwise OnInitialized does it when
        // the start is over.
        if (network.IsInitialized)
            network.ActivateApp();
        else
            network.Initialize(OnInitialized, OnShown);
        DebugUtil.Log("FacebookSDKPlugin.Initialize ----> the fb appId is {0}", network.AppId);
    }

    public void DisposePlugin(string pluginName) => _userInfo = null;

    public string GetAppId() => network.AppId;

    public SocialToken? GetAccessToken() => network.Token;

    public UserInfo? GetUserInfo() => _userInfo;

    public LoginStatus GetUserLoginStatus() => _userInfo?.Status ?? LoginStatus.Unknown;

    /// <summary>
    /// A token alone is not enough: one left from an earlier session gives false until Login has
    /// filled _userInfo.
    /// </summary>
    public bool CheckLoggedIn() => network.Token is not null && _userInfo is not null;

    /// <summary>With a token that allows all that is asked for, the result is there before the call returns.</summary>
    public void Login(IReadOnlyCollection<UserPermission> allPermission)
    {
        var requested = NamesOf(allPermission);
        if (ValidToken is { } token)
        {
            // Every name must be granted: BasicInfo with public_profile but no email goes on to
            // ask the player again. An empty request passes with any valid token.
            if (requested.All(token.Permissions.Contains))
            {
                // Null does not mean failure here, because OnLoginAnswered looks at the valid
                // token before it looks at the answer.
                OnLoginAnswered(null);
                return;
            }

            DebugUtil.Log("FacebookSDKPlugin.Login ----> because permission not satisfy, we still will login.");
        }

        AskToLogIn(requested, OnLoginAnswered);
    }

    public void ReauthToken(IReadOnlyCollection<UserPermission> allPermission) =>
        AskToLogIn(NamesOf(allPermission), OnReauthAnswered);

    public void ChangePermission(IReadOnlyCollection<UserPermission> allPermission) =>
        AskToLogIn(NamesOf(allPermission), OnPermissionAnswered);

    public void RefreshUserInfo() => network.Get("/me?fields=name,id,email,picture", OnUserInfoAnswered);

    public void Logout()
    {
        network.LogOut();
        // Cleared before the report, so listeners that call back already see nobody signed in.
        _userInfo = null;
        dispatcher.ProcessLogoutOver(Define.PluginName, null, SDKError.None);
    }

    public void LogAdEvent(AD_Type type, AD_Event_Type eventType)
    {
        // Only these two kinds are counted; others give null, which ends in a warning and no
        // event.
        var kind = type switch
        {
            AD_Type.Interstitial => "Interstitial",
            AD_Type.RewardVideo => "Rewarded",
            _ => null,
        };
        if (kind is null)
            DebugUtil.LogWarning("Ad Type Not Supported");
        else if (network.IsInitialized)
            network.LogEvent(eventType == AD_Event_Type.Click ? "AdClick" : "AdImpression", 1, new Dictionary<string, string> { ["ad_type"] = kind });
    }

    public void LogPurchaseEvent(decimal price, string currency, string productID)
    {
        // Before the network has started, a purchase is dropped and not kept for later.
        if (network.IsInitialized)
            network.LogPurchase(price, currency, new Dictionary<string, string> { ["product_id"] = productID });
    }

    /// <summary>
    /// Goes through the table and not the request, so names come in table order, duplicates in the
    /// request add nothing, and codes the table lacks are left out.
    /// </summary>
    private static string[] NamesOf(IReadOnlyCollection<UserPermission> permissions) =>
        [.. Permissions.Where(known => permissions.Contains(known.Code)).SelectMany(known => known.Names)];

    private void OnInitialized()
    {
        if (network.IsInitialized)
            network.ActivateApp();
        else
            DebugUtil.LogWarning("FacebookSDKPlugin ----> Failed to Initialize Facebook SDK");
    }

    /// <summary>The game stands still while the network covers it.</summary>
    private void OnShown(bool isShown)
    {
        if (isShown)
        {
            _stage.Time.Scale = _lastTimeScale;
            return;
        }

        // The scale is saved before it is set to 0, so a game that ran at 2 goes on at 2 when the
        // network uncovers it.
        _lastTimeScale = _stage.Time.Scale;
        _stage.Time.Scale = 0;
    }

    /// <summary>
    /// The publish flag follows from the names, so callers need not work it out.
    /// </summary>
    private void AskToLogIn(IReadOnlyCollection<string> requested, Action<SocialAnswer?> answered) =>
        network.LogIn(requested, requested.Contains(PublishPermission), answered);

    /// <summary>A token that is still good counts, whatever became of the question.</summary>
    private void OnLoginAnswered(SocialAnswer? answer)
    {
        // On failure _userInfo stays as it was and is still passed on, so listeners must go by the
        // error.
        var error = ValidToken is { } token ? Keep(token) : ReasonOf(answer, "");
        dispatcher.ProcessLoginOver(Define.PluginName, _userInfo, error);
    }

    private void OnReauthAnswered(SocialAnswer? answer)
    {
        // Unlike a login, a cancelled or missing answer fails here even while the old token is
        // valid.
        var error = answer is { IsCancelled: false } && ValidToken is { } token ? Keep(token) : ReasonOf(answer, "ReAuthCallback ");
        dispatcher.ProcessReauthAccessTokenOver(Define.PluginName, _userInfo, error);
    }

    private void OnPermissionAnswered(SocialAnswer? answer)
    {
        // Stricter than the other two: an answer with an error text fails as well, whatever the
        // token says.
        var error = answer is { IsCancelled: false, Error: null or "" } && ValidToken is { } token ? Keep(token) : ReasonOf(answer, "");
        dispatcher.ProcessChangePermissionOver(Define.PluginName, _userInfo, error);
    }

    private void OnUserInfoAnswered(SocialAnswer answer)
    {
        var error = SDKError.None;
        if (answer.IsCancelled)
        {
            error = new SDKError(SDKErrorCode.UserCanceled, 0, "canceled");
        }
        else if (!string.IsNullOrEmpty(answer.Error))
        {
            // The network's own message goes along under the code -1.
            error = new SDKError(SDKErrorCode.ChannelError, -1, answer.Error);
        }
        else if (_userInfo is null)
        {
            // Happens when the player has logged out while the request was under way, or never
            // logged in.
            error = new SDKError(SDKErrorCode.NotLogin, 0, "should login first");
        }
        else
        {
            // A field missing from the answer overwrites the old value with an empty text.
            _userInfo.UserName = answer.Fields.GetValueOrDefault("name", "");
            _userInfo.Email = answer.Fields.GetValueOrDefault("email", "");
        }

        dispatcher.ProcessRefreshUserInfoOver(Define.PluginName, _userInfo, error);
    }

    private SDKError Keep(SocialToken token)
    {
        // A new object replaces the old one, so a name and email fetched earlier are gone until
        // RefreshUserInfo runs again.
        _userInfo = new UserInfo
        {
            UserId = token.UserId,
            UserToken = token.Text,
            Status = LoginStatus.UserLogin,
            UserPermissions = [.. Permissions.Where(known => token.Permissions.Contains(known.Names[0])).Select(known => known.Code)],
        };
        return SDKError.None;
    }

    /// <summary>
    /// The prefix goes only before the two fixed texts; a channel error carries the network's text
    /// alone, or an empty one.
    /// </summary>
    private static SDKError ReasonOf(SocialAnswer? answer, string prefix) => answer switch
    {
        null => new SDKError(SDKErrorCode.Unknown, 0, prefix + "result is null, but token is illigal, this shouldn't happen"),
        { IsCancelled: true } => new SDKError(SDKErrorCode.UserCanceled, 0, prefix + "user canceled"),
        _ => new SDKError(SDKErrorCode.ChannelError, -1, answer.Error ?? ""),
    };
}
