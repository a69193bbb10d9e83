using System.Net;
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
    /// <param name="request">Of a browser.</param>
    /// <param name="gameFolder">What a player takes along to another computer, when the game has not told where it is.</param>
    public static IResult? Find(HttpRequest request, string gameFolder)
    {
        if (HttpMethods.IsGet(request.Method) && (PortraitServer.Find(request.Path.Value!) ?? StreetPages.Find(request.Path.Value!) ?? LandingPage.Find(request)) is { } found)
            return found;
        if (request.Query["folder"] is [{ Length: > 0 } told])
            gameFolder = told;
        var name = request.Path.Value!.Trim('/');
        return HttpMethods.IsGet(request.Method) && typeof(PageServer).Assembly.GetManifestResourceStream($"{Folder}{name}.html") is { } page
            ? TypedResults.Content(Read(page).Replace("{folder}", WebUtility.HtmlEncode(gameFolder), StringComparison.Ordinal), "text/html; charset=utf-8")
            : null;
    }

    private static string Read(Stream page)
    {
        using var reader = new StreamReader(page);
        return reader.ReadToEnd();
    }
}
