using System.Collections.Concurrent;

namespace Quillo.Engine.Objects;

/// <summary>
/// All behaviour classes by name. The table is generated at build time and filled as each assembly loads,
/// so that classes found by name survive a trimmed build.
/// </summary>
public static class BehaviourRegistry
{
    private static readonly ConcurrentDictionary<string, BehaviourType> Types = new(StringComparer.Ordinal);

    public static IEnumerable<BehaviourType> All => Types.Values;

    public static void Add(BehaviourType type)
    {
        if (!Types.TryAdd(type.Name, type) && Types[type.Name].Type != type.Type)
            throw new InvalidOperationException($"Two behaviours are called {type.Name}: {type.Type} and {Types[type.Name].Type}.");
    }

    public static BehaviourType? Find(string name) => Types.GetValueOrDefault(name);

    public static Behaviour Create(string name) =>
        (Find(name) ?? throw new ArgumentException($"There is no behaviour called '{name}'.", nameof(name))).Create();
}
