using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Protocol;

namespace Quillo.Services.SignIn;

/// <summary>
/// A provider of accounts on this machine. Whoever is chosen in its window stays signed in, also after the game has ended,
/// and the game server believes the passes that it gives out.
/// </summary>
/// <param name="provider">As the game server knows it.</param>
/// <param name="title">Of its window.</param>
internal sealed partial class StreetPass(string provider, string title)
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromDays(60);

    private readonly Stage _stage = Stage.Current;
    private readonly string _key = "SignedIn" + provider;
    private SignedIn? _signedIn;

    /// <summary>Who is signed in; null when nobody is, or not any more.</summary>
    public SocialUser? User => _signedIn is { } signedIn && Expires > _stage.Time.UtcNow ? MakeUser(signedIn.Person) : null;

    public DateTimeOffset Expires => _signedIn!.Since + Lifetime;

    /// <summary>What the game server wants to see.</summary>
    public string Pass => SocialPass.Make(User!, Expires, Encoding.UTF8.GetBytes(ConfigurationController.Instance.APIServerSecret));

    /// <summary>Reads who was signed in when the game ended.</summary>
    public void Remember()
    {
        if (Utils.ReadFromLocal(_key) is { Length: > 0 } text)
            _signedIn = JsonSerializer.Deserialize(text, SignedInJson.Default.SignedIn);
    }

    /// <summary>Asks the player; the answer is an error, empty when all went well, or null for a change of mind.</summary>
    public void Ask(Action<string?> ended)
    {
        if (!Manager<Reachability>.Instance.HasNetwork)
        {
            _stage.Posts.Post(() => ended("there is no network"));
            return;
        }

        SignInController.Open(title, Answer);

        void Answer(string? person)
        {
            if (person is not null)
                Keep(person);
            ended(person is null ? null : "");
        }
    }

    public void Forget()
    {
        _signedIn = null;
        Manager<PreferenceStore>.Instance.DeleteKey(_key);
    }

    private void Keep(string person)
    {
        _signedIn = new SignedIn(person, _stage.Time.UtcNow);
        Utils.SaveToLocal(_key, JsonSerializer.Serialize(_signedIn, SignedInJson.Default.SignedIn));
    }

    private SocialUser MakeUser(string person) =>
        new(provider, $"{provider}-{person}".ToLowerInvariant(), $"{char.ToUpperInvariant(person[0])}{person[1..]}", person + "@example.org");

    internal sealed record SignedIn(string Person, DateTimeOffset Since);

    [JsonSerializable(typeof(SignedIn))]
    private sealed partial class SignedInJson : JsonSerializerContext;
}
