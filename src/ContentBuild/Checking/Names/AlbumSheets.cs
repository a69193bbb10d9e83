/*
 * Describes the album's sheets as classes whose public, writable properties Column can read by
 * reflection. A property stands for a table or a column, and its marks tell what the cells name,
 * which KnownNames can then look up. Columns without a mark are known only by name and type.
 */
using System.Text.Json.Serialization;
using Quillo.Game.Data;
using Quillo.Game.Gallery.Tables;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>Those sheets of the album of which the build makes its cards.</summary>
internal sealed class AlbumSheets
{
    /// <summary>
    /// The property gives the table its name, in any letter case, and the item of the list gives
    /// its columns.
    /// </summary>
    public List<Card>? Cards { get; set; }

    public List<Shelf>? Shelves { get; set; }

    public List<Puzzle>? Puzzles { get; set; }

    public List<StarLevel>? Stars { get; set; }

    internal sealed class Card
    {
        public int Id { get; set; }

        /// <summary>
        /// C# allows no member with the name of its class, so the attribute has to call this column
        /// "Card". Shelf and Puzzle do the same.
        /// </summary>
        [Text("&key.Card_*_name"), Text("&key.Card_*_line"), JsonPropertyName("Card")]
        public string? Name { get; set; }

        public string? Shelf { get; set; }

        public int Stars { get; set; }

        /// <summary>
        /// The part before the slash is the atlas in which KnownNames looks for the picture.
        /// </summary>
        [Sprite("GalleryAtlas/ground-*")] public string? Ground { get; set; }

        public string? Picture { get; set; }

        [Row("achievement")] public int Achievement { get; set; }

        /// <summary>The shelf of the restaurant whose levels bring it.</summary>
        public string? Levels { get; set; }
    }

    internal sealed class Shelf
    {
        [JsonPropertyName("Shelf")]
        public string? Name { get; set; }

        [OneOf(typeof(GalleryType))] public int PicType { get; set; }

        /// <summary>
        /// The star makes this a pattern: the rows of tables such as "world1" are searched, in
        /// their column MapRoom.
        /// </summary>
        [Row("world*", "MapRoom")] public int MapRoom { get; set; }

        [OneOf(typeof(GalleryCardType))] public int CardType { get; set; }

        /// <summary>How the names of its cards' pictures begin.</summary>
        public string? Picture { get; set; }

        [Sprite("GalleryAtlas/ground-*")] public string? Ground { get; set; }
    }

    internal sealed class Puzzle
    {
        [Text("&key.Puzzle_*_name"), Text("&key.Puzzle_*_hint"), Text("&key.Puzzle_*_line"), JsonPropertyName("Puzzle")]
        public string? Name { get; set; }

        public int Number { get; set; }

        public int FirstCard { get; set; }

        [Sprite("GalleryAtlas/ground-*")] public string? Ground { get; set; }

        /// <summary>Those of each piece.</summary>
        public string? Stars { get; set; }
    }

    internal sealed class StarLevel
    {
        public int Stars { get; set; }

        public int Weight { get; set; }

        public int Price { get; set; }

        public int Fragments { get; set; }
    }
}
