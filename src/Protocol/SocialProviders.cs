namespace Quillo.Protocol;

/// <summary>Who the game server believes when somebody signs in.</summary>
public static class SocialProviders
{
    public const string Facebook = "FaceBook";
    public const string Apple = "Apple";
}
