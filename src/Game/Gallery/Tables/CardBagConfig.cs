using System.Globalization;
using Quillo.Game.Data;

namespace Quillo.Game.Gallery.Tables;

/// <summary>A card pack.</summary>
public sealed class CardBagConfig : ILotteryInfoCfg
{
    public int CardBagId { get; set; }
    [OneOf(typeof(GalleryPackageType))] public int BagType { get; set; }

    /// <summary>Parts of the album from which cards are drawn, with their weights.</summary>
    [OneOf(typeof(GalleryType))] public IReadOnlyList<int> PicType { get; set; } = [];

    public IReadOnlyList<int> PicProbability { get; set; } = [];

    /// <summary>Puzzles from which pieces are drawn, with their weights.</summary>
    [Row("puzzles", "Number")] public IReadOnlyList<int> PicActType { get; set; } = [];

    public IReadOnlyList<int> PicActProbability { get; set; } = [];

    /// <summary>What a pack for newcomers holds, in this order.</summary>
    [Card] public IReadOnlyList<int> CardId { get; set; } = [];

    /// <summary>A text that holds the price in coins.</summary>
    public string BagPrice { get; set; } = "0";

    /// <summary>At least this many cards have <see cref="LevelMake"/> stars or more.</summary>
    public int CardMake { get; set; }

    public int LevelMake { get; set; }
    [Text] public string BagDes { get; set; } = "";
    public int GetCardNum { get; set; }
    [Text] public string Details { get; set; } = "";

    [Sprite("UICommon/*"), Sprite("PackAtlas/torn-*"), Sprite("PackAtlas/strip-*")]
    public string PictureRes { get; set; } = "";

    [Text] public string ButtonKey { get; set; } = "";

    public GalleryPackageType PackageType => (GalleryPackageType)BagType;

    public int ItemPrice => int.Parse(BagPrice, CultureInfo.InvariantCulture);

    public string DesString => BagDes;

    public string PictureName => PictureRes;
}
