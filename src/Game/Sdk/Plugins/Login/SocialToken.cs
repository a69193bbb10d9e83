namespace Quillo.Game.Sdk.Plugins.Login;

/// <summary>Lets the game speak for a player. Its text is a secret.</summary>
public sealed record SocialToken(string Text, string UserId, DateTimeOffset ExpirationTime, IReadOnlyCollection<string> Permissions)
{
    /// <summary>Keeps the text out of logs.</summary>
    public override string ToString() => $"token of {UserId}";
}
