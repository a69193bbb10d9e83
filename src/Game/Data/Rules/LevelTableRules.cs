/*
 * Checks a restaurant's levels together with the guests that come to them. Check indexes the
 * timelines by level id, then walks the levels in table order, because CheckId derives the id of a
 * level from the one before. The private methods return bare reasons: those of CheckId, CheckGoal
 * and CheckStages are reported against the level table, those of CheckGuests against the timeline
 * table. Faults are yielded as the caller enumerates.
 */
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Data.Rules;

/// <summary>What levels and their guests must keep.</summary>
internal static class LevelTableRules
{
    private const int SubLevels = 3;

    public static IEnumerable<TableFault> Check(MapTables tables, Dictionary<int, FoodConfig> foods)
    {
        var levels = tables.CopyConfigs ?? [];
        if (levels.Count == 0)
            yield return new TableFault(ConfigConst.C_LevelTableName, "", "the restaurant has no levels");

        var timelines = (tables.TimelineConfigs ?? []).ToIndex(timeline => timeline.LevelId);
        foreach (var (index, level) in levels.Index())
        {
            // For the first level the index before is -1, which gives null, and CheckId then takes
            // the level as the start of the restaurant.
            IEnumerable<string> reasons =
            [
                .. CheckId(level, levels.ElementAtOrDefault(index - 1)),
                .. CheckGoal(level, timelines.GetValueOrDefault(level.LevelId)),
                .. CheckStages(level),
            ];
            foreach (var reason in reasons)
                yield return new TableFault(ConfigConst.C_LevelTableName, $"LevelId {level.LevelId}", reason);
            foreach (var reason in CheckGuests(level, timelines.GetValueOrDefault(level.LevelId), foods))
                yield return new TableFault(ConfigConst.C_TimelineTableName, $"LevelId {level.LevelId}", reason);
        }

        // Catches a last cell that breaks off, which the comparison with the level before can't
        // see: 1012 ends in 2, so 1013 is still wanted.
        if (levels is [.., { LevelId: var last }] && last % 10 < SubLevels)
            yield return new TableFault(ConfigConst.C_LevelTableName, $"LevelId {last}", $"levels come in cells of three: this one must go on to {last / 10 * 10 + SubLevels}, or the game leaves it out");
    }

    /// <summary>An id counts restaurants by thousands and cells by tens: 3041 is the first of three levels in cell 4.</summary>
    private static IEnumerable<string> CheckId(CopyConfig level, CopyConfig? before)
    {
        // A restaurant starts with cell 1, level 1, so 3000 + 11 gives 3011. Within a cell the id
        // grows by one; after 3013 the last digit is cut to give 3010 and 11 is added, which makes
        // 3021. The id before is taken as written, even if it was itself reported.
        var expected = before is null ? level.LevelId / 1000 * 1000 + 11
            : before.LevelId % 10 < SubLevels ? before.LevelId + 1
            : before.LevelId / 10 * 10 + 11;
        if (level.LevelId != expected)
            yield return $"levels come in cells of three, in order: this one must be {expected}";
        if (level.MapId != $"{level.LevelId / 1000}")
            yield return $"MapId '{level.MapId}' does not fit the level id";
    }

    private static IEnumerable<string> CheckGoal(CopyConfig level, TimelineConfig? timeline)
    {
        const int Dishes = 1;
        const int HappyGuests = 2;
        if (level.LevelPassType is < 0 or > 3)
            yield return $"there is no LevelPassType {level.LevelPassType}";
        if (level.LevelFailType is < 0 or > 4)
            yield return $"there is no LevelFailType {level.LevelFailType}";
        if (level.LevelPassValue < 1)
            yield return "LevelPassValue must be at least 1";
        // The counts below need a timeline; a missing one is reported by CheckGuests. They are
        // also passed over when TimeOut is above 0.
        if (timeline is null || level.TimeOut > 0)
            yield break;
        if (level.LevelPassType == Dishes && level.LevelPassValue > timeline.Infos.Sum(guest => guest.Foods.Count))
            yield return $"the guests order fewer than {level.LevelPassValue} dishes";
        if (level.LevelPassType == HappyGuests && level.LevelPassValue > timeline.Infos.Count)
            yield return $"fewer than {level.LevelPassValue} guests come";
    }

    private static IEnumerable<string> CheckStages(CopyConfig level)
    {
        // Each prompt location adds a stage, so two of them make three stages. The lists below may
        // be shorter than that, or empty, but not longer.
        var stages = level.PromptLocation.Count + 1;
        if (!LevelRules.Rise([.. level.PromptLocation.Select(guest => (float)guest)]))
            yield return "PromptLocation must rise";
        if (level.PatientTime.Count > stages)
            yield return $"PatientTime has more entries than the {stages} stages";
        if (level.CustomerGapTime.Count > stages)
            yield return $"CustomerGapTime has more entries than the {stages} stages";
        if (level.OverlappedDefaultPatience < 1 || level.PatientTime.Any(patience => patience < 1))
            yield return "guests need patience: PatientTime and OverlappedDefaultPatience must be at least 1";
    }

    private static IEnumerable<string> CheckGuests(CopyConfig level, TimelineConfig? timeline, Dictionary<int, FoodConfig> foods)
    {
        if (timeline is null || timeline.Infos.Count == 0)
            yield return "nobody comes to this level";
        // A missing timeline makes the left side null, which isn't true, so it adds no second
        // reason.
        if (timeline?.Infos.Any(guest => guest.Foods.Count == 0) == true)
            yield return "a guest orders nothing";
        foreach (var id in timeline?.Infos.SelectMany(guest => guest.Foods).Distinct() ?? [])
        {
            // Later levels have greater ids, so a food with UnlockLevel 1021 can be ordered in
            // 1021 but not in 1013.
            if (!foods.TryGetValue(id, out var food) || food.Servable != 1)
                yield return $"a guest orders {id}, which is not servable";
            else if (food.UnlockLevel > level.LevelId)
                yield return $"a guest orders {id}, which opens only with level {food.UnlockLevel}";
        }
    }
}
