using Quillo.Game.Data;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>A basket for those who have enough cards.</summary>
public sealed class ThanksGivingActivityStage
{
    public int Id { get; set; }

    /// <summary>Cards in the album until it opens. They rise from basket to basket.</summary>
    public int NeedCard { get; set; }

    [Reward] public IReadOnlyList<int> RewardType { get; set; } = [];

    /// <summary>How much there is of each.</summary>
    public IReadOnlyList<int> RewardCount { get; set; } = [];

    /// <summary>A card that lies in it too; -1 for none.</summary>
    [Row("albums/cardconfig")] public int RewardCard { get; set; } = -1;

    public IEnumerable<(int Id, int Count)> Rewards => RewardType.Zip(RewardCount);
}
