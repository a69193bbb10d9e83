using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Data;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The rows of the event.</summary>
public sealed class NoDieChallengeConfigManager
{
    /// <summary>Names the level in a row of upgrades.</summary>
    public const string LevelMember = "activityLevelId";

    private readonly Dictionary<int, IReadOnlyDictionary<int, int>> _upgrades = [];
    private NoDieChallengeTables _tables = new();

    public IReadOnlyList<NoDieChallengeConfig> ChallengeActivityConfigs => _tables.ActivityConfig;

    public IReadOnlyList<NoDieChallengeLevelConfig> ChallengeLevelConfigs => _tables.Level;

    /// <exception cref="JsonException">The text can't be read; all stays as it was.</exception>
    public void InitConfigs(string configJson)
    {
        var tables = JsonSerializer.Deserialize(configJson, NoDieChallengeJson.Default.NoDieChallengeTables)!;
        if (tables.ActivityConfig.Count == 0)
            throw new JsonException("activity config error!");
        if (tables.Level.Count == 0)
            TakeLevelsOfGame(tables);
        _tables = tables;
        _upgrades.Clear();
        foreach (var row in tables.ActivityUpgrade)
            _upgrades.TryAdd(row.GetValueOrDefault(LevelMember), ParseUpgrades(row));
    }

    public NoDieChallengeLevelConfig? GetLevelConfig(int activityLevelId) =>
        _tables.Level.FirstOrDefault(row => row.ActivityLevelId == activityLevelId);

    public NoDieChallengeMilestoneConfig? GetMilestoneConfigByMilestoneId(int milestoneId)
    {
        var milestone = _tables.Milestones.FirstOrDefault(row => row.Id == milestoneId);
        if (milestone is null)
            Stage.Current.Log.Error($"### NoDieChallengeMilestoneConfig Error ###{milestoneId}");
        return milestone;
    }

    public TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId) =>
        _tables.Timeline.FirstOrDefault(row => row.LevelId == activityLevelId);

    /// <summary>Upgrade levels by the upgrade's id; what is missing is at level 0.</summary>
    public IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId) =>
        _upgrades.GetValueOrDefault(activityLevelId) ?? new Dictionary<int, int>();

    private static void TakeLevelsOfGame(NoDieChallengeTables tables)
    {
        var own = Manager<TableReader>.Instance.Read(NoDieChallengeTables.LevelsPath, NoDieChallengeJson.Default.NoDieChallengeTables)
            ?? new NoDieChallengeTables();
        (tables.Level, tables.Timeline, tables.ActivityUpgrade) = (own.Level, own.Timeline, own.ActivityUpgrade);
    }

    private static Dictionary<int, int> ParseUpgrades(Dictionary<string, int> row)
    {
        var levels = new Dictionary<int, int>();
        foreach (var (name, level) in row)
        {
            if (int.TryParse(name, out var upgrade))
                levels[upgrade] = level;
        }

        return levels;
    }
}
