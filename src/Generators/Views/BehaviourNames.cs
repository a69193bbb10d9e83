/*
 * Finds the behaviour classes that views can name and gives their full names for the short ones in
 * templates. Find walks the assembly that declares the base class, then the one being compiled,
 * and joins the names into one text, which the constructor takes apart again. As text, the result
 * can be compared by value between builds.
 */
using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Views;

/// <summary>The full names of all behaviour classes by their short ones.</summary>
/// <param name="joined">All of them as one text, which is the same as long as none comes or goes.</param>
internal sealed class BehaviourNames(string joined)
{
    private const string BehaviourName = "Quillo.Engine.Objects.Behaviour";

    /// <summary>
    /// Of several classes with one short name the first wins, so the base class's assembly goes
    /// before the compiled one. An empty text gives an empty dictionary.
    /// </summary>
    private readonly Dictionary<string, string> _names = joined
        .Split([' '], System.StringSplitOptions.RemoveEmptyEntries)
        .GroupBy(name => name.Substring(name.LastIndexOf('.') + 1))
        .ToDictionary(same => same.Key, same => same.First());

    public static string Find(Compilation compilation)
    {
        var names = new List<string>();
        if (compilation.GetTypeByMetadataName(BehaviourName) is { } behaviour)
        {
            Collect(behaviour.ContainingAssembly.GlobalNamespace, behaviour, names);
            Collect(compilation.Assembly.GlobalNamespace, behaviour, names);
        }

        // If both assemblies are the same, each name was collected twice.
        return string.Join(" ", names.Distinct());
    }

    public string? FullName(string name) => _names.TryGetValue(name, out var full) ? full : null;

    private static void Collect(INamespaceSymbol at, INamedTypeSymbol behaviour, List<string> names)
    {
        foreach (var type in at.GetTypeMembers())
        {
            if (!type.IsAbstract && !type.IsGenericType && type.DeclaredAccessibility == Accessibility.Public && IsA(type, behaviour))
                names.Add("global::" + type.ToDisplayString());
        }

        foreach (var inner in at.GetNamespaceMembers())
            Collect(inner, behaviour, names);
    }

    private static bool IsA(INamedTypeSymbol type, INamedTypeSymbol behaviour)
    {
        // The search starts above the type, so the base class itself doesn't count.
        for (var at = type.BaseType; at is not null; at = at.BaseType)
        {
            if (SymbolEqualityComparer.Default.Equals(at, behaviour))
                return true;
        }

        return false;
    }
}
