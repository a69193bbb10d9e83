using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillo.Protocol;

/// <summary>
/// What a provider gives to somebody who has signed in, for the game server to believe it. Only who knows the secret can
/// make one.
/// </summary>
public static partial class SocialPass
{
    public static string Make(SocialUser user, DateTimeOffset expires, ReadOnlySpan<byte> secret) =>
        SealedText.Make(JsonSerializer.SerializeToUtf8Bytes(new Content(user, expires), ContentJson.Default.Content), secret);

    /// <summary>Whose token it is and until when; null when nobody has made it.</summary>
    public static (SocialUser User, DateTimeOffset Expires)? Read(string token, string provider, ReadOnlySpan<byte> secret)
    {
        if (SealedText.Open(token, secret) is not { } content)
            return null;
        var (user, expires) = JsonSerializer.Deserialize(content, ContentJson.Default.Content)!;
        return user.Provider == provider ? (user, expires) : null;
    }

    internal sealed record Content(SocialUser User, DateTimeOffset Expires);

    [JsonSerializable(typeof(Content))]
    private sealed partial class ContentJson : JsonSerializerContext;
}
