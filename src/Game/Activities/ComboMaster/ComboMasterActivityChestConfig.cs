using Quillo.Game.Data;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>A chest that opens when the player has won enough spoons.</summary>
public sealed class ComboMasterActivityChestConfig
{
    public int Id { get; set; }

    /// <summary>Counted from the event's beginning.</summary>
    public int SpoonTarget { get; set; }

    [Reward] public IReadOnlyList<int> RewardType { get; set; } = [];
    public IReadOnlyList<int> RewardCount { get; set; } = [];

    public IEnumerable<(int Id, int Count)> Rewards => RewardType.Zip(RewardCount);
}
