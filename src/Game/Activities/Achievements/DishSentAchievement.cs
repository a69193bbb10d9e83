using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts some of the dishes that were served in won levels.</summary>
public sealed class DishSentAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => Hear<DishSentEvent>(OnRaised);

    private void OnRaised(DishSentEvent raised)
    {
        if (raised.IsSucessful)
            Count(Config.Arg1.Split(',').Sum(food => raised.FoodCountMap.GetValueOrDefault(food)));
    }
}
