using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>There is no level window yet: the level that it would show first begins at once.</summary>
internal static class LevelStart
{
    public static void Open(EnterRestaurantParm parm)
    {
        var level = parm.TargetLevelModel ?? parm.WorldModel.LevelsOf(parm.MapId).LastOrDefault(IsPlayable);
        if (level is not null)
            CookingDataUtils.PlayLevel(level.StaticData.LevelId);
    }

    private static bool IsPlayable(LevelModel level) => level.LevelState >= LevelState.Normal;
}
