/*
 * Sets the progress to the highest grade that all levels of one restaurant have reached, instead
 * of adding up. An event for another room is ignored; otherwise the first world that has the
 * restaurant supplies the levels.
 */
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Knows how many stars all levels of a restaurant have. Its id is that of the restaurant's room.</summary>
public sealed class LevelStarsAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    private static readonly LevelState[] Grades = [LevelState.Star1, LevelState.Star2, LevelState.Star3];

    public override void Init() => Hear<LevelStarsEvent>(OnRaised);

    private void OnRaised(LevelStarsEvent raised)
    {
        if (raised.WorldMapConfig.MapRoom != Config.Id)
            return;
        foreach (var world in Manager<ClientMgr>.Instance.WorldModels.Values)
        {
            if (world.AllRestaurants.FirstOrDefault(place => place.StaticData.MapRoom == Config.Id) is not { } restaurant)
                continue;
            Count([.. world.LevelsOf(restaurant.StaticData.MapId)]);
            OnValueChange();
            return;
        }
    }

    private void Count(IReadOnlyList<LevelModel> levels)
    {
        // Levels at Star3, Star2 and Star2 pass the first two grades, which gives 2. An empty list
        // needs its own case, because All is true for it and would give 3.
        var grade = levels.Count == 0 ? 0 : Grades.Count(stars => levels.All(level => level.LevelState >= stars));
        if (grade > 0)
            Data.AchievementProgress = grade;
    }
}
