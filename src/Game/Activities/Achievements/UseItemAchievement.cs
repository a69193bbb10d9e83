using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts uses of one boost.</summary>
public sealed class UseItemAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => EventKey = UseItemEvent.EventType;

    public override void OnValueChange(BaseEvent raised) => Count($"{((UseItemEvent)raised).ItemType}" == Config.Arg1 ? 1 : 0);
}
