/*
 * Holds the event's tables and answers lookups by level or milestone id. InitConfigs builds and
 * checks a fresh set on the side and swaps it in as the last step, so a lookup meets either the
 * old set or the new one. Before the first load the tables come from a new, unfilled set.
 */
using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The rows of the event.</summary>
public sealed class NoDieChallengeConfigManager
{
    private NoDieChallengeTables _tables = new();

    public IReadOnlyList<NoDieChallengeConfig> ChallengeActivityConfigs => _tables.ActivityConfig;

    public IReadOnlyList<NoDieChallengeLevelConfig> ChallengeLevelConfigs => _tables.Level;

    /// <exception cref="JsonException">The text can't be read; all stays as it was.</exception>
    public void InitConfigs(string configJson)
    {
        var tables = JsonSerializer.Deserialize(configJson, NoDieChallengeJson.Default.NoDieChallengeTables)!;
        if (tables.ActivityConfig.Count == 0)
            throw new JsonException("activity config error!");
        // Has to happen before the swap, or readers could meet a set without levels.
        if (tables.Level.Count == 0)
            TakeLevelsOfGame(tables);
        _tables = tables;
    }

    public NoDieChallengeLevelConfig? GetLevelConfig(int activityLevelId) =>
        _tables.Level.FirstOrDefault(row => row.ActivityLevelId == activityLevelId);

    /// <summary>
    /// A level lookup arrives here with its stretch number: with a Step of 5, level 5 gives 4 / 5 +
    /// 1 = 1 and level 6 gives 2. An unknown id is logged and returns null, which callers must
    /// handle.
    /// </summary>
    public NoDieChallengeMilestoneConfig? GetMilestoneConfigByMilestoneId(int milestoneId)
    {
        var milestone = _tables.Milestones.FirstOrDefault(row => row.Id == milestoneId);
        if (milestone is null)
            Stage.Current.Log.Error($"### NoDieChallengeMilestoneConfig Error ###{milestoneId}");
        return milestone;
    }

    /// <summary>The egg at the end of the stretch on which a level lies.</summary>
    public NoDieChallengeMilestoneConfig? GetMilestoneConfigByLevelId(int levelId) =>
        GetMilestoneConfigByMilestoneId(((levelId - 1) / Manager<NoDieChallengeActivityModel>.Instance.Step) + 1);

    public TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId) =>
        _tables.Timeline.FirstOrDefault(row => row.LevelId == activityLevelId);

    /// <summary>Upgrade levels by the upgrade's id; what is missing is at level 0.</summary>
    public IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId) =>
        KitchenRows.Find(_tables.ActivityUpgrade, activityLevelId);

    /// <summary>
    /// The three tables are replaced together because timelines and upgrades are found by level id
    /// and must match the levels. Activity rows and milestones stay as they were sent.
    /// </summary>
    private static void TakeLevelsOfGame(NoDieChallengeTables tables)
    {
        var own = Manager<TableReader>.Instance.Read(NoDieChallengeTables.LevelsPath, NoDieChallengeJson.Default.NoDieChallengeTables)
            ?? new NoDieChallengeTables();
        (tables.Level, tables.Timeline, tables.ActivityUpgrade) = (own.Level, own.Timeline, own.ActivityUpgrade);
    }
}
