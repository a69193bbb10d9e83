using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts some of the dishes that were served in won levels.</summary>
public sealed class DishSentAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => EventKey = "DISH_SENT";

    public override void OnValueChange(BaseEvent raised)
    {
        if (raised is DishSentEvent { IsSucessful: true } level)
            Count(Config.Arg1.Split(',').Sum(food => level.FoodCountMap.GetValueOrDefault(food)));
    }
}
