using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts guests who left happy in won levels, and the cook, who is happy too.</summary>
public sealed class LikeReceivedAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => EventKey = "LIKE_RECEIVED";

    public override void OnValueChange(BaseEvent raised)
    {
        if (raised is LikeReceivedEvent { IsSucessful: true } level)
            Count(level.LikeCount + 1);
    }
}
