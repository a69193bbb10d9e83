/*
 * Serves the store and friends pages, and the style sheets, fonts and pictures they load from
 * under /street/. Find picks the answer by path: a page is written anew for each request, anything
 * else is streamed from the assembly's resources. A page template holds one marked part, which
 * Write repeats for each locale in texts.json, with that locale's texts and the day's letters
 * filled in.
 */
using System.Net;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Quillo.Server.Api;
using Quillo.Server.Api.Letters;

namespace Quillo.Server.Pages.Street;

/// <summary>The game's shop window, and the wall on which the street hangs its letters.</summary>
internal static class StreetPages
{
    private const string Folder = "Quillo.Server.Pages.Street.";
    private const string Portraits = "Quillo.Server.Portraits.";
    private const string Begin = "<!-- for each language -->";
    private const string End = "<!-- end -->";
    private const int LettersOnTheWall = 6;

    /// <summary>
    /// Parsed on first use and then kept: locale, then placeholder name, then text.
    /// </summary>
    private static readonly Lazy<Dictionary<string, Dictionary<string, string>>> Texts = new(static () =>
    {
        using var file = Open(Folder + "texts.json")!;
        return JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(file)!;
    });

    /// <summary>Null when the path is that of something else.</summary>
    public static IResult? Find(string path) => path.Split('/') switch
    {
        ["", "store" or "friends"] => TypedResults.Content(Write(path[1..]), "text/html; charset=utf-8"),
        ["", "street", var name] when TypeOf(name) is { } type && (Open(Folder + name) ?? Open(Portraits + name)) is { } file => TypedResults.Stream(file, type),
        _ => null,
    };

    /// <summary>
    /// Null for other extensions, which makes Find turn down names such as texts.json although that
    /// resource exists.
    /// </summary>
    private static string? TypeOf(string name) => Path.GetExtension(name) switch
    {
        ".webp" => "image/webp",
        ".css" => "text/css; charset=utf-8",
        ".woff2" => "font/woff2",
        _ => null,
    };

    /// <summary>The page shows the part of the language that its address ends in.</summary>
    private static string Write(string page)
    {
        using var reader = new StreamReader(Open($"{Folder}{page}.html")!);
        var template = reader.ReadToEnd();
        // Both markers must stand in the template, Begin first, or the ranges cut below fail.
        var (begin, end) = (template.IndexOf(Begin, StringComparison.Ordinal), template.IndexOf(End, StringComparison.Ordinal));
        var part = template[(begin + Begin.Length)..end];
        var written = new StringBuilder(template, 0, begin, template.Length * Texts.Value.Count);
        foreach (var (locale, texts) in Texts.Value)
        {
            var spoken = new StringBuilder(part).Replace("{locale}", locale).Replace("{letters}", HangLetters(locale));
            foreach (var (name, text) in texts)
                spoken.Replace($"{{{name}}}", WebUtility.HtmlEncode(text));
            written.Append(spoken);
        }

        // The tail starts behind the End marker, which is 12 characters long: with end at 900 in a
        // template of 1000, the last 88 are copied from 912.
        return written.Append(template, end + End.Length, template.Length - end - End.Length).ToString();
    }

    /// <summary>Each day there is another one, in front of those of the days before.</summary>
    private static string HangLetters(string locale)
    {
        var letters = ServerTable.Read<IReadOnlyList<Letter>>("Letters.letters");
        var today = DateOnly.FromDateTime(DateTime.Now).DayNumber;
        // Counts backwards and wraps round: with 10 letters and a day number ending in 3, the wall
        // shows 3, 2, 1, 0, 9, 8.
        return string.Concat(Enumerable.Range(0, LettersOnTheWall).Select(day => Write(letters[(today - day) % letters.Count], locale)));
    }

    private static string Write(Letter letter, string locale)
    {
        // Every letter on the wall needs an entry for each locale of texts.json: heading first,
        // message second.
        var text = letter.Texts[locale];
        // Encoding comes first, or the br tags would be escaped too.
        var message = WebUtility.HtmlEncode(text[1]).Replace("\n", "<br>", StringComparison.Ordinal);
        return $"""<article class="letter"><img src="street/{letter.Picture}.webp" alt=""><h3>{WebUtility.HtmlEncode(text[0])}</h3><p>{message}</p></article>""";
    }

    private static Stream? Open(string resource) => typeof(StreetPages).Assembly.GetManifestResourceStream(resource);
}
