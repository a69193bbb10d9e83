using System.Buffers.Text;
using System.Security.Cryptography;

namespace Quillo.Protocol;

/// <summary>A text that everybody can read and only those who know the secret can write.</summary>
internal static class SealedText
{
    public static string Make(ReadOnlySpan<byte> content, ReadOnlySpan<byte> secret) =>
        $"{Base64Url.EncodeToString(content)}.{Base64Url.EncodeToString(HMACSHA256.HashData(secret, content))}";

    /// <summary>The content; null when somebody else has written the text.</summary>
    public static byte[]? Open(string text, ReadOnlySpan<byte> secret)
    {
        if (text.Split('.') is not [var part, var seal] || !Base64Url.IsValid(part) || !Base64Url.IsValid(seal))
            return null;
        var content = Base64Url.DecodeFromChars(part);
        return CryptographicOperations.FixedTimeEquals(HMACSHA256.HashData(secret, content), Base64Url.DecodeFromChars(seal)) ? content : null;
    }
}
