namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>What a day of the card brings.</summary>
public sealed class WeeklyBundleRewardsConfig
{
    /// <summary>The day, 1 to 7.</summary>
    public int Id { get; set; }

    /// <summary>Gems, as the first number.</summary>
    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];

    public int Gems => RewardItemCountList.Count > 0 ? RewardItemCountList[0] : 0;
}
