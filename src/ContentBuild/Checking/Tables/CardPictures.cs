/*
 * Works out the atlas of each card from the map that its room belongs to, then looks there for the
 * card's picture and suggests the nearest name if it is absent.
 */
using Quillo.ContentBuild.Checking.Names;
using Quillo.Engine.Templates;
using Quillo.Game.Data.Rules;
using Quillo.Game.Gallery.Tables;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Each card of the album has its picture. The build puts the name together, from the card's and its shelf's.</summary>
internal static class CardPictures
{
    public static void Check(TableFileReader reader, ContentTables tables, AtlasNames atlases)
    {
        // A lookup lets several maps share a room, of which the first counts, and gives an empty
        // sequence for a room without a map.
        var maps = tables.Worlds.Worlds.SelectMany(static world => world.MapConfigs).ToLookup(static map => map.MapRoom, static map => map.ArtMapNum);
        var cards = reader.Read(GalleryConfigManager.Path, GalleryJson.Default.GalleryTables).CardConfigs ?? [];
        reader.Add(GalleryConfigManager.Path, cards.SelectMany(card => Check(card, card.GetAtlas(maps[card.MapRoom].FirstOrDefault()), atlases)));
    }

    private static IEnumerable<TableFault> Check(CardConfig card, string atlas, AtlasNames atlases)
    {
        // An atlas that can't be found gives no fault here.
        if (atlases.Find(atlas) is not { } pictures || pictures.Contains($"{atlas}/{card.CardPicture}"))
            yield break;
        // Pictures are listed as "atlas/name"; the atlas and its slash are cut off, so that only
        // names are compared.
        var nearest = Spelling.FindNearest(card.CardPicture, pictures.Select(picture => picture[(atlas.Length + 1)..]));
        yield return new TableFault("card", $"CardId {card.CardId}", $"there is no picture '{card.CardPicture}' in {atlas}" + (nearest is null ? "" : $": the nearest is '{nearest}'"));
    }
}
