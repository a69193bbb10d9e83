/*
 * Plays a social network from local data: a StreetPass holds who is signed in, Neighbour.All
 * supplies the friends, and posts, shares and purchases become lines in the event record. Get and
 * Post both end in Answer, which chooses the reply by path, user and network and delivers it
 * through the stage's posts. An earlier sign-in counts only after Initialize has read it back.
 */
using System.Text.Json.Nodes;
using Quillo.Engine;
using Quillo.Game;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Social;
using Quillo.Protocol;

namespace Quillo.Services.SignIn;

/// <summary>The social network of the street.</summary>
internal sealed class StreetNetwork(IEventRecord record) : ISocialNetwork
{
    private const string Service = "network";
    private const int PictureSize = 84;

    /// <summary>
    /// Every token carries all of these, whatever permissions LogIn was asked for.
    /// </summary>
    private static readonly string[] AllPermissions = ["public_profile", "email", "user_friends", "publish_actions"];

    private readonly StreetPass _pass = new(SocialProviders.Facebook, "&key.UI_sign_in_street_title");
    private readonly Stage _stage = Stage.Current;

    public bool IsInitialized { get; private set; }

    public string AppId => "quillo";

    /// <summary>
    /// Pass and Expires both need somebody signed in, so they are read only after User has given
    /// one. Once the pass runs out, 60 days after the sign-in, the token is null again.
    /// </summary>
    public SocialToken? Token => _pass.User is { } user ? new SocialToken(_pass.Pass, user.Id, _pass.Expires, AllPermissions) : null;

    /// <summary>A pass allows it for as long as it is good.</summary>
    public bool IsDataAccessExpired => _pass.User is null;

    public void Initialize(Action completed, Action<bool> shown)
    {
        // Read back before the callback is posted, so that it already finds the token of an
        // earlier run.
        _pass.Remember();
        IsInitialized = true;
        _stage.Posts.Post(completed);
    }

    public void ActivateApp() => record.Write(Service, "activate");

    /// <summary>
    /// IsCancelled comes from a null error alone; after a success the error is empty but not null.
    /// </summary>
    public void LogIn(IReadOnlyCollection<string> permissions, bool toPublish, Action<SocialAnswer?> ended) =>
        _pass.Ask(error => ended(new SocialAnswer { IsCancelled = error is null, Error = error }));

    public void LogOut() => _pass.Forget();

    /// <summary>
    /// Query and outer slashes are cut off, so "/me/friends?limit=50" is answered as "me/friends".
    /// </summary>
    public void Get(string path, Action<SocialAnswer> answered) => Answer(path.Split('?')[0].Trim('/'), answered);

    /// <summary>The neighbours read no messages: energy is what they understand.</summary>
    public void Post(string path, IReadOnlyDictionary<string, string> form, Action<SocialAnswer> answered)
    {
        // Of the form only the action is recorded. The path plays no part either: a post gets the
        // same reply wherever it goes.
        record.Write(Service, "post", ("action", form.GetValueOrDefault("action_type")));
        Answer("post", answered);
    }

    public void AppRequest(string message, Action<SocialAnswer> answered) =>
        Post("me/apprequests", new Dictionary<string, string> { ["action_type"] = "SEND", ["message"] = message }, answered);

    public void ShareLink(SocialLink link) => record.Write(Service, "share", ("link", link.Address), ("title", link.Title));

    /// <summary>Neighbours talk over the fence.</summary>
    public bool SendLink(SocialLink link, string pageId, string buttonText) => false;

    /// <summary>
    /// The callback comes after a refusal too, so the caller has to look at IsDataAccessExpired to
    /// learn how it went.
    /// </summary>
    public void RenewDataAccess(Action ended) => _pass.Ask(_ => ended());

    public void LogEvent(string name, double? value = null, IReadOnlyDictionary<string, string>? parameters = null) =>
        record.Write(Service, name, ("value", value));

    public void LogPurchase(decimal price, string currency, IReadOnlyDictionary<string, string> parameters) =>
        record.Write(Service, "purchase", ("price", price), ("currency", currency));

    private void Answer(string what, Action<SocialAnswer> answered)
    {
        // The order of the cases matters. Without a network even a signed-in user gets the network
        // error, and "me/friends" with nobody signed in falls through to the last case, as an
        // unknown path does.
        var answer = (what, _pass.User, Manager<Reachability>.Instance.HasNetwork) switch
        {
            (_, _, false) => new SocialAnswer { Error = "there is no network" },
            ("me", { } user, _) => new SocialAnswer
            {
                Fields = new Dictionary<string, string> { ["id"] = user.Id, ["name"] = user.Name, ["email"] = user.Email },
            },
            ("me/friends", { } user, _) => new SocialAnswer { Text = ListFriends(user.Name) },
            ("post", not null, _) => new SocialAnswer { Text = "{}" },
            _ => new SocialAnswer { Error = "nobody knows that", Text = """{"error": {"type": "GraphMethodException", "code": 100}}""" },
        };
        // The reply is settled before it is posted, so a logout in between does not change it.
        _stage.Posts.Post(() => answered(answer));
    }

    /// <summary>In this street everybody knows everybody.</summary>
    private static string ListFriends(string name)
    {
        // Knows picks the neighbours by the user's display name. If none fits, "data" is still
        // there as an empty array.
        var friends = new JsonArray([.. Neighbour.All.Where(one => one.Knows(name)).Select(static one => new JsonObject
        {
            ["id"] = one.SocialId,
            ["name"] = one.Name,
            ["picture"] = new JsonObject
            {
                ["data"] = new JsonObject { ["width"] = PictureSize, ["height"] = PictureSize, ["url"] = FacebookPicMgr.AddressOf(one.SocialId) },
            },
        })]);
        return new JsonObject { ["data"] = friends }.ToJsonString();
    }
}
