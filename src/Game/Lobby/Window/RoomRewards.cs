using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Rewards;

namespace Quillo.Game.Lobby.Window;

/// <summary>What the player gets for a furnished room.</summary>
internal static class RoomRewards
{
    /// <summary>Gives the rewards and tells what they were.</summary>
    public static IReadOnlyList<FlyAnimationData> Grant(RoomLevel level)
    {
        var rewards = level.RewardString
            .Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(ItemData.Parse)
            .ToArray();
        foreach (var reward in rewards)
            CommonUtils.AddRewardById(reward.Id, reward.Count, new ItemChangeReasonArgs(ItemChangeReason.RoomCompletedRewards, $"{level.GetID()}"));
        return [.. rewards.Select(reward => new FlyAnimationData(reward.Id, reward.Count))];
    }
}
