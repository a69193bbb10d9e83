using System.Collections.Specialized;

namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>A link has opened the game.</summary>
/// <param name="RawData">What the link asks for.</param>
public sealed record DeepLinkEvent(NameValueCollection RawData)
{
    public string Route => Value("route");

    public string Title => Value("title");

    public string Content => Value("content");

    /// <summary>The collection would also find "ROUTE".</summary>
    private string Value(string key) => RawData.AllKeys.Contains(key) ? RawData[key]! : "";
}
