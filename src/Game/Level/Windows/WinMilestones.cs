/*
 * Sends analytics events when particular levels are reported. Report makes two independent checks,
 * one for the first level and one against the table of level ids, so a level without an entry
 * sends no milestone.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Rules;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Windows;

/// <summary>Reports how far players get.</summary>
internal static class WinMilestones
{
    /// <summary>
    /// Keys are matched exactly against the level id given to Report; the number in an event's name
    /// is not that id.
    /// </summary>
    private static readonly Dictionary<int, GameEventType> Levels = new()
    {
        [2051] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_201,
        [2151] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_301,
        [3051] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_501,
        [3151] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_601,
        [4031] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_901,
        [4131] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_1001,
        [4331] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_1201,
        [5211] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_1501,
        [6291] = GameEventType.GAME_EVENT_FTE_COMPLETE_LEVEL_2001,
    };

    public static void Report(int levelId)
    {
        // An enter count above 1 keeps a replay of the first level from reporting it again.
        if (levelId == LevelIds.First && GameHelper.GetLevelEnterTime(levelId) <= 1)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_FINISHED_1_1);
        if (Levels.TryGetValue(levelId, out var milestone) && !CommonUtils.IsReunlockLevel(levelId))
            QuilloBI.SendGameEvent(milestone);
    }
}
