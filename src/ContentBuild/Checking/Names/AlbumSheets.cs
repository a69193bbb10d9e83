using System.Text.Json.Serialization;
using Quillo.Game.Data;
using Quillo.Game.Gallery.Tables;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>What those sheets of the album name of which the build makes its cards.</summary>
internal sealed class AlbumSheets
{
    public List<Card>? Cards { get; set; }

    public List<Shelf>? Shelves { get; set; }

    public List<Puzzle>? Puzzles { get; set; }

    internal sealed class Card
    {
        [Text("&key.Card_*_name"), Text("&key.Card_*_line"), JsonPropertyName("Card")]
        public string? Name { get; set; }

        [Row("achievement")] public int Achievement { get; set; }

        [Sprite("GalleryAtlas/ground-*")] public string? Ground { get; set; }
    }

    internal sealed class Shelf
    {
        [OneOf(typeof(GalleryType))] public int PicType { get; set; }

        [Row("world*", "MapRoom")] public int MapRoom { get; set; }

        [OneOf(typeof(GalleryCardType))] public int CardType { get; set; }

        [Sprite("GalleryAtlas/ground-*")] public string? Ground { get; set; }
    }

    internal sealed class Puzzle
    {
        [Text("&key.Puzzle_*_name"), Text("&key.Puzzle_*_hint"), Text("&key.Puzzle_*_line"), JsonPropertyName("Puzzle")]
        public string? Name { get; set; }

        [Sprite("GalleryAtlas/ground-*")] public string? Ground { get; set; }
    }
}
