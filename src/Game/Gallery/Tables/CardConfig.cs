using Quillo.Engine.Drawing;
using Quillo.Game.Gallery.Puzzles;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Gallery.Tables;

/// <summary>A card of the album.</summary>
public sealed class CardConfig : IFullTypeCfg
{
    private const string MainAtlas = "GalleryAtlas/GalleryAtlas";
    private const string PuzzleAtlas = "GalleryPuzzleMainAtlas/GalleryPuzzleMainAtlas";

    public int CardId { get; set; }
    public string CardName { get; set; } = "";
    public string CardDes { get; set; } = "";
    public int PicType { get; set; }

    /// <summary>The puzzle to which the card belongs.</summary>
    public int PicActType { get; set; }

    /// <summary>The restaurant to which the card belongs, or -1.</summary>
    public int MapRoom { get; set; }

    public int CardType { get; set; }

    /// <summary>1 to 5.</summary>
    public int CardStar { get; set; }

    /// <summary>Weight in the draw.</summary>
    public int Probability { get; set; }

    public string CardPicture { get; set; } = "";
    /// <summary>What lies behind the picture.</summary>
    public string CardGround { get; set; } = "";

    public int CardChipType { get; set; }

    /// <summary>Fragments for which the player can have the card.</summary>
    public int CardChip { get; set; }

    /// <summary>Fragments into which a second one breaks.</summary>
    public int CardChipReward { get; set; }

    public int CardOrder { get; set; }

    /// <summary>The achievement that shows this card.</summary>
    public int AchievementId { get; set; }

    /// <summary>The restaurant in whose levels an award is won; null when any will do.</summary>
    public int? LevelMapRoom { get; set; }

    public int ID => CardId;

    public GalleryType GalleryType => (GalleryType)PicType;

    public int GalleryPuzzleType => PicActType;

    public int GalleryMapRoom => MapRoom;

    public GalleryCardType GalleryCardType => (GalleryCardType)CardType;

    public GalleryDebrisType GalleryDebrisType => (GalleryDebrisType)CardChipType;

    /// <summary>Whether the pictures of the card's restaurant are here, and the player may see them.</summary>
    public bool IsCardResAvailable() => MapRoom == -1 || GalleryUtils.FindRestaurant(MapRoom) is { IsAvailable: true };

    /// <summary>What the player sees of the card now.</summary>
    public Sprite? GetSprite() => Manager<GalleryModelManager>.Instance.IsMyCard(CardId) ? GetNormalSprite() : GetShadowSprite();

    /// <summary>The picture of a card that the player owns.</summary>
    public Sprite? GetNormalSprite()
    {
        var map = GalleryUtils.FindRestaurant(MapRoom)?.StaticData.ArtMapNum ?? MapRoom % 100;
        return GalleryType switch
        {
            GalleryType.PUZZLE when GalleryHelper.IsPuzzleResAvailable(PicActType) => GetPiece(),
            GalleryType.PUZZLE => Get(PuzzleAtlas, "Gallery_puzzle_NoResources_1"),
            GalleryType.ACHIEVEMENT or GalleryType.RESTAURANT when IsCardResAvailable() => GetPicture(map),
            GalleryType.NPC => GetPicture(map),
            _ => Get(MainAtlas, "Gallery_Icon_NoResources_1"),
        };
    }

    /// <summary>The atlas with its picture.</summary>
    /// <param name="map">By which number the pictures of its restaurant go.</param>
    public string GetAtlas(int map) => GalleryType switch
    {
        GalleryType.PUZZLE => $"GalleryPuzzle{PicActType}Atlas",
        GalleryType.ACHIEVEMENT when MapRoom == -1 => "UIAchievements",
        GalleryType.ACHIEVEMENT => $"Map{map}AchievementAtlas",
        GalleryType.RESTAURANT => $"Map{map}Atlas",
        _ => "GalleryAtlas",
    };

    /// <summary>What stands in the place of a card that the player does not own.</summary>
    public Sprite? GetShadowSprite() => GalleryType switch
    {
        GalleryType.PUZZLE when !GalleryHelper.IsPuzzleResAvailable(PicActType) => Get(PuzzleAtlas, "Gallery_puzzle_NoResources_2"),
        GalleryType.ACHIEVEMENT => Get(MainAtlas, "Gallery_Card_CommonAchievement_1"),
        _ => Get(MainAtlas, "Gallery_Card_CommonFood_1"),
    };

    /// <summary>The card's part of the big picture; pieces are numbered row by row.</summary>
    private Sprite? GetPiece() => GetPicture(map: 0) is { } whole ? PuzzlePicture.Cut(whole, CardOrder) : null;

    private Sprite? GetPicture(int map)
    {
        var atlas = GetAtlas(map);
        return Get($"{atlas}/{atlas}", CardPicture);
    }

    private static Sprite? Get(string atlas, string name) => Manager<ResourcesManager>.Instance.GetSprite(atlas, name);
}
