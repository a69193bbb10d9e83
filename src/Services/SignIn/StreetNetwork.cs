using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Plugins;
using Quillo.Protocol;

namespace Quillo.Services.SignIn;

/// <summary>The social network of the street.</summary>
internal sealed class StreetNetwork(IEventRecord record) : ISocialNetwork
{
    private const string Service = "network";

    private static readonly string[] AllPermissions = ["public_profile", "email", "user_friends", "publish_actions"];

    private readonly StreetPass _pass = new(SocialProviders.Facebook, "&key.UI_sign_in_street_title");
    private readonly Stage _stage = Stage.Current;

    public bool IsInitialized { get; private set; }

    public string AppId => "quillo";

    public SocialToken? Token => _pass.User is { } user ? new SocialToken(_pass.Pass, user.Id, _pass.Expires, AllPermissions) : null;

    public void Initialize(Action completed, Action<bool> shown)
    {
        _pass.Remember();
        IsInitialized = true;
        _stage.Posts.Post(completed);
    }

    public void ActivateApp() => record.Write(Service, "activate");

    public void LogIn(IReadOnlyCollection<string> permissions, bool toPublish, Action<SocialAnswer?> ended) =>
        _pass.Ask(error => ended(new SocialAnswer { IsCancelled = error is null, Error = error }));

    public void LogOut() => _pass.Forget();

    public void Get(string path, Action<SocialAnswer> answered)
    {
        var answer = path.StartsWith("/me?", StringComparison.Ordinal) && _pass.User is { } user
            ? new SocialAnswer { Fields = new Dictionary<string, string> { ["id"] = user.Id, ["name"] = user.Name, ["email"] = user.Email } }
            : new SocialAnswer { Error = "nobody knows that" };
        _stage.Posts.Post(() => answered(answer));
    }

    public void LogEvent(string name, double? value = null, IReadOnlyDictionary<string, string>? parameters = null) =>
        record.Write(Service, name, ("value", value));

    public void LogPurchase(decimal price, string currency, IReadOnlyDictionary<string, string> parameters) =>
        record.Write(Service, "purchase", ("price", price), ("currency", currency));
}
