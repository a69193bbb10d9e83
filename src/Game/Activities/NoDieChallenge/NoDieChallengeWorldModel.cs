namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The trail as the player finds it: its levels, its eggs, and the flag to which a mistake leads back.</summary>
public sealed class NoDieChallengeWorldModel
{
    public NoDieChallengeWorldModel()
    {
        var tables = Manager<NoDieChallengeConfigManager>.Instance;
        EggModels =
        [
            .. Enumerable.Range(1, tables.ChallengeLevelConfigs.Count / Trail.Step)
                .Select(tables.GetMilestoneConfigByMilestoneId)
                .OfType<NoDieChallengeMilestoneConfig>()
                .Select(static milestone => new NoDieChallengeEggModel(milestone)),
        ];
        LevelModels = tables.ChallengeLevelConfigs.ToDictionary(static row => row.ActivityLevelId, row => new NoDieChallengeLevelModel(row, FindEgg(row.ActivityLevelId)));
        Refresh();
    }

    public IReadOnlyDictionary<int, NoDieChallengeLevelModel> LevelModels { get; }

    public IReadOnlyList<NoDieChallengeEggModel> EggModels { get; }

    /// <summary>The first level of the stretch on which the player is.</summary>
    public int FlagDotIndex { get; private set; }

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <summary>Takes over what has changed in the save.</summary>
    public void Refresh()
    {
        var maxPassed = Trail.GetMaxLevelId();
        foreach (var level in LevelModels.Values)
            level.Refresh(maxPassed);
        FlagDotIndex = Trail.GetCheckPoint(Trail.GetRecommendLevelId());
    }

    private NoDieChallengeEggModel? FindEgg(int level) =>
        level % Trail.Step == 0 ? EggModels.FirstOrDefault(egg => egg.Index == level / Trail.Step) : null;
}
