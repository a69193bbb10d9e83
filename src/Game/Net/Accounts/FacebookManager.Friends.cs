using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Account;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Login;

namespace Quillo.Game.Net.Accounts;

/// <summary>Asks the social network for the player's friends.</summary>
public sealed partial class FacebookManager
{
    private const string ExpiredCode = "190";
    private const string ChangedPasswordCode = "460";

    private readonly Stage _stage = Stage.Current;

    /// <summary>Only a password that was changed makes the game ask for a new sign-in, not any trouble with the old one.</summary>
    public bool ReauthFacebookAccessTokenCareCode { get; set; } = true;

    /// <summary>The player need not sign in anew.</summary>
    public bool IsTokenActive => Network?.Token is { } token && token.ExpirationTime > _stage.Time.UtcNow;

    private static ISocialNetwork? Network => Stage.Current.Services.Find<ISocialNetwork>();

    private static BIManager Analytics => Manager<BIManager>.Instance;

    private static EventManager Events => Manager<EventManager>.Instance;

    /// <summary>
    /// Friends who play. Nobody is told when the player has to sign in anew first; anything else that fails gives an
    /// empty list.
    /// </summary>
    public void GetFBFriendInGame(Action<IReadOnlyList<FacebookFriendInfoModel>> callback)
    {
        DebugUtil.Log("GetFBFriendInGame");
        if (Manager<AccountManager>.Instance.HasBindFacebook)
            GetFriends("me/friends?fields=id,name,picture", callback);
        else
            callback([]);
    }

    /// <summary>Friends who don't play yet.</summary>
    public void GetFBFriendInvitable(Action<IReadOnlyList<FacebookFriendInfoModel>> callback)
    {
        if (Manager<AccountManager>.Instance.HasBindFacebook)
            GetFriends("/me/invitable_friends?fields=id,name,picture", callback);
        else
            callback([]);
    }

    /// <summary>Tells a friend on the network that something waits in the game.</summary>
    public void SendRequest(IReadOnlyList<string> facebookIds)
    {
        if (facebookIds is [var first, ..])
        {
            Network?.Post(
                $"{Uri.EscapeDataString(first)}/apprequests",
                new Dictionary<string, string> { ["action_type"] = "SEND", ["message"] = "Come play" },
                static answer => DebugUtil.Log("App request error : {0}", answer.Error ?? "none"));
        }
    }

    /// <summary>Lets the player choose friends who are asked to come and play.</summary>
    /// <returns>Whether there is a network that does.</returns>
    public bool AppRequest(string message)
    {
        Network?.AppRequest(message, static answer => DebugUtil.Log("App request error : {0}", answer.Error ?? "none"));
        return Network is not null;
    }

    /// <summary>Lets the player show a link to all friends. The network asks neither for a caption nor for other media.</summary>
    /// <returns>Whether there is a network that does.</returns>
    public bool FeedShare(string link, string linkName, string linkCaption, string linkDescription, string picture, string mediaSource)
    {
        Network?.ShareLink(new SocialLink(link, linkName, linkDescription, picture));
        return Network is not null;
    }

    /// <summary>Sends a link to a friend.</summary>
    /// <returns>Whether a messenger has opened.</returns>
    public bool MessangerShare(string link, string imageLink, string pageId, string title, string subtitle, string buttonText) =>
        Network?.SendLink(new SocialLink(link, title, subtitle, imageLink), pageId, buttonText) == true;

    private void GetFriends(string path, Action<IReadOnlyList<FacebookFriendInfoModel>> callback) => CheckDataAccess(isAllowed =>
    {
        if (isAllowed)
            Network!.Get(path, answer => _stage.Posts.Post(() => callback(Read(answer))));
        else
            callback([]);
    });

    private void CheckDataAccess(Action<bool> callback)
    {
        if (!IsTokenActive)
        {
            DebugUtil.Log(" AccessToken is inactive, need ReauthFacebookAccessToken");
            AskToSignInAgain();
            Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_REAUTH_FACEBOOK_ACCESS_TOKEN_COMFIRM);
            return;
        }

        if (!Network!.IsDataAccessExpired)
        {
            callback(true);
            return;
        }

        DebugUtil.Log(" DataAccess is Expired, need ReauthorizeFacebookDataAccess");
        Events.Trigger(new ReauthFacebookDataAccessPopEvent());
        Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_REAUTH_FACEBOOK_DATA_ACCESS_POP);
        Network.RenewDataAccess(() => _stage.Posts.Post(() => EndRenewal(!Network.IsDataAccessExpired, callback)));
    }

    private static void EndRenewal(bool isAllowed, Action<bool> callback)
    {
        if (isAllowed)
        {
            Events.Trigger(new ReauthFacebookDataAccessSuccessEvent());
            Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_REAUTH_FACEBOOK_DATA_ACCESS_SUCCESS);
        }
        else
        {
            Events.Trigger(new ReauthFacebookDataAccessFailureEvent());
            Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_REAUTH_FACEBOOK_DATA_ACCESS_FAILURE);
        }

        callback(isAllowed);
    }

    /// <summary>Who somebody's friends are is written nowhere: the record says only how many there are, or what went wrong.</summary>
    private List<FacebookFriendInfoModel> Read(SocialAnswer answer)
    {
        try
        {
            if (string.IsNullOrEmpty(answer.Error))
            {
                var friends = JsonSerializer.Deserialize(answer.Text, FriendsJson.Default.FacebookRawDataModel)?.Data ?? [];
                DebugUtil.Log("Friends Count = {0}", friends.Count);
                return [.. friends.Select(FacebookFriendInfoModel.From)];
            }
        }
        catch (JsonException failure)
        {
            Analytics.SendErrorEvent("FacebookGraphAPIError", "the list of friends can't be read");
            DebugUtil.Log("FB.API error json format = {0}", failure.Path ?? "");
            return [];
        }

        CheckError(answer.Text);
        return [];
    }

    private void CheckError(string text)
    {
        var error = ReadError(text);
        var code = $"{error?["code"]}";
        DebugUtil.Log("Error fetching friends : {0}", code);
        Analytics.SendErrorEvent("FacebookGraphAPIError", $"error : {code}");
        if (!string.Equals($"{error?["type"]}", "OAuthException", StringComparison.OrdinalIgnoreCase))
            return;
        if (!ReauthFacebookAccessTokenCareCode || (code == ExpiredCode && $"{error?["error_subcode"]}" == ChangedPasswordCode))
            AskToSignInAgain();
    }

    private static JsonObject? ReadError(string text)
    {
        try
        {
            return (JsonNode.Parse(text) as JsonObject)?["error"] as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void AskToSignInAgain() => Events.Trigger(new ReauthFacebookAccessTokenComfirmEvent());

    public sealed record FacebookRawDataModel(IReadOnlyList<FacebookFriendModel>? Data);

    public sealed record FacebookFriendModel(string? Id, string? Name, FacebookDataModel? Picture);

    public sealed record FacebookDataModel(FacebookFriendImageModel? Data);

    public sealed record FacebookFriendImageModel(int Height, int Width, bool Is_sihouette, string? Url);

    [JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true)]
    [JsonSerializable(typeof(FacebookRawDataModel))]
    private sealed partial class FriendsJson : JsonSerializerContext;
}
