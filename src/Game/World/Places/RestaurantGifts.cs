using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Worlds;
using Quillo.Game.UI.Common;

namespace Quillo.Game.World.Places;

/// <summary>What a restaurant gives the player when it opens.</summary>
internal static class RestaurantGifts
{
    public static WorldMapConfig? FindMap(int mapId) =>
        Manager<WorldConfigManager>.Instance.WorldConfigs.SelectMany(static world => world.MapConfigs).FirstOrDefault(map => map.MapId == mapId);

    /// <summary>Rewards that no table knows are left out.</summary>
    public static IEnumerable<(RewardsConfig Reward, int Amount)> Of(WorldMapConfig? map) => (map?.UnlockBonusType ?? [])
        .Zip(map?.UnlockBonusAmount ?? [])
        .Select(static gift => (Reward: Manager<GameConfigManager>.Instance.GetRewardConfigById(gift.First), Amount: gift.Second))
        .Where(static gift => gift.Reward is not null)
        .Select(static gift => (gift.Reward!, gift.Amount));

    /// <summary>They are the player's from here on, whatever becomes of the window that shows them.</summary>
    /// <returns>Amounts by the rewards' ids, to be shown.</returns>
    public static Dictionary<int, int> Pay(WorldMapConfig? map)
    {
        var gifts = AmountsOf(map);
        if (gifts.Count > 0)
            CommonUtils.AddRewards(gifts, new ItemChangeReasonArgs(ItemChangeReason.UnlockMap));
        return gifts;
    }

    /// <summary>Amounts by the rewards' ids.</summary>
    public static Dictionary<int, int> AmountsOf(WorldMapConfig? map) =>
        CommonUtils.RewardDoubleListToDictionary(Of(map).Select(static gift => (gift.Reward.Id, gift.Amount)));
}
