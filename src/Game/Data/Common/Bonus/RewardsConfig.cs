using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Data.Common.Bonus;

/// <summary>A reward that any feature may grant.</summary>
public sealed class RewardsConfig
{
    public int Id { get; set; }
    [Boost] public int BoostId { get; set; }
    public string Name { get; set; } = "";

    [Sprite("UIIconAll/*"), Sprite("UIStore/*", When = "Type=5")]
    public string BigImage { get; set; } = "";

    [Sprite("UIIconAll/*")] public string SmallImage { get; set; } = "";

    /// <summary>A <see cref="RewardType"/>.</summary>
    [OneOf(typeof(RewardType))] public int Type { get; set; }

    /// <summary>Whether a reward is of a type; false for an unknown reward.</summary>
    public static bool IsType(int rewardId, RewardType type) =>
        Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId)?.Type == (int)type;

    /// <summary>
    /// What stands below a reward's picture, wherever one shows: "×3" for boosts, "1,200" for coins and all else that
    /// counters count, and for endless energy its time.
    /// </summary>
    public static string ParseRewardNumText(RewardsConfig? reward, int count)
    {
        const int Minute = 60;
        const int Hour = 60 * Minute;
        if (reward is null)
            return "";
        if ((RewardType)reward.Type is not (RewardType.InfinityEnergy or RewardType.FsInfinityEnergy))
            return (RewardType)reward.Type == RewardType.Boost ? Utils.FormatTimes(count) : Utils.FormatNumber(count);
        return count % Hour == 0
            ? $"{count / Hour}{Texts.Get("&key.UI_common_time_h")}"
            : $"{count / Minute}{Texts.Get("&key.UI_common_time_m")}";
    }
}
