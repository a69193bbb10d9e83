/*
 * Times POSTs to a LocalServer that runs on a database in a temporary folder. Sixteen players log
 * in first; then each round times requests to the root path and heartbeats sent with the players'
 * tokens. The quickest round of each kind goes into the result. One Ask packs a message, hands the
 * bytes to the other Ask for sending, and unpacks the answer, so the busy time includes that work
 * on the client.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Bench;

/// <summary>How many games can ask the game server at once.</summary>
internal static class ServerBench
{
    private const int Games = 16;
    private const int Rounds = 20;
    private const int RequestsPerRound = 250;
    private const string Secret = "0123456789abcdef";

    /// <summary>
    /// Requests per second of players who are logged in and ask for what waits for them, over what the same host answers
    /// when it has nothing to do.
    /// </summary>
    public static double Run() => Measure().GetAwaiter().GetResult();

    private static async Task<double> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("server-bench");
        try
        {
            // Declared inside the try, so the server is disposed before the finally block deletes
            // the folder that holds its database.
            await using var server = new LocalServer(
                files: null, new ApiSetup(Path.Combine(folder.FullName, "game.db"), static () => Secret, static () => DateTimeOffset.UtcNow));
            await server.StartAsync().ConfigureAwait(false);
            using var http = new HttpClient { BaseAddress = new Uri(server.Address) };
            // WhenAll keeps the order of the tasks, so tokens[game] belongs to the device "game
            // {game}".
            var tokens = await Task.WhenAll(Enumerable.Range(0, Games).Select(game => Login(http, $"game {game}"))).ConfigureAwait(false);

            // The best round of each is the one that the rest of the machine has disturbed least.
            var (empty, busy) = (double.MaxValue, double.MaxValue);
            for (var round = 0; round < Rounds; round++)
            {
                empty = Math.Min(empty, await Time(_ => Ask(http, "/", "", "", [])).ConfigureAwait(false));
                busy = Math.Min(busy, await Time(game => Ask(http, new CHeartBeat(), tokens[game])).ConfigureAwait(false));
            }

            // Both times cover 16 * 250 = 4000 requests, so their quotient compares the rates: 0.5
            // s empty and 2 s busy give 0.25. Higher is better.
            return empty / busy;
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static async Task<double> Time(Func<int, Task> ask)
    {
        var start = Stopwatch.GetTimestamp();
        // Each player waits for an answer before asking again, so at most 16 requests are under
        // way at once.
        await Task.WhenAll(Enumerable.Range(0, Games).Select(game => Task.Run(async () =>
        {
            for (var left = RequestsPerRound; left > 0; left--)
                await ask(game).ConfigureAwait(false);
        }))).ConfigureAwait(false);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private static async Task<string> Login(HttpClient http, string device)
    {
        // The proof is the lowercase hex SHA-1 of the device name followed by the same secret that
        // the server was given.
        var proof = Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(device + Secret)));
        var answer = await Ask(http, new CLogin { DeviceId = device, Checksum = proof }, "").ConfigureAwait(false);
        return ((SLogin)answer).Token;
    }

    private static async Task<IMessage> Ask(HttpClient http, IMessage request, string token)
    {
        // The class name of the request is the key, so it must match an entry, which supplies the
        // path, the method and the class of the answer.
        var entry = APIConfig.APIEntries[request.GetType().Name];
        var secret = Encoding.UTF8.GetBytes(Secret);
        var answer = await Ask(http, entry.Uri, entry.Method, token, MessageBody.Pack(request, secret, mayCompress: false).Bytes).ConfigureAwait(false);
        return new MessageBody(answer, IsGzip: false).Unpack(entry.Response, secret);
    }

    private static async Task<byte[]> Ask(HttpClient http, string path, string method, string token, byte[] body)
    {
        using var message = new HttpRequestMessage(HttpMethod.Post, path) { Content = new ByteArrayContent(body) };
        message.Headers.Add(MessageHeaders.Method, method);
        message.Headers.Add(MessageHeaders.Token, token);
        using var answer = await http.SendAsync(message).ConfigureAwait(false);
        return await answer.Content.ReadAsByteArrayAsync().ConfigureAwait(false);
    }
}
