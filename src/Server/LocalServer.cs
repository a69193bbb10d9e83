using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Quillo.Server.Api;
using Quillo.Server.Pages;

namespace Quillo.Server;

/// <summary>
/// What a game needs from the network, on this machine and for it alone. It has its address, at a free port, from the
/// first moment on; who calls before it is started waits for the answer.
/// </summary>
public sealed class LocalServer : IAsyncDisposable
{
    private readonly Socket _socket;
    private readonly ResourceServer? _files;
    private readonly ApiServer? _api;
    private WebApplication? _application;

    /// <param name="files">The folder that the resource server gives out; null without one.</param>
    /// <param name="api">Null without a game server.</param>
    /// <param name="port">Where it would like to be; any free port when that is taken, or 0.</param>
    public LocalServer(string? files, ApiSetup? api = null, int port = 0)
    {
        _socket = Listen(port);
        _files = files is null ? null : new ResourceServer(files);
        _api = api is null ? null : new ApiServer(api, Faults, Address);
    }

    /// <summary>Ends with a slash.</summary>
    public string Address => $"http://{_socket.LocalEndPoint}/";

    public ServerFaults Faults { get; } = new();

    public Task StartAsync()
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddLogging();
        builder.WebHost.UseKestrelCore();
        builder.WebHost.UseSockets(sockets => sockets.CreateBoundListenSocket = _ => _socket);
        builder.WebHost.ConfigureKestrel(options => options.Listen((IPEndPoint)_socket.LocalEndPoint!));

        _application = builder.Build();
        _application.Use(ApplyFaults);
        _application.Run(Answer);
        return _application.StartAsync();
    }

    public async ValueTask DisposeAsync()
    {
        if (_application is not null)
            await _application.DisposeAsync().ConfigureAwait(false);
        _socket.Dispose();
        _api?.Dispose();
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

    private Task Answer(HttpContext context)
    {
        if (_api is not null && HttpMethods.IsPost(context.Request.Method))
            return _api.Answer(context);
        if (PageServer.Find(context.Request) is { } page)
            return page.ExecuteAsync(context);
        if (_api is not null && ApiServer.IsPicture(context.Request))
            return _api.GivePicture(context);
        return _files?.Answer(context) ?? TypedResults.NotFound().ExecuteAsync(context);
    }

    private async Task ApplyFaults(HttpContext context, RequestDelegate next)
    {
        if (Faults.IsOffline)
        {
            context.Abort();
            return;
        }

        var wait = Faults.Hangs ? Timeout.InfiniteTimeSpan : Faults.Latency;
        await Task.Delay(wait, context.RequestAborted).ConfigureAwait(false);

        // Lists stay whole: one that is cut or garbled is no more than a server that is gone.
        var isTouched = HttpMethods.IsPost(context.Request.Method) || context.Request.Path.Value!.EndsWith(".ab", StringComparison.Ordinal);
        if (Faults.TouchBodies && isTouched)
            context.Response.Body = new FaultyBody(context, Faults);
        await next(context).ConfigureAwait(false);
    }
}
