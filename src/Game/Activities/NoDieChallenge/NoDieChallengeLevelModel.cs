namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>A level on the trail.</summary>
/// <param name="config">Its row.</param>
/// <param name="egg">What winning it opens; null for most.</param>
public sealed class NoDieChallengeLevelModel(NoDieChallengeLevelConfig config, NoDieChallengeEggModel? egg)
{
    public NoDieChallengeLevelConfig LevelCfg { get; } = config;

    public int LevelId => LevelCfg.ActivityLevelId;

    public ActivityLevelState State { get; private set; }

    public NoDieChallengeEggModel? RewardEggModel { get; } = egg;

    /// <param name="maxPassedLevel">The last level that is won.</param>
    public void Refresh(int maxPassedLevel) => State = LevelId <= maxPassedLevel ? ActivityLevelState.Passed
        : LevelId == maxPassedLevel + 1 ? ActivityLevelState.Normal
        : ActivityLevelState.Unlock;
}
