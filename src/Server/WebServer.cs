/*
 * Runs a web application on a socket that the caller has already bound. Each request passes
 * RefuseStrangers, then ApplyFaults, and then Answer, which hands it to the API, the pages or the
 * files. The faults object is shared with whoever made the server and is read anew for each
 * request, so changes count from the next one on.
 */
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Quillo.Server.Api;
using Quillo.Server.Pages;

namespace Quillo.Server;

/// <summary>Takes requests from a socket, and lets go wrong what should.</summary>
internal sealed class WebServer : IAsyncDisposable
{
    private readonly WebApplication _application;
    private readonly ResourceServer? _files;
    private readonly ApiServer? _api;
    private readonly ServerFaults _faults;
    private readonly string _gameFolder;

    public WebServer(Socket socket, string? files, ApiServer? api, ServerFaults faults, string gameFolder)
    {
        _files = files is null ? null : new ResourceServer(files);
        _api = api;
        _faults = faults;
        _gameFolder = gameFolder;

        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddLogging();
        builder.WebHost.UseKestrelCore();
        builder.WebHost.UseSockets(sockets => sockets.CreateBoundListenSocket = _ => socket);
        // The endpoint is read from the socket itself, so the socket must have its address before
        // the constructor runs.
        builder.WebHost.ConfigureKestrel(options => options.Listen((IPEndPoint)socket.LocalEndPoint!));
        _application = builder.Build();
        // Middleware runs in the order it is added: a refused host meets neither faults nor
        // handlers.
        _application.Use(RefuseStrangers);
        _application.Use(ApplyFaults);
        _application.Run(Answer);
    }

    public Task StartAsync() => _application.StartAsync();

    public async ValueTask DisposeAsync()
    {
        // The application goes before the API that its handlers call.
        await _application.DisposeAsync().ConfigureAwait(false);
        _api?.Dispose();
    }

    /// <summary>
    /// A page from elsewhere may have a name that leads to this machine, and would read what concerns only its player. A
    /// browser tells by which name it came.
    /// </summary>
    private static Task RefuseStrangers(HttpContext context, RequestDelegate next)
    {
        // Host.Host leaves out the port, so localhost:8080 passes as localhost.
        if (context.Request.Host.Host is "127.0.0.1" or "localhost")
            return next(context);
        context.Response.StatusCode = StatusCodes.Status421MisdirectedRequest;
        return Task.CompletedTask;
    }

    private Task Answer(HttpContext context)
    {
        // Without an API a POST falls through: the pages take only GET, so it ends as 405 from the
        // files, or as 404 when there are none.
        if (_api is not null && HttpMethods.IsPost(context.Request.Method))
            return _api.Answer(context);
        if (PageServer.Find(context.Request, _gameFolder) is { } page)
            return page.ExecuteAsync(context);
        if (_api is not null && ApiServer.IsPicture(context.Request))
            return _api.GivePicture(context);
        // Files come last, so a page hides a file of the same name.
        return _files?.Answer(context) ?? TypedResults.NotFound().ExecuteAsync(context);
    }

    private async Task ApplyFaults(HttpContext context, RequestDelegate next)
    {
        if (_faults.IsOffline)
        {
            context.Abort();
            return;
        }

        var wait = _faults.Hangs ? Timeout.InfiniteTimeSpan : _faults.Latency;
        // When the server hangs, this wait ends only by the client going away; the delay is then
        // cancelled and throws, so the handlers are never reached.
        await Task.Delay(wait, context.RequestAborted).ConfigureAwait(false);

        // Lists stay whole: one that is cut or garbled is no more than a server that is gone.
        var isTouched = HttpMethods.IsPost(context.Request.Method) || context.Request.Path.Value!.EndsWith(".ab", StringComparison.Ordinal);
        // The body has to be swapped before next runs, since the handlers write straight to it.
        if (_faults.TouchBodies && isTouched)
            context.Response.Body = new FaultyBody(context, _faults);
        await next(context).ConfigureAwait(false);
    }
}
