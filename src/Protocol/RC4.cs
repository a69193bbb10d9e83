using System.Text;

namespace Quillo.Protocol;

/// <summary>
/// The cipher of all message bodies. The same key gives the same stream for each of them, so that it hides little: what
/// travels beyond this machine needs an enciphered line as well.
/// </summary>
public static class RC4
{
    /// <param name="key">At least one byte.</param>
    /// <param name="data">The plain bytes.</param>
    public static byte[] Encrypt(ReadOnlySpan<byte> key, ReadOnlySpan<byte> data)
    {
        Span<byte> state = stackalloc byte[256];
        for (var i = 0; i < state.Length; i++)
            state[i] = (byte)i;
        for (int i = 0, j = 0; i < state.Length; i++)
        {
            j = (byte)(j + state[i] + key[i % key.Length]);
            (state[i], state[j]) = (state[j], state[i]);
        }

        var result = new byte[data.Length];
        for (int n = 0, i = 0, j = 0; n < data.Length; n++)
        {
            i = (byte)(i + 1);
            j = (byte)(j + state[i]);
            (state[i], state[j]) = (state[j], state[i]);
            result[n] = (byte)(data[n] ^ state[(byte)(state[i] + state[j])]);
        }

        return result;
    }

    public static byte[] Decrypt(ReadOnlySpan<byte> key, ReadOnlySpan<byte> data) => Encrypt(key, data);

    /// <summary>The same for texts; what comes out is Base64.</summary>
    public static string Encrypt(string key, string text) =>
        Convert.ToBase64String(Encrypt(Encoding.Unicode.GetBytes(key), Encoding.Unicode.GetBytes(text)));

    public static string Decrypt(string key, string text) =>
        Encoding.Unicode.GetString(Decrypt(Encoding.Unicode.GetBytes(key), Convert.FromBase64String(text)));
}
