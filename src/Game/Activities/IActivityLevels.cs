using Quillo.Game.Data;

namespace Quillo.Game.Activities;

/// <summary>What an event changes about the levels that are played for it.</summary>
public interface IActivityLevels
{
    /// <summary>Changes the rules of a level, given as a copy of the usual ones.</summary>
    void ChangeRules(CopyConfig level, int activityLevelId);

    /// <summary>The event's own guests; null when the usual ones come.</summary>
    TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId);

    /// <summary>The upgrades that every player has there, by the upgrade's id.</summary>
    IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId);
}
