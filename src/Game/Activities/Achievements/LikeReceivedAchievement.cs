using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts guests who left happy in won levels, and the cook, who is happy too.</summary>
public sealed class LikeReceivedAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => Hear<LikeReceivedEvent>(OnRaised);

    private void OnRaised(LikeReceivedEvent raised)
    {
        if (raised.IsSucessful)
            Count(raised.LikeCount + 1);
    }
}
