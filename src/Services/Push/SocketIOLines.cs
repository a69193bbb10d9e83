/*
 * Gives each caller a new Socket.IO line, with server, query and listener passed straight on.
 */
using Quillo.Game.Net.Push;

namespace Quillo.Services.Push;

/// <summary>Lines that speak Socket.IO.</summary>
internal sealed class SocketIOLines : IPushLines
{
    public IPushLine Open(Uri server, IReadOnlyDictionary<string, string> query, IPushListener listener) => new SocketIOLine(server, query, listener);
}
