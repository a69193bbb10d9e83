using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>An egg on the trail.</summary>
public sealed class NoDieChallengeEggModel
{
    public NoDieChallengeEggModel(NoDieChallengeMilestoneConfig milestone)
    {
        Index = milestone.Id;
        StrReward = milestone.MilestoneReward;
        ImageIndex = milestone.RewardBox;
        RewardList = CommonUtils.RewardStringToData(StrReward);
    }

    /// <summary>The stretch of the trail at whose end it lies, from 1.</summary>
    public int Index { get; }

    /// <summary>It always comes from the save: a map that is open keeps its eggs when the server changes the event.</summary>
    public ChallengeEggState State => Trail.IsRewardTaken(Index) ? ChallengeEggState.Opened
        : Trail.GetMaxLevelId() >= Trail.Step * Index ? ChallengeEggState.CanOpen
        : ChallengeEggState.Normal;

    /// <summary>What is in it, as tables write it.</summary>
    public string StrReward { get; }

    /// <summary>How it is painted.</summary>
    public int ImageIndex { get; }

    public IReadOnlyList<(int Id, int Count)> RewardList { get; }

    /// <summary>Its picture in the present state.</summary>
    public string Picture => $"NoDieChallengeAtlas/egg-{ImageIndex}" + State switch
    {
        ChallengeEggState.CanOpen => "-ready",
        ChallengeEggState.Opened => "-open",
        _ => "",
    };

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;
}
