/*
 * Runs a small WebSocket server on a loopback port, against which a Socket.IO client can be
 * tested. StartAsync opens the port; Listen then serves a connection, shaking hands and answering
 * its requests until it closes, while the test calls Push and HangUp from outside. Both write to
 * the socket in _caller, so a caller has to be connected before the first push.
 */
using System.Net.WebSockets;
using System.Text;
using Google.Protobuf;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

/// <summary>As much of a server that speaks Socket.IO as it takes to tell one caller something, and to answer.</summary>
internal sealed class PushServer : IAsyncDisposable
{
    /// <summary>
    /// Marks the place of the binary message in the JSON. Number 0 is the first attachment, which
    /// Send puts into the frame right after the text.
    /// </summary>
    private const string Bytes = """{"_placeholder":true,"num":0}""";

    private readonly WebApplication _application;
    private readonly byte[] _secret;
    private WebSocket? _caller;

    public PushServer(string secret)
    {
        _secret = Encoding.UTF8.GetBytes(secret);
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddLogging();
        // Port 0 lets the system pick a free port, so Address is known only after StartAsync.
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        _application = builder.Build();
        _application.UseWebSockets();
        _application.Run(Listen);
    }

    public string Address => _application.Urls.Single();

    /// <summary>Who has called, in the order of the calls.</summary>
    public List<IQueryCollection> Callers { get; } = [];

    public ErrorCode AnswerCode { get; set; }

    public Task StartAsync() => _application.StartAsync();

    /// <summary>
    /// In "451-" the 4 is a message, the 5 an event with binary parts, and the 1 their count. The
    /// name goes into the JSON unescaped.
    /// </summary>
    public Task Push(string name, IMessage message) => Send($"""451-["/push","{name}",{Bytes}]""", message);

    /// <summary>
    /// Ends the Socket.IO session only; the WebSocket itself stays open.
    /// </summary>
    public Task HangUp() => Send("41");

    public ValueTask DisposeAsync() => _application.DisposeAsync();

    private async Task Listen(HttpContext context)
    {
        _caller = await context.WebSockets.AcceptWebSocketAsync();
        Callers.Add(context.Request.Query);
        await Send("""0{"sid":"a","upgrades":[],"pingInterval":25000,"pingTimeout":20000,"maxPayload":1000000}""");
        while (await Receive() is { } text)
        {
            // A request such as 451-12["x"] yields the number 12, which the answer must repeat.
            // Other texts get no answer.
            if (text.StartsWith("40", StringComparison.Ordinal))
                await Send("""40{"sid":"b"}""");
            else if (text.StartsWith("451-", StringComparison.Ordinal))
                await Answer(text[4..text.IndexOf('[', StringComparison.Ordinal)]);
        }
    }

    private async Task Answer(string number)
    {
        // Takes the binary half of the request off the socket, or Listen would read it as the next
        // text.
        await Receive();
        await Send($"""461-{number}["{(int)AnswerCode}","why",{Bytes},false]""", new SHeartBeat { Timestamp = 7 });
    }

    private async Task<string?> Receive()
    {
        // One receive counts as one whole message, so a message has to fit into this buffer.
        var buffer = new byte[10_000];
        var received = await _caller!.ReceiveAsync(buffer, CancellationToken.None);
        return received.MessageType == WebSocketMessageType.Close ? null : Encoding.UTF8.GetString(buffer, 0, received.Count);
    }

    private async Task Send(string text, IMessage? message = null)
    {
        await _caller!.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, CancellationToken.None);
        if (message is not null)
            await _caller.SendAsync(MessageBody.Pack(message, _secret, mayCompress: false).Bytes, WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
    }
}
