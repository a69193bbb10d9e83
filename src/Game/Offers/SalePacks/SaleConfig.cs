using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Store.Packs;
using Quillo.Protocol;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>A pack that the player is offered.</summary>
/// <param name="ActivityBundleId">Names the pack; the save counts under it.</param>
/// <param name="Sale">To which sale of the server it belongs.</param>
/// <param name="Pack">What is in it.</param>
/// <param name="Layout">How the sale looks.</param>
/// <param name="MaxSellCount">How often it can be bought.</param>
public sealed record SaleConfig(string ActivityBundleId, BundleResActivity Sale, ServerSaleConfig Pack, ServerSaleUIConfig Layout, int MaxSellCount)
{
    /// <summary>A picture for each reward.</summary>
    public string[] RewardItemPic { get; } = new string[Pack.RewardItemList.Count];

    public string ServerActivityBundleId => Sale.BundleId;

    public IReadOnlyList<(int RewardId, int Count)> Goods { get; } = PaidPack.Zip(Pack.RewardItemList, Pack.RewardItemCountList);

    public int GemCount => GetGemIndex() is >= 0 and var gem ? Goods[gem].Count : 0;

    /// <summary>The place of the gems among the rewards, or -1.</summary>
    public int GetGemIndex()
    {
        for (var i = 0; i < Goods.Count; i++)
        {
            if (RewardsConfig.IsType(Goods[i].RewardId, RewardType.Gem))
                return i;
        }

        return -1;
    }

    /// <summary>Whether nothing has changed since the server last told of it.</summary>
    public bool IsSameAs(SaleConfig other) => (ActivityBundleId, Sale.StartTime, Sale.EndTime, Sale.ManualEnd)
        == (other.ActivityBundleId, other.Sale.StartTime, other.Sale.EndTime, other.Sale.ManualEnd);
}
