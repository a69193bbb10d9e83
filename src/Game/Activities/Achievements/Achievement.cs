using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts for an achievement. This one counts nothing; each kind that does listens for an event of its own.</summary>
public class Achievement(AchievementConfig config, StorageCookAchievement data) : EventCounter
{
    public string DataId { get; } = $"{config.Id}";

    public StorageCookAchievement Data { get; } = data;

    public AchievementConfig Config { get; } = config;

    /// <summary>Tells that the achievement has been counted.</summary>
    protected static void OnValueChange() => Manager<AchievementModel>.Instance.SetRedPoint();

    protected void Count(int value)
    {
        if (value != 0)
            Data.AchievementProgress += value;
        OnValueChange();
    }
}
