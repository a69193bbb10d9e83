using System.Security.Cryptography;
using System.Text;

namespace Quillo.Game.Sdk.Core.Utilities;

/// <summary>Checksums of texts. They find mistakes; who wants to keep something safe needs a newer one.</summary>
public static class Sha1
{
    /// <summary>In Base64.</summary>
    public static string Hash(string text) => Convert.ToBase64String(Digest(text));

    /// <summary>In 40 hexadecimal digits.</summary>
    public static string HashEx(string text) => Convert.ToHexStringLower(Digest(text));

    private static byte[] Digest(string text) => SHA1.HashData(Encoding.UTF8.GetBytes(text));
}
