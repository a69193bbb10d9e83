using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts guests in won levels who got all they had ordered.</summary>
public sealed class ServeCustomerAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => Hear<ServeCustomerEvent>(raised => Count(raised.IsSucessful ? raised.CustomerCount : 0));
}
