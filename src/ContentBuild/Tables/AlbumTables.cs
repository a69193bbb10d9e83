using System.Text.Json.Nodes;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Gallery;

namespace Quillo.ContentBuild.Tables;

/// <summary>
/// The tables of the album. A card is one short line of [cards]; what all cards of a shelf or of a star level share
/// stands in [shelves] and [stars].
/// </summary>
public static class AlbumTables
{
    private const int CardWeight = 10;
    private const string Prefix = "&key.";

    public static JsonObject Build(IReadOnlyList<string> files)
    {
        var sheets = files.SelectMany(SheetFile.Read).ToDictionary(static sheet => sheet.Name);
        var shelves = Take(sheets, "shelves").Rows.ToDictionary(static row => row["Shelf"]);
        var stars = Take(sheets, "stars").Rows.ToDictionary(static row => row.Number("Stars"));
        var cards = Take(sheets, "cards");

        var tables = new JsonObject
        {
            ["card"] = TableJson.ToNode(cards.Rows.Select((row, place) => ToCard(row, place, shelves, stars))),
            ["starcontrol"] = TableJson.ToNode(stars.Select(static star => new StarControlConfig { Id = star.Key, StarProbability = star.Value.Number("Weight") })),
        };
        foreach (var (name, sheet) in sheets)
            tables.Add(name, SheetJson.ToRows(sheet));
        return tables;
    }

    private static Sheet Take(Dictionary<string, Sheet> sheets, string name) =>
        sheets.Remove(name, out var sheet) ? sheet : throw new ContentException($"The album needs a table [{name}].");

    private static CardConfig ToCard(SheetRow row, int place, Dictionary<string, SheetRow> shelves, Dictionary<int, SheetRow> stars)
    {
        var card = row["Card"];
        var shelf = shelves.GetValueOrDefault(row["Shelf"]) ?? throw row.Wrong($"There is no shelf \"{row["Shelf"]}\".");
        var star = stars.GetValueOrDefault(row.Number("Stars")) ?? throw row.Wrong("A card has 1 to 5 stars.");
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
        };
    }
}
