using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts guests in won levels who paid with a smile.</summary>
public sealed class LikeReceivedAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => Hear<LikeReceivedEvent>(raised => Count(raised.IsSucessful ? raised.LikeCount : 0));
}
