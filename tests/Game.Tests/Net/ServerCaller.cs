/*
 * Sends requests of the game's protocol over HTTP and unpacks the answers, so that a test of the
 * server needs no running game. Call packs a message with the secret and returns the code and the
 * answer, while Send posts bytes as they are and returns the code alone. Address has to be set
 * first. Login stores the token that later requests carry.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

/// <summary>Talks to a game server without a game.</summary>
internal sealed class ServerCaller(string secret) : IDisposable
{
    private readonly byte[] _secret = Encoding.UTF8.GetBytes(secret);
    private readonly HttpClient _http = new();

    /// <summary>Ends with a slash.</summary>
    public string Address { get; set; } = "";

    public string Token { get; set; } = "";

    public async Task<(ErrorCode Code, TResp Answer)> Call<TResp>(IMessage request)
        where TResp : IMessage
    {
        // The entry is found by the type name of the request and gives the path, the method and
        // the type of the answer.
        var entry = APIConfig.APIEntries[request.GetType().Name];
        var body = MessageBody.Pack(request, _secret, entry.Gzip);
        using var message = new HttpRequestMessage(HttpMethod.Post, Address.TrimEnd('/') + entry.Uri) { Content = new ByteArrayContent(body.Bytes) };
        message.Headers.Add(MessageHeaders.Method, entry.Method);
        message.Headers.Add(MessageHeaders.Token, Token);
        // Follows what Pack has done to the body, not what the entry allows.
        if (body.IsGzip)
            message.Headers.Add(MessageHeaders.Gzip, "1");

        using var answer = await _http.SendAsync(message);
        // The outcome is in a header of its own, not in the HTTP status. Single throws if it is
        // missing.
        var code = int.Parse(answer.Headers.GetValues(MessageHeaders.ErrorCode).Single(), CultureInfo.InvariantCulture);
        var packed = new MessageBody(await answer.Content.ReadAsByteArrayAsync(), answer.Headers.Contains(MessageHeaders.Gzip));
        return ((ErrorCode)code, (TResp)packed.Unpack(entry.Response, _secret));
    }

    /// <summary>Sends whatever the body holds.</summary>
    public async Task<ErrorCode> Send(APIEntry entry, byte[] body, bool isGzip = false)
    {
        // The header follows isGzip alone, so a test can let it disagree with the body.
        using var message = new HttpRequestMessage(HttpMethod.Post, Address.TrimEnd('/') + entry.Uri) { Content = new ByteArrayContent(body) };
        message.Headers.Add(MessageHeaders.Method, entry.Method);
        message.Headers.Add(MessageHeaders.Token, Token);
        if (isGzip)
            message.Headers.Add(MessageHeaders.Gzip, "1");
        using var answer = await _http.SendAsync(message);
        return (ErrorCode)int.Parse(answer.Headers.GetValues(MessageHeaders.ErrorCode).Single(), CultureInfo.InvariantCulture);
    }

    public async Task<SLogin> Login(string deviceId)
    {
        // The proof is the SHA-1 of the device id followed by the secret, as 40 lower-case hex
        // digits.
        var proof = Convert.ToHexStringLower(SHA1.HashData([.. Encoding.UTF8.GetBytes(deviceId), .. _secret]));
        var (code, answer) = await Call<SLogin>(new CLogin { DeviceId = deviceId, Checksum = proof });
        Assert.Equal(ErrorCode.Success, code);
        Token = answer.Token;
        return answer;
    }

    public void Dispose() => _http.Dispose();
}
