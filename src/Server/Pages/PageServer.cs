using Microsoft.AspNetCore.Http;
using Quillo.Server.Pages.Landing;
using Quillo.Server.Pages.Street;
using Quillo.Server.Portraits;

namespace Quillo.Server.Pages;

/// <summary>The pages that players read in their own browser.</summary>
internal static class PageServer
{
    private const string Folder = "Quillo.Server.Pages.";

    /// <summary>Null when the request asks for none of them.</summary>
    public static IResult? Find(HttpRequest request)
    {
        if (HttpMethods.IsGet(request.Method) && (PortraitServer.Find(request.Path.Value!) ?? StreetPages.Find(request.Path.Value!) ?? LandingPage.Find(request)) is { } found)
            return found;
        var name = request.Path.Value!.Trim('/');
        return HttpMethods.IsGet(request.Method) && typeof(PageServer).Assembly.GetManifestResourceStream($"{Folder}{name}.html") is { } page
            ? TypedResults.Stream(page, "text/html; charset=utf-8")
            : null;
    }
}
