using System.Security.Cryptography;
using System.Text;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Core.Ciphers;

/// <summary>
/// AES in CFB mode. The first block of a ciphertext stands for the random vector with which it was made. What can't
/// be done is logged and answered with null.
/// </summary>
/// <param name="key">The key of the client settings, asked for at each call.</param>
/// <param name="log">Takes the reason of a failure.</param>
public sealed class AESUtils(Func<string> key, Action<string> log)
{
    private const int BlockSize = 16;
    private const int FeedbackBits = 8 * BlockSize;

    public AESUtils()
        : this(static () => ConfigurationController.Instance.AesKey, static reason => DebugUtil.LogError(reason))
    {
    }

    public byte[]? AESEncrypt(string plainText) => AESEncrypt(Encoding.UTF8.GetBytes(plainText));

    public byte[]? AESEncrypt(byte[] byteArray) => Try(aes =>
    {
        var vector = RandomNumberGenerator.GetBytes(BlockSize);
        byte[] plain = [.. vector, .. byteArray];
        return aes.EncryptCfb(plain, vector, PaddingMode.PKCS7, FeedbackBits);
    });

    /// <summary>The plain bytes, with the padding still behind them.</summary>
    public byte[]? AESDecryptBytes(byte[] encryptedArray) => Try(aes =>
        aes.DecryptCfb(encryptedArray.AsSpan(BlockSize), encryptedArray.AsSpan(0, BlockSize), PaddingMode.None, FeedbackBits));

    public string? AESDecrypt(byte[] encryptedArray)
    {
        if (AESDecryptBytes(encryptedArray) is not [.., var padding] bytes)
            return null;
        return padding <= bytes.Length ? Encoding.UTF8.GetString(bytes.AsSpan(0, bytes.Length - padding)) : null;
    }

    private byte[]? Try(Func<Aes, byte[]> work)
    {
        try
        {
            using var aes = Aes.Create();
            aes.Key = Encoding.UTF8.GetBytes(key());
            return work(aes);
        }
        catch (Exception failure) when (failure is CryptographicException or ArgumentException)
        {
            log($"AES: {failure.Message}");
            return null;
        }
    }
}
