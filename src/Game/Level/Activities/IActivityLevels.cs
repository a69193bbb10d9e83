using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Hud;

namespace Quillo.Game.Level.Activities;

/// <summary>What an event changes about the levels that are played for it.</summary>
public interface IActivityLevels
{
    /// <summary>Changes the rules of a level, given as a copy of the usual ones.</summary>
    void ChangeRules(CopyConfig level, int activityLevelId);

    /// <summary>The event's own guests; null when the usual ones come.</summary>
    TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId);

    /// <summary>The upgrades that every player has there, by the upgrade's id.</summary>
    IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId);

    /// <summary>Opens the window around the kitchen; null for the usual one.</summary>
    GameUIController? OpenHud() => null;

    /// <summary>Whether it would still bring the player something to win a level that runs: the event may be over by now.</summary>
    bool IsWorthWinning(LevelCollection level) => true;

    /// <summary>Takes what the level costs. Energy is paid for ordinary levels only.</summary>
    void PayEntry(LevelCollection level)
    {
    }

    /// <summary>The player leaves from the pause. False when the event shows what would be lost.</summary>
    bool OnClickExit(LevelCollection level) => true;

    /// <summary>The pause button was tapped. False when the event asks in its own way.</summary>
    bool OnClickPause(LevelCollection level) => true;

    /// <summary>The player does not want a second chance. False when the event shows what would be lost.</summary>
    bool OnClickCloseInMoreguest(LevelCollection level) => true;

    /// <summary>The level is won. False when the event shows its own result.</summary>
    bool OnGameEnd(LevelCollection level) => true;

    /// <summary>The level is lost. False when the event shows its own result.</summary>
    bool OnGameFail(LevelCollection level) => true;
}
