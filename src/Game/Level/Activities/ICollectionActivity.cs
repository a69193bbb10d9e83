using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Guests;

namespace Quillo.Game.Level.Activities;

/// <summary>An event in which some guests come as other figures and give something when they are served.</summary>
public interface ICollectionActivity
{
    EActivityType ActivityType { get; }

    bool IsActivityOpened { get; }

    /// <summary>What the figure of the event wears; null for its usual looks.</summary>
    string? AvatarSkin { get; }

    /// <summary>Heard when the figure comes in; null for nothing.</summary>
    string? ArrivalSound { get; }

    ActivityLevelProbabilityConfig? GetActivityLevelProbabilityConfig(int levelId);

    /// <summary>A guest gives something.</summary>
    /// <param name="customer">The figure of the event, who has all dishes.</param>
    /// <param name="count">All that the level has brought until now.</param>
    void OnGathered(Customer customer, int count)
    {
    }

    /// <summary>The player keeps what was gathered in a won level.</summary>
    void AddScoreCount(int count, int levelId);
}
