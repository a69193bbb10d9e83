using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Activities;

/// <summary>What an event's own scene is entered with.</summary>
public sealed class EnterActivityParm
{
    public EActivityType ActivityType { get; set; }

    /// <summary>The player wants to play on at once.</summary>
    public bool RecommendLevel { get; set; }
}
