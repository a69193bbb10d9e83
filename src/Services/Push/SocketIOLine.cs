/*
 * Wraps one Socket.IO connection and passes its events on to an IPushListener. Connecting starts
 * in the constructor and is not awaited, so the listener learns from OnOpened or OnFailed how it
 * went. Messages and answers to Ask both go through Read, which parts plain values from bytes.
 */
using System.Collections.Specialized;
using System.Text.Json;
using Quillo.Game.Net.Push;
using SocketIOClient;
using SocketIOClient.Common;

namespace Quillo.Services.Push;

/// <summary>A line that speaks Socket.IO.</summary>
internal sealed class SocketIOLine : IPushLine
{
    private readonly SocketIO _socket;
    private readonly IPushListener _listener;

    public SocketIOLine(Uri server, IReadOnlyDictionary<string, string> query, IPushListener listener)
    {
        _listener = listener;
        var parameters = new NameValueCollection();
        foreach (var (name, value) in query)
            parameters.Add(name, value);
        // The library neither changes the transport nor reconnects by itself: after a loss, a new
        // line has to be made.
        _socket = new SocketIO(server, new SocketIOOptions
        {
            Query = parameters,
            Transport = TransportProtocol.WebSocket,
            AutoUpgrade = false,
            Reconnection = false,
        });
        _socket.OnConnected += (_, _) => listener.OnOpened();
        _socket.OnDisconnected += (_, _) => listener.OnClosed();
        _socket.OnError += (_, _) => listener.OnFailed();
        _socket.OnAny((name, message) =>
        {
            // The raw list of an event starts with its name, which is passed separately, so
            // reading begins at 1.
            listener.OnMessage(name, Read(message.RawText, first: 1, message.GetValue<byte[]>));
            return Task.CompletedTask;
        });
        // Started last, so that the handlers above are in place before anything can arrive.
        _ = Run(() => _socket.ConnectAsync());
    }

    public bool IsOpen => _socket.Connected;

    public void Close() => _ = Run(() => _socket.DisconnectAsync());

    public void Ask(string name, byte[] body, bool isGzip, Action<PushMessage> answered) => _ = Run(() => _socket.EmitAsync(name, [body, isGzip], answer =>
    {
        // An answer carries no name, so its values begin at 0.
        answered(Read(answer.RawText, first: 0, answer.GetValue<byte[]>));
        return Task.CompletedTask;
    }));

    /// <summary>What goes wrong may tell the address, which nobody else must read.</summary>
    private async Task Run(Func<Task> work)
    {
        try
        {
            await work().ConfigureAwait(false);
        }
        catch (Exception)
        {
            // The exception ends here, as callers discard the task; the listener hears that
            // something failed, but not what.
            _listener.OnFailed();
        }
    }

    /// <param name="text">A list in which objects stand for bytes that have come apart.</param>
    /// <param name="first">Where the message itself begins in it.</param>
    /// <param name="readBytes">Gets the bytes of a place in the message.</param>
    private static PushMessage Read(string text, int first, Func<int, byte[]?> readBytes)
    {
        using var packet = JsonDocument.Parse(text);
        var (values, body) = (new List<string>(), Array.Empty<byte>());
        // Index counts after the skip, as readBytes does. For an event list of name, text and
        // object, the text has index 0 and the object index 1, so readBytes(1) fetches the bytes.
        foreach (var (index, part) in packet.RootElement.EnumerateArray().Skip(first).Index())
        {
            if (part.ValueKind != JsonValueKind.Object)
                values.Add(part.ToString());
            else if (body.Length == 0)
                body = readBytes(index) ?? [];
        }

        // Only the first object that yields bytes fills the body; without one it is an empty
        // array, not null.
        return new PushMessage(values, body);
    }
}
