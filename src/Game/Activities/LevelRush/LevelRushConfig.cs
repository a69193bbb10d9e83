using Quillo.Game.Data;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>A round: levels to win in a time, for a prize.</summary>
public sealed class LevelRushConfig
{
    /// <summary>Above 0; a round of 0 is none.</summary>
    public int Id { get; set; }

    /// <summary>The players for whom it is made.</summary>
    [Row("usergroup")] public int UserGroupId { get; set; }

    /// <summary>Each won level is a star.</summary>
    public int StarTarget { get; set; }

    /// <summary>Ids of rewards, such as "101,5".</summary>
    [Reward] public string RewardType { get; set; } = "";

    /// <summary>Their counts in the same order.</summary>
    public string RewardCount { get; set; } = "";

    /// <summary>In seconds.</summary>
    public int TimeLimit { get; set; }

    public IReadOnlyList<(int Id, int Count)> Rewards =>
        [.. CommonUtils.StringToIntList(RewardType).Zip(CommonUtils.StringToIntList(RewardCount))];
}
