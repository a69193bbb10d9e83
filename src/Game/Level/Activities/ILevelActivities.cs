using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Level.Activities;

/// <summary>The events that may have a part in levels.</summary>
public interface ILevelActivities
{
    /// <summary>In the order in which they hear of levels.</summary>
    IReadOnlyList<LevelActivity> All { get; }

    /// <summary>In the order in which they have their say beside the window of a level.</summary>
    IReadOnlyList<LevelActivity> BesideLevels { get; }

    LevelActivity? Find(EActivityType type);
}
