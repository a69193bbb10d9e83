/*
 * Picks the class that counts an achievement by the type in its config row. Make looks the type up
 * in one table of factories, and All exposes the same table's keys, so a new entry reaches both at
 * once. A type without an entry, even a number the enum doesn't name, throws nothing and gets the
 * plain Achievement.
 */
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>The kinds of achievements that something counts.</summary>
public static class AchievementKinds
{
    /// <summary>
    /// Each factory builds a new counter around the given row and record, so two calls to Make
    /// never share one.
    /// </summary>
    private static readonly Dictionary<EAchievementType, Func<AchievementConfig, StorageCookAchievement, Achievement>> Counters = new()
    {
        [EAchievementType.USE_ITEM] = static (row, record) => new UseItemAchievement(row, record),
        [EAchievementType.COMBO] = static (row, record) => new GetComboAchievement(row, record),
        [EAchievementType.SERVE_CUSTOMER] = static (row, record) => new ServeCustomerAchievement(row, record),
        [EAchievementType.DISH_SENT] = static (row, record) => new DishSentAchievement(row, record),
        [EAchievementType.LIKE_RECEIVED] = static (row, record) => new LikeReceivedAchievement(row, record),
        [EAchievementType.PLAY_FOR_N_TOTAL_DAYS] = static (row, record) => new LoginNewDayAchievement(row, record),
        [EAchievementType.STARS_OF_ALL_LEVELS] = static (row, record) => new LevelStarsAchievement(row, record),
    };

    public static IReadOnlyCollection<EAchievementType> All => Counters.Keys;

    /// <summary>What counts for an achievement; one of another kind stays at nothing.</summary>
    public static Achievement Make(AchievementConfig row, StorageCookAchievement record) =>
        Counters.TryGetValue((EAchievementType)row.Type, out var make) ? make(row, record) : new Achievement(row, record);
}
