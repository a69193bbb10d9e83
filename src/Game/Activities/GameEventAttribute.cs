using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.Activities;

/// <summary>Makes an event's model known to <see cref="ActivityList"/>.</summary>
/// <param name="types">By what the server calls the event.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class GameEventAttribute(params EActivityType[] types) : Attribute
{
    public IReadOnlyList<EActivityType> Types => types;

    /// <summary>Events hear of levels in this order. Those that don't mind come last.</summary>
    public int Turn { get; init; } = int.MaxValue;

    /// <summary>Their buttons stand at home in this order, from above.</summary>
    public int HomeTurn { get; init; } = int.MaxValue;

    /// <summary>It has its say beside the window of an ended level behind the others, as streaks and draws do.</summary>
    public bool IsLastBesideLevels { get; init; }
}
