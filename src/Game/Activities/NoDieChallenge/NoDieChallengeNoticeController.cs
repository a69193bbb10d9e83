using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The chick invites the player to the trail.</summary>
public sealed class NoDieChallengeNoticeController : EventNoticeWindow
{
    protected override ActivityEntityBaseModel Event => Trail;

    /// <summary>What is in the last egg.</summary>
    protected override IEnumerable<(int Id, int Count)> Prizes => Trail.WorldModel.EggModels.LastOrDefault()?.RewardList ?? [];

    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    protected override void GoOn() => Trail.EnterFromHome();
}
