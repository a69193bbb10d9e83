using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rules;
using Quillo.Game.Data.Worlds;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Everything that is given away must be in the table of rewards.</summary>
internal static class RewardLinks
{
    public static void Check(TableFileReader reader, ContentTables tables)
    {
        var rewards = (tables.Game.RewardsConfigs ?? []).DistinctBy(row => row.Id).ToDictionary(row => row.Id);
        reader.Add(ContentTables.GamePath, LinksOfOffers(tables.Game).SelectMany(link => Missing(link, rewards)));
        reader.Add(ContentTables.WorldPath, LinksOfWorlds(tables.Worlds).SelectMany(link => Missing(link, rewards)));
        reader.Add<TableFs_Pack>(reader.ReadRows<TableFs_Pack>()
            .Select(row => new Link("", $"id {row.id}", row.RewardItemList, row.RewardItemCountList.Count))
            .SelectMany(link => Missing(link, rewards)));
    }

    private static IEnumerable<Link> LinksOfOffers(GameTables game) =>
    [
        .. (game.SpecialOfferConfigs ?? []).Select(row =>
            new Link(ConfigConst.C_SpecialOfferTableName, $"Id {row.Id}", row.RewardItemList, row.RewardItemCountList.Count)),
        .. (game.PobingPackConfigs ?? []).Select(row =>
            new Link(ConfigConst.C_PobingPackTableName, $"Id {row.Id}", row.RewardItemList, row.RewardItemCountList.Count)),
        .. (game.BundleConfigs ?? []).Select(row =>
            new Link(ConfigConst.C_BundleTableName, $"BundleId {row.BundleId}", row.BundleItemList, row.BundleItemCountList.Count)),
    ];

    private static IEnumerable<Link> LinksOfWorlds(WorldTables worlds) =>
        worlds.Worlds.SelectMany((world, index) => world.MapConfigs.Select(map =>
            new Link($"world{index + 1}", $"MapId {map.MapId}", map.UnlockBonusType, map.UnlockBonusAmount.Count)));

    private static IEnumerable<TableFault> Missing(Link link, Dictionary<int, RewardsConfig> rewards)
    {
        foreach (var id in link.Rewards.Where(id => !rewards.ContainsKey(id)))
            yield return new TableFault(link.Table, link.Row, $"there is no reward {id}");
        if (link.Rewards.Count != link.Counts)
            yield return new TableFault(link.Table, link.Row, $"{link.Rewards.Count} rewards have {link.Counts} counts");
    }

    private sealed record Link(string Table, string Row, IReadOnlyList<int> Rewards, int Counts);
}
