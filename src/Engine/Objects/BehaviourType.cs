using Quillo.Engine.Templates;

namespace Quillo.Engine.Objects;

/// <summary>How to make a behaviour by name and set the values that a template gives it.</summary>
/// <param name="Name">The class name without its namespace.</param>
/// <param name="Type">The class.</param>
/// <param name="Create">Makes one.</param>
/// <param name="Values">The names that a template may set, in camel case.</param>
/// <param name="Set">Sets one of them from its text; the last argument reads texts.</param>
public sealed record BehaviourType(
    string Name,
    Type Type,
    Func<Behaviour> Create,
    IReadOnlyList<string> Values,
    Action<Behaviour, string, string, ValueReader> Set)
{
    /// <summary>The authored values that are numbers: clips can lead them.</summary>
    public Dictionary<string, AuthoredNumber> Numbers { get; init; } = [];

    /// <summary>The operations that marks in clips call, with the text of the mark.</summary>
    public Dictionary<string, Action<Behaviour, string>> Marks { get; init; } = [];

    public bool Knows(string value) => Values.Contains(value);
}
