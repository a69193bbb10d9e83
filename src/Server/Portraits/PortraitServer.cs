using Microsoft.AspNetCore.Http;
using Quillo.Protocol;

namespace Quillo.Server.Portraits;

/// <summary>The pictures that neighbours have on the social network.</summary>
internal static class PortraitServer
{
    /// <summary>Null when the path is not that of somebody's picture.</summary>
    public static IResult? Find(string path)
    {
        if (path.Split('/') is not ["", var id, "picture"])
            return null;
        return Neighbour.Find(id) is { } neighbour
            && typeof(PortraitServer).Assembly.GetManifestResourceStream($"Quillo.Server.Portraits.{neighbour.Key}.webp") is { } picture
                ? TypedResults.Stream(picture, "image/webp")
                : TypedResults.NotFound();
    }
}
