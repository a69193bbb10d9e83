using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts some of the dishes that were served in won levels.</summary>
public sealed class DishSentAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() =>
        Hear<DishSentEvent>(raised => Count(raised.IsSucessful ? Config.Arg1.Split(',').Sum(food => raised.FoodCountMap.GetValueOrDefault(food)) : 0));
}
