using System.Net;
using System.Net.Sockets;
using Quillo.Server.Api;
using Quillo.Server.Api.Calendar;

namespace Quillo.Server;

/// <summary>
/// What a game needs from the network, on this machine and for it alone. It has its address, at a free port, from the
/// first moment on; who calls before it is started waits for the answer.
/// </summary>
/// <remarks>Games make it before their first picture, so all that takes time is left for the start.</remarks>
/// <param name="files">The folder that the resource server gives out; null without one.</param>
/// <param name="api">Null without a game server.</param>
/// <param name="port">Where it would like to be; any free port when that is taken, or 0.</param>
public sealed class LocalServer(string? files, ApiSetup? api = null, int port = 0) : IAsyncDisposable
{
    private readonly Socket _socket = Listen(port);
    private readonly Lazy<EventCalendar> _calendar = new(static () => new EventCalendar());
    private IAsyncDisposable? _running;

    /// <summary>Ends with a slash.</summary>
    public string Address => $"http://{_socket.LocalEndPoint}/";

    public ServerFaults Faults { get; } = new();

    /// <summary>When events come.</summary>
    public EventCalendar Calendar => _calendar.Value;

    public Task StartAsync()
    {
        var server = new WebServer(_socket, files, api is null ? null : new ApiServer(api, Faults, Address, _calendar, new EventFiles(files)), Faults, api?.GameFolder ?? "");
        _running = server;
        return server.StartAsync();
    }

    public async ValueTask DisposeAsync()
    {
        if (_running is not null)
            await _running.DisposeAsync().ConfigureAwait(false);
        _socket.Dispose();
    }

    private static Socket Listen(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
        }
        catch (SocketException) when (port != 0)
        {
            socket.Dispose();
            return Listen(port: 0);
        }

        socket.Listen();
        return socket;
    }
}
