using Quillo.Engine.Content;
using Quillo.Game.Data;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>How a sale looks.</summary>
public sealed class ServerSaleUIConfig
{
    private const int SideBySide = 2;

    public int ItemCount { get; set; }

    /// <summary>The text key of its title.</summary>
    [Text] public string Name { get; set; } = "";

    /// <summary>Its window.</summary>
    [Window] public string ShowUI { get; set; } = "";

    /// <summary>The picture of its button at home.</summary>
    [Sprite] public string MainUIButton { get; set; } = "LobbyAtlas/disc-belt";

    public string Atlas { get; set; } = "";

    public IReadOnlyList<ServerSaleItemPicConfig> Icons { get; set; } = [];

    public bool IsDouble => ItemCount == SideBySide;

    /// <summary>They become parts of paths.</summary>
    /// <exception cref="UnsafePathException">One would lead out of its folder.</exception>
    public void CheckPaths()
    {
        foreach (var path in new[] { ShowUI, MainUIButton, Atlas })
        {
            if (path.Contains('\\') || path.Split('/').Any(static part => part is "" or "." or ".."))
                throw new UnsafePathException(path);
        }
    }
}
