/*
 * Compares, for each row of the offer tables, the maps of the worlds and the food street packs,
 * how many rewards it lists with how many counts it lists. Rows of every source become a Link
 * first, so that one rule serves them all. The faults go to the reader under the path of the table
 * that they came from.
 */
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rules;
using Quillo.Game.Data.Worlds;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Each reward that is given away has its count.</summary>
internal static class RewardLinks
{
    public static void Check(TableFileReader reader, ContentTables tables)
    {
        reader.Add(ContentTables.GamePath, LinksOfOffers(tables.Game).SelectMany(Check));
        reader.Add(ContentTables.WorldPath, LinksOfWorlds(tables.Worlds).SelectMany(Check));
        // The table name stays empty here, and SheetPlaces then takes it from the name of the
        // built file.
        reader.Add<TableFs_Pack>(reader.ReadRows<TableFs_Pack>()
            .Select(row => new Link("", $"id {row.id}", row.RewardItemList, row.RewardItemCountList.Count))
            .SelectMany(Check));
    }

    /// <summary>
    /// A table that is null adds no rows. The row text must keep the form "Id 7", since SheetPlaces
    /// reads column and id from it.
    /// </summary>
    private static IEnumerable<Link> LinksOfOffers(GameTables game) =>
    [
        .. (game.SpecialOfferConfigs ?? []).Select(row =>
            new Link(ConfigConst.C_SpecialOfferTableName, $"Id {row.Id}", row.RewardItemList, row.RewardItemCountList.Count)),
        .. (game.PobingPackConfigs ?? []).Select(row =>
            new Link(ConfigConst.C_PobingPackTableName, $"Id {row.Id}", row.RewardItemList, row.RewardItemCountList.Count)),
        .. (game.BundleConfigs ?? []).Select(row =>
            new Link(ConfigConst.C_BundleTableName, $"BundleId {row.BundleId}", row.BundleItemList, row.BundleItemCountList.Count)),
    ];

    /// <summary>
    /// Worlds are counted from 1: index 0 is reported as "world1".
    /// </summary>
    private static IEnumerable<Link> LinksOfWorlds(WorldTables worlds) =>
        worlds.Worlds.SelectMany((world, index) => world.MapConfigs.Select(map =>
            new Link($"world{index + 1}", $"MapId {map.MapId}", map.UnlockBonusType, map.UnlockBonusAmount.Count)));

    /// <summary>
    /// Three rewards with two counts make a fault; none of either passes.
    /// </summary>
    private static IEnumerable<TableFault> Check(Link link) =>
        link.Rewards.Count == link.Counts ? [] : [new TableFault(link.Table, link.Row, $"{link.Rewards.Count} rewards have {link.Counts} counts")];

    private sealed record Link(string Table, string Row, IReadOnlyList<int> Rewards, int Counts);
}
