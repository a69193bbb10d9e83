/*
 * Fetches the server's pages over plain HTTP, as a browser would. One test reads each page, looks
 * for its languages and for placeholders left in the text, and follows its links. The other sends
 * a foreign host name to the same address and expects to be turned away.
 */
using System.Net;
using System.Text.RegularExpressions;

namespace Quillo.Game.Tests.Net;

/// <summary>What players read in their own browser.</summary>
public sealed partial class PageTests : ServerTest
{
    [Theory]
    [InlineData("store")]
    [InlineData("friends")]
    [InlineData("terms")]
    [InlineData("privacy")]
    [InlineData("help")]
    public async Task A_page_speaks_all_languages_and_all_that_it_shows_is_there(string page)
    {
        using var browser = new HttpClient { BaseAddress = new Uri(Server.Address) };
        var text = await browser.GetStringAsync(new Uri(page, UriKind.Relative));

        Assert.All(["en", "de", "fr", "kr", "jp", "zh", "zht"], locale => Assert.Contains($"id=\"{locale}\"", text, StringComparison.Ordinal));
        // Finds names in braces within visible text, such as ">Write to {some-name}". A style rule
        // like {color:red} doesn't match because of its colon.
        Assert.DoesNotMatch(Placeholder(), text);
        // The pattern allows no colon, which leaves out full addresses and mail links, and cuts at
        // "#": "help#en" is fetched as "help".
        foreach (var place in Links().Matches(text).Select(static link => link.Groups[1].Value).Distinct())
        {
            using var answer = await browser.GetAsync(new Uri(place, UriKind.Relative));
            Assert.True(answer.IsSuccessStatusCode, place);
        }
    }

    [Theory]
    [InlineData("localhost", HttpStatusCode.OK)]
    [InlineData("elsewhere.example", HttpStatusCode.MisdirectedRequest)]
    public async Task A_page_from_elsewhere_whose_name_leads_here_reads_nothing(string host, HttpStatusCode answer)
    {
        using var browser = new HttpClient { BaseAddress = new Uri(Server.Address) };
        // The connection still goes to the real server. Only the Host header names another one.
        using var request = new HttpRequestMessage(HttpMethod.Get, "help") { Headers = { Host = $"{host}:{browser.BaseAddress.Port}" } };
        using var response = await browser.SendAsync(request);
        Assert.Equal(answer, response.StatusCode);
    }

    /// <summary>What the server should have replaced.</summary>
    [GeneratedRegex(">[^<]*\\{[a-z-]+\\}")]
    private static partial Regex Placeholder();

    /// <summary>Within the same server.</summary>
    [GeneratedRegex("(?:src|href)=\"([^\":#]+)[#\"]")]
    private static partial Regex Links();
}
