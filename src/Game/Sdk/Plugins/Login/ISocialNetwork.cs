namespace Quillo.Game.Sdk.Plugins.Login;

/// <summary>
/// The social network on this device. Its answers come later, never inside the call that asks, and on any thread.
/// </summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    /// <summary>By what id the network knows this game.</summary>
    string AppId { get; }

    /// <summary>The latest one; it may have run out.</summary>
    SocialToken? Token { get; }

    /// <summary>The player has to allow once more that the game sees their friends.</summary>
    bool IsDataAccessExpired { get; }

    /// <param name="completed">The start is over, well or badly: see <see cref="IsInitialized"/>.</param>
    /// <param name="shown">Told false when the network covers the game, and true when it shows again.</param>
    void Initialize(Action completed, Action<bool> shown);

    /// <summary>Tells the network that the player has opened the game.</summary>
    void ActivateApp();

    /// <param name="permissions">What the player is asked to allow.</param>
    /// <param name="toPublish">Whether the game wants to post in the player's name.</param>
    /// <param name="ended">Told how it went; null when nobody knows.</param>
    void LogIn(IReadOnlyCollection<string> permissions, bool toPublish, Action<SocialAnswer?> ended);

    void LogOut();

    /// <summary>Asks for something by its path, such as "/me?fields=name".</summary>
    void Get(string path, Action<SocialAnswer> answered);

    /// <summary>Writes something on the network in the player's name.</summary>
    void Post(string path, IReadOnlyDictionary<string, string> form, Action<SocialAnswer> answered);

    /// <summary>Lets the player choose friends who are asked to come and play.</summary>
    void AppRequest(string message, Action<SocialAnswer> answered);

    /// <summary>Lets the player show a link to all friends.</summary>
    void ShareLink(SocialLink link);

    /// <summary>Sends a link in the network's messenger.</summary>
    /// <param name="link">With a picture and a few words.</param>
    /// <param name="pageId">The game's own page on the network.</param>
    /// <param name="buttonText">On the button that opens the link.</param>
    /// <returns>Whether there is a messenger.</returns>
    bool SendLink(SocialLink link, string pageId, string buttonText);

    /// <summary>Asks the player to let the game see their friends; see <see cref="IsDataAccessExpired"/> afterwards.</summary>
    void RenewDataAccess(Action ended);

    void LogEvent(string name, double? value = null, IReadOnlyDictionary<string, string>? parameters = null);

    void LogPurchase(decimal price, string currency, IReadOnlyDictionary<string, string> parameters);
}
