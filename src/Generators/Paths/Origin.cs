using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Paths;

/// <summary>Where an expression of the game gets an object of a template from.</summary>
internal abstract record Origin
{
    /// <summary>The object on which a class lies.</summary>
    internal sealed record Self(INamedTypeSymbol Class) : Origin;

    /// <summary>What was put into a variable, a field, a property or a parameter.</summary>
    internal sealed record Value(ISymbol Symbol) : Origin;

    /// <summary>What a method gives back.</summary>
    internal sealed record Result(Call Call) : Origin;

    /// <summary>The top object of a template.</summary>
    internal sealed record Template(PathText Path) : Origin;

    internal sealed record Child(Origin Parent, PathText Path) : Origin;

    /// <summary>Each of an object's children.</summary>
    internal sealed record AnyChild(Origin Parent) : Origin;

    internal sealed record Either(Origin? One, Origin? Other) : Origin;
}
