using System.Collections.Concurrent;

namespace Quillo.Engine.Objects;

/// <summary>
/// All behaviour classes by name. The table is generated at build time and filled as each assembly loads,
/// so that classes found by name survive a trimmed build.
/// </summary>
public static class BehaviourRegistry
{
    private static readonly ConcurrentDictionary<string, Lazy<BehaviourType>> Types = new(StringComparer.Ordinal);
    private static readonly ConcurrentDictionary<string, bool> Marks = new(StringComparer.Ordinal);

    /// <param name="name">The class name without its namespace.</param>
    /// <param name="describe">Is called when somebody asks for the class: to describe all would delay the first picture.</param>
    /// <param name="marks">The operations of the class that clips may call.</param>
    public static void Add(string name, Func<BehaviourType> describe, params ReadOnlySpan<string> marks)
    {
        if (!Types.TryAdd(name, new Lazy<BehaviourType>(describe)))
            throw new InvalidOperationException($"Two behaviours are called {name}: {describe().Type} and {Types[name].Value.Type}.");
        foreach (var mark in marks)
            Marks[mark] = true;
    }

    public static BehaviourType? Find(string name) => Types.GetValueOrDefault(name)?.Value;

    /// <summary>Whether any class has an operation that a clip wants to call.</summary>
    public static bool KnowsMark(string call) => Marks.ContainsKey(call);

    public static Behaviour Create(string name) =>
        (Find(name) ?? throw new ArgumentException($"There is no behaviour called '{name}'.", nameof(name))).Create();
}
