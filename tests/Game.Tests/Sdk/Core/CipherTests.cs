/*
 * Sends text through RijndaelManager, EncryptDecrypt and AESUtils and back, and fixes how each
 * answers bad input. The first throws and names the argument, the second gives null, and the third
 * gives null and reports to its callback.
 */
using System.Text;
using Quillo.Game.Sdk.Core.Ciphers;

namespace Quillo.Game.Tests.Sdk.Core;

public sealed class CipherTests
{
    private readonly RijndaelManager _local = new(Enumerable.Range(0, 48).Select(n => (byte)n).ToArray());

    [Theory]
    [InlineData("fifteen letters", 16)]
    [InlineData("sixteen letters!", 32)]
    [InlineData("寿司", 16)]
    public void Local_data_comes_back(string text, int size)
    {
        var bytes = _local.EncryptStringToBytes(text);

        // Padding is always added: 15 bytes fill up to 16, while 16 need a whole further block and
        // give 32.
        Assert.Equal(size, bytes.Length);
        Assert.Equal(text, _local.DecryptStringFromBytes(bytes));
    }

    [Fact]
    public void What_is_missing_is_named()
    {
        Assert.Equal("plainText", Assert.Throws<ArgumentNullException>(() => _local.EncryptStringToBytes("")).ParamName);
        Assert.Equal("cipherText", Assert.Throws<ArgumentNullException>(() => _local.DecryptStringFromBytes([])).ParamName);
        _local.RijndaelIV = [];
        Assert.Equal("IV", Assert.Throws<ArgumentNullException>(() => _local.EncryptStringToBytes("a")).ParamName);
        // Key and IV are both empty now and Key is named, so the key is checked first.
        _local.RijndaelKey = [];
        Assert.Equal("Key", Assert.Throws<ArgumentNullException>(() => _local.EncryptStringToBytes("a")).ParamName);
    }

    [Fact]
    public void SettingsComeBack()
    {
        using var settings = new EncryptDecrypt("abcdefghijklmnop");

        Assert.Equal("{\"ü\":1}", settings.Decrypt(settings.Encrypt("{\"ü\":1}")));
        Assert.Null(settings.Encrypt(""));
        Assert.Null(settings.Decrypt(null));
    }

    [Fact]
    public void The_stream_cipher_keeps_its_padding_in_bytes_only()
    {
        var key = "0123456789abcdef";
        var failures = new List<string>();
        var stream = new AESUtils(() => key, failures.Add);

        Assert.Equal("hello", stream.AESDecrypt(stream.AESEncrypt("hello")!));
        // Five bytes of text and eleven of value 11 make one block of 16.
        byte[] padded = [.. "hello"u8, .. Enumerable.Repeat((byte)11, 11)];
        Assert.Equal(padded, stream.AESDecryptBytes(stream.AESEncrypt(Encoding.UTF8.GetBytes("hello"))!));
        Assert.NotEqual(stream.AESEncrypt("hello"), stream.AESEncrypt("hello"));
        Assert.Empty(failures);

        // The key is asked for through the lambda, so the change reaches the existing object.
        key = "short";
        Assert.Null(stream.AESEncrypt("hello"));
        Assert.Single(failures);
    }
}
