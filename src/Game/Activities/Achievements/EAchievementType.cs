namespace Quillo.Game.Activities.Achievements;

/// <summary>What an achievement counts. Kinds that no row uses count nothing.</summary>
public enum EAchievementType
{
    USE_ITEM = 0,
    MORE_CUSTOMER = 1,
    ADD_TIME = 2,
    MAP_CLEARED = 3,
    COMBO = 4,
    SERVE_CUSTOMER = 5,
    DAILY_TASK_COMPLETED = 6,
    PLAY_FOR_N_DAYS = 7,
    DISH_SENT = 8,
    LIKE_RECEIVED = 9,
    NOT_ANGRY_FOR_N_LEVELS = 10,
    PLAY_FOR_N_TOTAL_DAYS = 11,
    STARS_OF_ALL_LEVELS = 12,
}
