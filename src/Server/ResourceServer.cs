/*
 * Answers GET and HEAD with files from one folder, and other methods with 405. EventFiles may
 * first turn the requested name into another, then SafeFolder makes a path of it.
 */
using Microsoft.AspNetCore.Http;
using Quillo.Engine.Content;
using Quillo.Server.Api.Calendar;

namespace Quillo.Server;

/// <summary>Gives out the files of a folder, whole or from any byte on.</summary>
internal sealed class ResourceServer(string folder)
{
    private readonly SafeFolder _files = new(folder);

    public Task Answer(HttpContext context)
    {
        var method = context.Request.Method;
        if (!HttpMethods.IsGet(method) && !HttpMethods.IsHead(method))
            return TypedResults.StatusCode(StatusCodes.Status405MethodNotAllowed).ExecuteAsync(context);

        var name = EventFiles.Resolve(context.Request.Path.Value!.TrimStart('/'), folder);
        // A null path and a file that does not exist both end as 404.
        return _files.TryPathOf(name) is { } file && File.Exists(file)
            ? TypedResults.PhysicalFile(file, enableRangeProcessing: true).ExecuteAsync(context)
            : TypedResults.NotFound().ExecuteAsync(context);
    }
}
