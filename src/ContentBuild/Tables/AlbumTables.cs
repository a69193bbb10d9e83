/*
 * Builds the JSON tables of the album from its sheets. Build takes out the four sheets it knows,
 * joins each card with its shelf and star level, and adds one card for each puzzle piece. The
 * puzzles also become activities, and the star levels become the table of probabilities. Sheets
 * that are left over are handed to PlayableRows together with these tables. Names and descriptions
 * are written as text keys, not as the texts themselves.
 */
using System.Text.Json.Nodes;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Gallery.Tables;

namespace Quillo.ContentBuild.Tables;

/// <summary>
/// The tables of the album. A card is one short line of [cards]; what all cards of a shelf or of a star level share
/// stands in [shelves] and [stars].
/// </summary>
internal static class AlbumTables
{
    /// <summary>
    /// Cards and puzzle pieces all carry this weight, so Probability does not set one above
    /// another.
    /// </summary>
    private const int CardWeight = 10;
    /// <summary>
    /// Starts each text key: a card called Soup has the name "&amp;key.Card_Soup_name".
    /// </summary>
    private const string Prefix = "&key.";

    public static JsonObject Build(IReadOnlyList<string> files, PlayableRows rows)
    {
        var sheets = SheetFile.ReadAll(files);
        // Two rows for the same shelf, or below for the same number of stars, make ToDictionary
        // throw.
        var shelves = Take(sheets, "shelves").Rows.ToDictionary(static row => row["Shelf"]);
        var stars = Take(sheets, "stars").Rows.ToDictionary(static row => row.Number("Stars"));
        var cards = Take(sheets, "cards");
        // A puzzle row yields as many cards as its Stars column has numbers: FirstCard 900 with "3
        // 4 5" would give the ids 900, 901 and 902, with 3, 4 and 5 stars.
        var puzzles = Take(sheets, "puzzles");

        var tables = new JsonObject
        {
            ["card"] = TableJson.ToNode(cards.Rows
                .Select((row, place) => ToCard(row, place, shelves, stars))
                .Concat(puzzles.Rows.SelectMany(row => ToPieces(row, stars)))),
            ["activity"] = TableJson.ToNode(puzzles.Rows.Select(static (row, place) => new PuzzleConfig
            {
                PicActType = row.Number("Number"),
                ActOrder = place,
                ActivityName = $"{Prefix}Puzzle_{row["Puzzle"]}_name",
                Hint = $"{Prefix}Puzzle_{row["Puzzle"]}_hint",
            })),
            ["starcontrol"] = TableJson.ToNode(stars.Select(static star => new StarControlConfig { Id = star.Key, StarProbability = star.Value.Number("Weight") })),
        };
        // Take has removed the four sheets above, so only the others come by here; a Take after
        // this loop would let its sheet be added twice.
        foreach (var (name, sheet) in sheets)
            rows.AddTo(tables, sheet, name, SheetJson.ToRows(sheet));
        return tables;
    }

    /// <summary>
    /// Removing the sheet marks it as used. If it is missing, the error gets the sheets still left.
    /// </summary>
    private static Sheet Take(Dictionary<string, Sheet> sheets, string name) =>
        sheets.Remove(name, out var sheet) ? sheet : throw Sheet.Missing(name, sheets.Values);

    /// <summary>A card for each piece of a big picture.</summary>
    private static IEnumerable<CardConfig> ToPieces(SheetRow row, Dictionary<int, SheetRow> stars) =>
        row.Numbers("Stars").Select((star, piece) => new CardConfig
        {
            CardId = row.Number("FirstCard") + piece,
            CardName = $"{Prefix}Puzzle_{row["Puzzle"]}_name",
            CardDes = $"{Prefix}Puzzle_{row["Puzzle"]}_line",
            PicType = (int)GalleryType.PUZZLE,
            PicActType = row.Number("Number"),
            MapRoom = -1,
            CardType = (int)GalleryCardType.PUZZLE,
            CardStar = star,
            Probability = CardWeight,
            CardPicture = "picture",
            CardGround = "ground-" + row["Ground"],
            CardChipType = (int)GalleryDebrisType.Red,
            CardChip = stars[star].Number("Price"),
            CardChipReward = stars[star].Number("Fragments"),
            CardOrder = piece,
        });

    /// <summary>
    /// The column is "Shelf" for the shelf a card stands on and "Levels" for the one whose room
    /// becomes its LevelMapRoom. An unknown name throws and lists the known shelves.
    /// </summary>
    private static SheetRow FindShelf(SheetRow row, string column, Dictionary<string, SheetRow> shelves) =>
        shelves.GetValueOrDefault(row[column]) ?? throw row.Unknown("shelf", row[column], shelves.Keys);

    /// <summary>
    /// The place is the row's position in [cards], counted from 0, and becomes CardOrder; moving a
    /// row therefore changes the order. Puzzle pieces count from 0 within their own puzzle instead.
    /// </summary>
    private static CardConfig ToCard(SheetRow row, int place, Dictionary<string, SheetRow> shelves, Dictionary<int, SheetRow> stars)
    {
        var card = row["Card"];
        var shelf = FindShelf(row, "Shelf", shelves);
        // The rows of [stars] decide which levels exist; a number without a row ends here.
        var star = stars.GetValueOrDefault(row.Number("Stars")) ?? throw row.Wrong("A card has 1 to 5 stars.");
        // A card's own Picture or Ground wins over that of its shelf. The shelf's Picture is only
        // a beginning to which the card's name is added: "food/" and Soup give "food/Soup", while
        // a card's own Picture is taken whole. Without Levels, LevelMapRoom stays null.
        return new CardConfig
        {
            CardId = row.Number("Id"),
            CardName = $"{Prefix}Card_{card}_name",
            CardDes = $"{Prefix}Card_{card}_line",
            PicType = shelf.Number("PicType"),
            MapRoom = shelf.Number("MapRoom"),
            CardType = shelf.Number("CardType"),
            CardStar = star.Number("Stars"),
            Probability = CardWeight,
            CardPicture = row.Has("Picture") ? row["Picture"] : shelf["Picture"] + card,
            CardGround = "ground-" + (row.Has("Ground") ? row["Ground"] : shelf["Ground"]),
            CardChipType = (int)GalleryDebrisType.Blue,
            CardChip = star.Number("Price"),
            CardChipReward = star.Number("Fragments"),
            CardOrder = place,
            AchievementId = row.Number("Achievement"),
            LevelMapRoom = row.Has("Levels") ? FindShelf(row, "Levels", shelves).Number("MapRoom") : null,
        };
    }
}
