using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>The album of a seasonal event.</summary>
public sealed class GalleryActivityConfig
{
    private const string CoverAtlas = "GalleryActivityMainAtlas";

    /// <summary>The event that sells its cards, by the name of its kind.</summary>
    [OneOf(typeof(EActivityType))] public string ActivityType { get; set; } = "";

    /// <summary>Where the pictures of its cards are.</summary>
    [Atlas] public string Atlas { get; set; } = "";

    /// <summary>The bundles in which its pictures come.</summary>
    [Bundle] public IReadOnlyList<string> DownloadRes { get; set; } = [];

    [Sprite("GalleryActivityMainAtlas/*")] public string CellImageName { get; set; } = "";

    /// <summary>The path of its window.</summary>
    [Window] public string GalleryPrefab { get; set; } = "";

    /// <summary>What lies under its cards, and who looks over its edge.</summary>
    [Sprite("{Atlas}/*")] public string BgImageName { get; set; } = "";

    [Sprite("{Atlas}/*")] public string BannerImageName { get; set; } = "";

    /// <summary>A text, like the line that says what it is about.</summary>
    [Text] public string Title { get; set; } = "";

    [Text] public string Desc { get; set; } = "";

    // As reports number its cards.
    public int PicType { get; set; }
    public int CardType { get; set; }
    public int CardChipType { get; set; }

    public bool IsResDownloaded => DownloadRes.All(static bundle => Manager<VersionManager>.Instance.IsHere(bundle));

    /// <summary>Its picture among the other albums, which is always here.</summary>
    public Sprite CellSprite => Find(CoverAtlas, CellImageName);

    public Sprite BgSprite => Find(Atlas, BgImageName);

    public Sprite BannerSprite => Find(Atlas, BannerImageName);

    public Sprite CardSprite(string imageName) => Find(Atlas, imageName);

    private static Sprite Find(string atlas, string image) => Stage.Current.Assets.Sprite($"{atlas}/{image}", nameof(GalleryActivityConfig));
}
