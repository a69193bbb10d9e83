using Microsoft.AspNetCore.Http;
using Quillo.Protocol;

namespace Quillo.Server.Portraits;

/// <summary>The pictures that neighbours, and those who can sign in, have on the social network.</summary>
internal static class PortraitServer
{
    /// <summary>Null when the path is not that of somebody's picture.</summary>
    public static IResult? Find(string path)
    {
        if (path.Split('/') is not ["", var id, "picture"])
            return null;

        // Accounts are called by their provider and a first name.
        var person = Neighbour.Find(id)?.Key ?? id[(id.LastIndexOf('-') + 1)..];
        return typeof(PortraitServer).Assembly.GetManifestResourceStream($"Quillo.Server.Portraits.{person}.webp") is { } picture
            ? TypedResults.Stream(picture, "image/webp")
            : TypedResults.NotFound();
    }
}
