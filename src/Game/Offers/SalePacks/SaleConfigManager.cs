using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Languages;
using Quillo.Game.Offers.PaymentGroups;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Protocol;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>Reads what the server says of a sale, and finds the packs for the player.</summary>
public sealed class SaleConfigManager
{
    private static StorageDictionary<string, int> Groups => Manager<StorageManager>.Instance.GetStorage<StorageCook>().SaleDataGroupUser;

    /// <summary>The packs of all sales in the order in which they are offered.</summary>
    /// <exception cref="JsonException">A text is none of this kind.</exception>
    public IReadOnlyList<SaleConfig> Read(IEnumerable<BundleResActivity> sales)
    {
        var packs = new List<SaleConfig>();
        foreach (var sale in sales)
            packs.AddRange(Read(sale, packs.Count(pack => pack.ServerActivityBundleId == sale.BundleId)));
        return packs;
    }

    /// <summary>None for a sale that lacks its packs or its looks.</summary>
    /// <param name="sale">What the server says of it.</param>
    /// <param name="known">How many packs it has from before: the new ones are numbered on.</param>
    private static List<SaleConfig> Read(BundleResActivity sale, int known)
    {
        var tables = JsonSerializer.Deserialize(sale.Config, ServerSaleJson.Default.ServerSaleTables);
        if (tables?.Texts is { } texts)
            Manager<ReplaceLocalConfigManager>.Instance.AddedI18nConfigs(texts);
        if (tables is not { Config: { } rows, UIConfig: { } layout })
            return [];
        layout.CheckPaths();
        var group = GetUserGroupConfig(sale.BundleId, rows.UserGroup);
        List<(ServerSaleConfig Pack, int MaxSellCount)> offered = layout.IsDouble ? [.. WalkDouble(rows, group)] : [.. WalkSingle(rows, group)];
        if (offered.Count == 0)
            offered = [.. rows.Config.Select(static pack => (pack, pack.MaxBuyCount))];
        var packs = offered.Select((offer, index) => new SaleConfig($"{sale.BundleId}_{known + index}", sale, offer.Pack, layout, offer.MaxSellCount)).ToList();
        packs.ForEach(FindPictures);
        return packs;
    }

    /// <summary>The choice is kept for as long as the sale.</summary>
    private static SaleUserGroupConfig? GetUserGroupConfig(string saleId, IReadOnlyList<SaleUserGroupConfig> groups)
    {
        var group = SaleUserGroups.Find(groups, Groups.TryGetValue(saleId, out var chosen) ? chosen : null);
        if (group is not null)
            Groups[saleId] = group.Id;
        return group;
    }

    /// <summary>A chain that leads back to one of its steps ends there.</summary>
    private static IEnumerable<(ServerSaleConfig Pack, int MaxSellCount)> WalkSingle(ServerSaleTables.ServerSaleRows rows, SaleUserGroupConfig? group)
    {
        var seen = new HashSet<int>();
        for (var id = group?.SingleSaleListId; rows.SingleSaleList.FirstOrDefault(row => row.Id == id) is { } step && seen.Add(step.Id); id = step.NextSaleId)
        {
            if (rows.Config.FirstOrDefault(row => row.Id == step.SaleConfigId) is { } pack)
                yield return (pack, step.MaxBuyCount);
        }
    }

    private static IEnumerable<(ServerSaleConfig Pack, int MaxSellCount)> WalkDouble(ServerSaleTables.ServerSaleRows rows, SaleUserGroupConfig? group)
    {
        var seen = new HashSet<int>();
        for (var id = group?.DoubleSaleListId; rows.DoubleSaleList.FirstOrDefault(row => row.Id == id) is { } step && seen.Add(step.Id); id = step.NextSaleId)
        {
            foreach (var pack in step.SaleConfigId.Select(wanted => rows.Config.FirstOrDefault(row => row.Id == wanted)).OfType<ServerSaleConfig>())
                yield return (pack, step.MaxBuyCount);
        }
    }

    /// <summary>Gems get the largest picture there is; <see cref="SaleModel"/> gives the smaller pack a smaller one.</summary>
    private static void FindPictures(SaleConfig sale)
    {
        var icons = sale.Layout.Icons;
        var gems = GemPictures(sale.Layout);
        for (var i = 0; i < sale.Goods.Count; i++)
        {
            var id = sale.Goods[i].RewardId;
            if (gems.Count > 0 && RewardsConfig.IsType(id, RewardType.Gem))
            {
                sale.RewardItemPic[i] = gems[^1];
                continue;
            }

            if (icons.FirstOrDefault(icon => icon.ItemId == id) is not { } found)
            {
                Stage.Current.Log.Error($"The pack has no picture for reward {id}.");
                found = icons.FirstOrDefault();
            }

            sale.RewardItemPic[i] = found?.RewardItemPic ?? "";
        }
    }

    /// <summary>From few gems to many.</summary>
    internal static IReadOnlyList<string> GemPictures(ServerSaleUIConfig layout) =>
        [.. layout.Icons.Where(static icon => RewardsConfig.IsType(icon.ItemId, RewardType.Gem)).Select(static icon => icon.RewardItemPic)];
}
