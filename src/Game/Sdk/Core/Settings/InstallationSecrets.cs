using System.Security.Cryptography;
using System.Text;
using Quillo.Engine.Preferences;

namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>
/// Makes keys out of the random bytes that lie beside the save. The same purpose always gets the same key, and no key
/// tells anything of another one.
/// </summary>
public sealed class InstallationSecrets
{
    private readonly ReadOnlyMemory<byte> _secret = Manager<PreferenceStore>.Instance.Secret;

    public byte[] BytesFor(string purpose, int length)
    {
        var key = new byte[length];
        HKDF.DeriveKey(HashAlgorithmName.SHA256, _secret.Span, key, salt: [], Encoding.UTF8.GetBytes(purpose));
        return key;
    }

    /// <summary>What the game shares with a server of its own.</summary>
    public string TextForServer() => TextFor("game server");

    /// <summary>32 hexadecimal digits.</summary>
    public string TextFor(string purpose) => Convert.ToHexStringLower(BytesFor(purpose, 16));
}
