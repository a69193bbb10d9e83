using System.Security.Cryptography;
using System.Text;
using Quillo.Engine.Preferences;

namespace Quillo.Game.Sdk.Core.Ciphers;

/// <summary>
/// Enciphers what the game keeps on the device: AES-256 in CBC mode, with the key and the vector that belong to
/// this installation.
/// </summary>
public sealed class RijndaelManager
{
    private const int KeySize = 32;

    /// <summary>One key in 256 takes for deciphered what it can't decipher. That is hardly ever a text.</summary>
    private static readonly UTF8Encoding StrictText = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public RijndaelManager()
        : this(Manager<PreferenceStore>.Instance.Secret)
    {
    }

    /// <param name="secret">The installation's own random bytes: 32 for the key, 16 for the vector.</param>
    public RijndaelManager(ReadOnlyMemory<byte> secret)
    {
        RijndaelKey = secret[..KeySize].ToArray();
        RijndaelIV = secret[KeySize..].ToArray();
    }

    public byte[] RijndaelKey { get; set; }

    public byte[] RijndaelIV { get; set; }

    public byte[] EncryptStringToBytes(string plainText)
    {
        Require(!string.IsNullOrEmpty(plainText), nameof(plainText));
        return EncryptBytesToBytes(Encoding.UTF8.GetBytes(plainText));
    }

    public string DecryptStringFromBytes(byte[] cipherText)
    {
        Require(cipherText is { Length: > 0 }, nameof(cipherText));
        using var text = new StreamReader(new MemoryStream(DecryptBytesFromBytes(cipherText)), StrictText);
        return text.ReadToEnd();
    }

    public byte[] EncryptBytesToBytes(ReadOnlySpan<byte> plainBytes)
    {
        Require(!plainBytes.IsEmpty, nameof(plainBytes));
        using var aes = CreateAes();
        return aes.EncryptCbc(plainBytes, RijndaelIV);
    }

    public byte[] DecryptBytesFromBytes(ReadOnlySpan<byte> cipherBytes)
    {
        Require(!cipherBytes.IsEmpty, nameof(cipherBytes));
        using var aes = CreateAes();
        return aes.DecryptCbc(cipherBytes, RijndaelIV);
    }

    private Aes CreateAes()
    {
        Require(RijndaelKey is { Length: > 0 }, "Key");
        Require(RijndaelIV is { Length: > 0 }, "IV");
        var aes = Aes.Create();
        aes.Key = RijndaelKey;
        return aes;
    }

    private static void Require(bool isThere, string name)
    {
        if (!isThere)
            throw new ArgumentNullException(name);
    }
}
