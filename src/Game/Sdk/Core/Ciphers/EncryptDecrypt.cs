using System.Security.Cryptography;
using System.Text;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Core.Ciphers;

/// <summary>
/// Deciphers the settings that ship enciphered with the game, and enciphers them for the tool that makes them:
/// AES-128 in ECB mode.
/// </summary>
public sealed class EncryptDecrypt : IDisposable
{
    private readonly Aes _aes = Aes.Create();

    /// <summary>With the key that the settings name.</summary>
    public EncryptDecrypt()
        : this(ConfigurationController.Instance.SettingsKey)
    {
    }

    /// <param name="key">16 letters that the game and the tool share.</param>
    public EncryptDecrypt(string key) => _aes.Key = Encoding.UTF8.GetBytes(key);

    public string? Encrypt(string? input) =>
        string.IsNullOrEmpty(input) ? null : Convert.ToBase64String(EncryptBytes(Encoding.UTF8.GetBytes(input))!);

    public byte[]? EncryptBytes(byte[]? input) =>
        input is null ? null : _aes.EncryptEcb(input, PaddingMode.PKCS7);

    public string? Decrypt(string? input) =>
        string.IsNullOrEmpty(input) ? null : Encoding.UTF8.GetString(DecryptBytes(Convert.FromBase64String(input))!);

    public byte[]? DecryptBytes(byte[]? input) =>
        input is null ? null : _aes.DecryptEcb(input, PaddingMode.PKCS7);

    public void Dispose() => _aes.Dispose();
}
