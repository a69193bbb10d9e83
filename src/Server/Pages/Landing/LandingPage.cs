using System.Net;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Quillo.Protocol;

namespace Quillo.Server.Pages.Landing;

/// <summary>What somebody sees who follows a link that a player has shared.</summary>
internal static class LandingPage
{
    private const string Folder = "Quillo.Server.Pages.Landing.";
    private const string Fallback = "en";
    private const string InvitePage = "invite";

    private static readonly Lazy<string> Template = new(() => Encoding.UTF8.GetString(Read("landing.html")));

    /// <summary>By page and language: a headline and a line of text. An invitation also has the words on its button, and above its code.</summary>
    private static readonly Lazy<Dictionary<string, Dictionary<string, string[]>>> Texts =
        new(() => JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string[]>>>(Read("landing.json"))!);

    /// <summary>Null when the request is for something else.</summary>
    public static IResult? Find(HttpRequest request)
    {
        if (request.Path.Value!.Split('/') is not ["", "landing_page", var page] || !Texts.Value.TryGetValue(page, out var texts))
            return null;
        var query = request.Query;
        var locale = texts.ContainsKey($"{query["locale"]}") ? $"{query["locale"]}" : Fallback;
        var content = Template.Value
            .Replace("{locale}", locale, StringComparison.Ordinal)
            .Replace("{faces}", string.Concat(Neighbour.All.Take(5).Select(static one => $"<img src=\"/{one.SocialId}/picture\" alt=\"\">")), StringComparison.Ordinal)
            .Replace("{title}", texts[locale][0], StringComparison.Ordinal)
            .Replace("{text}", texts[locale][1], StringComparison.Ordinal)
            .Replace("{picture}", PictureOf($"{query["imgUrl"]}"), StringComparison.Ordinal)
            .Replace("{invitation}", page == InvitePage ? MakeInvitation($"{query["invite_code"]}", texts[locale]) : "", StringComparison.Ordinal)
            .Replace("{name}", WebUtility.HtmlEncode($"{query["name"]}"), StringComparison.Ordinal);
        return TypedResults.Content(content, "text/html; charset=utf-8");
    }

    /// <summary>The way into the game, which learns there who has invited the player.</summary>
    private static string MakeInvitation(string code, string[] texts) => InvitationCard.ReadCode(code) is not { } player ? "" : $"""
        <p><a class="play" href="quillo:?route=invite&amp;invite_code={player}">{texts[2]}</a></p>
        <p>{texts[3]} <strong>{InvitationCard.Make(player)}</strong></p>
        """;

    /// <summary>Links come from anywhere: only a picture of the web is shown.</summary>
    private static string PictureOf(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var place) && (place.Scheme == Uri.UriSchemeHttps || place.Scheme == Uri.UriSchemeHttp)
            ? $"<img class=\"picture\" src=\"{WebUtility.HtmlEncode(place.AbsoluteUri)}\" alt=\"\">"
            : "";

    private static byte[] Read(string name)
    {
        using var source = typeof(LandingPage).Assembly.GetManifestResourceStream(Folder + name)!;
        using var content = new MemoryStream();
        source.CopyTo(content);
        return content.ToArray();
    }
}
