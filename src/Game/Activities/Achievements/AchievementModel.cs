using Quillo.Game.Data;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Activities.Achievements;

/// <summary>The player's achievements. Nothing counts them yet; what the save holds can be shown.</summary>
public sealed class AchievementModel
{
    /// <summary>A word about sharing follows the notice of an achievement.</summary>
    public bool ShouldShowShare { get; set; }

    private static StorageDictionary<string, StorageCookAchievement> Progress =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().AchievementProgress;

    public AchievementConfig? GetConfig(string id) =>
        Manager<GameConfigManager>.Instance.AchievementConfigs.FirstOrDefault(row => $"{row.Id}" == id);

    /// <summary>Achievements that have reached their next star without a word about it yet.</summary>
    public IReadOnlyList<string> GetAllNeedNotifyList() =>
        [.. Progress.Where(record => !record.Value.AnimationPlayed && IsReached(record.Key, record.Value)).Select(record => record.Key)];

    public void MarkNotified(string id)
    {
        if (Progress.TryGetValue(id, out var record))
            record.AnimationPlayed = true;
    }

    /// <summary>The counter, what the next star asks for, and the stars so far.</summary>
    public (int Progress, int Needed, int Stars) GetProgress(string id)
    {
        var record = Progress.GetValueOrDefault(id);
        var stars = record?.CurrentStar ?? 0;
        var targets = GetConfig(id)?.DescArg1 ?? [];
        return (record?.AchievementProgress ?? 0, targets.ElementAtOrDefault(Math.Min(stars, targets.Count - 1)), stars);
    }

    private bool IsReached(string id, StorageCookAchievement record) =>
        GetConfig(id)?.DescArg1 is { } targets
        && record.CurrentStar < targets.Count
        && record.AchievementProgress >= targets[record.CurrentStar];
}
