/*
 * Checks the messages between game and server: that the server has an answer to each kind of
 * request, that their text form shows nothing, and that packing and unpacking are each other's
 * reverse. MessageBody.Pack compresses long messages where allowed and encrypts with RC4, and
 * Unpack needs the same key. Only the first test calls the server; the others work on messages in
 * memory.
 */
using System.Text;
using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class ProtocolTests : ServerTest
{
    private static readonly byte[] Key = Encoding.UTF8.GetBytes("Key");

    /// <summary>Nobody may be left to guess why a request has no answer.</summary>
    [Fact]
    public async Task The_server_knows_all_requests_of_the_client()
    {
        // A new or lost entry changes the count and has to be dealt with here on purpose.
        Assert.Equal(61, APIConfig.APIEntries.Count);
        using var caller = new ServerCaller(Secret) { Address = Server.Address };
        await caller.Login("device");
        foreach (var entry in APIConfig.APIEntries.Values.Where(entry => entry.Name != nameof(CLogin)))
        {
            // Nothing parsed gives a message with default values. The server may refuse it for its
            // content, but not as unknown or for want of a login.
            var (code, _) = await caller.Call<IMessage>(entry.Request.ParseFrom(ByteString.Empty));
            Assert.NotEqual(ErrorCode.TokenExpireError, code);
            Assert.NotEqual(ErrorCode.UnknownError, code);
        }
    }

    [Fact]
    public void No_message_gives_away_its_content_as_text()
    {
        // The last one has its password in a nested message, which must not show either.
        var texts = new IMessage[] { new CHeartBeat(), new SLogin { Token = "secret" }, new Request { CLogin = new CLogin { Password = "secret" } } }.Select(message => message.ToString());
        Assert.All(texts, text => Assert.Equal("pb::JsonFormatter.ToDiagnosticString not supported on Native Platform", text));
    }

    [Fact]
    public void The_cipher_is_the_published_one()
    {
        // A known test vector for RC4, which a mere round trip couldn't replace: a wrong cipher
        // can still undo itself.
        Assert.Equal("BBF316E8D940AF0AD3", Convert.ToHexString(RC4.Encrypt(Key, Encoding.UTF8.GetBytes("Plaintext"))));
        Assert.Equal("Čaj", RC4.Decrypt("klíč", RC4.Encrypt("klíč", "Čaj")));
    }

    /// <summary>Two bytes of a message tell its length when it is as long as this.</summary>
    [Theory]
    [InlineData(1021, true, false)]
    [InlineData(1022, true, true)]
    [InlineData(1022, false, false)]
    public void Only_long_messages_are_compressed_and_all_come_back(int length, bool mayCompress, bool isCompressed)
    {
        var message = new CGetConfig { Route = new string('a', length) };
        // One byte for the field and two for the length come on top: 1021 letters make 1024 bytes
        // and stay as they are, 1022 make 1025 and are compressed.
        var body = MessageBody.Pack(message, Key, mayCompress);
        Assert.Equal((isCompressed, message), (body.IsGzip, body.Unpack(CGetConfig.Parser, Key)));
    }

    [Fact]
    public void A_message_that_unpacks_to_more_than_any_save_is_refused()
    {
        // Equal letters compress to very little, so it is the unpacked size that must be limited,
        // not the size of the body.
        var body = MessageBody.Pack(new CGetConfig { Route = new string('a', 40_000_000) }, Key, mayCompress: true);
        Assert.Throws<InvalidDataException>(() => body.Unpack(CGetConfig.Parser, Key));
    }
}
