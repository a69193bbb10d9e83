using System.Globalization;
using Quillo.Engine.Drawing;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Gallery.Tables;

/// <summary>The prize for a number of cards of a page.</summary>
public sealed class RewardConfig : IFullTypeCfg
{
    public int RewardId { get; set; }
    [OneOf(typeof(GalleryType))] public int PicType { get; set; }

    /// <summary>A text that holds the room of the restaurant, or -1.</summary>
    [Row("world*", "MapRoom")] public string CookingPlace { get; set; } = "-1";

    [Row("puzzles", "Number")] public int PicActType { get; set; }
    [OneOf(typeof(GalleryCardType))] public int CardType { get; set; }

    /// <summary>How many cards of the page it takes.</summary>
    public int Target1 { get; set; }

    /// <summary>Ids of rewards, and how much of each.</summary>
    [Reward] public IReadOnlyList<int> Reward1 { get; set; } = [];

    public IReadOnlyList<int> Reward1num { get; set; } = [];

    [Text] public string MapName { get; set; } = "";

    [Sprite("GalleryAtlas/*", When = "PicType!=4"), Sprite("GalleryPuzzleMainAtlas/*", When = "PicType=4")]
    public string MapPic { get; set; } = "";

    /// <summary>The big picture; all of them are called alike.</summary>
    public string CompletedPic { get; set; } = "picture";

    public int ID => RewardId;

    public GalleryType GalleryType => (GalleryType)PicType;

    public int GalleryPuzzleType => PicActType;

    public int GalleryMapRoom => int.Parse(CookingPlace, CultureInfo.InvariantCulture);

    public GalleryCardType GalleryCardType => (GalleryCardType)CardType;

    /// <summary>The prize for all menus together, which belongs to no restaurant.</summary>
    public bool IsForAllMenus => GalleryType == GalleryType.RESTAURANT && GalleryMapRoom == -1;

    public string RestaurantName => MapName;

    public string RestaurantImage => MapPic;

    /// <summary>The whole picture of a puzzle.</summary>
    public Sprite? GetPuzzleCompletedSprite()
    {
        if (GalleryType != GalleryType.PUZZLE)
            return null;
        var assets = Manager<ResourcesManager>.Instance;
        return GalleryHelper.IsPuzzleResAvailable(PicActType)
            ? assets.GetSprite($"GalleryPuzzle{PicActType}Atlas/GalleryPuzzle{PicActType}Atlas", CompletedPic)
            : assets.GetSprite("GalleryPuzzleMainAtlas/GalleryPuzzleMainAtlas", "Gallery_puzzle_NoResources_3");
    }
}
