using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Paths;

/// <summary>One place in which a method of the game is called, with those arguments that matter here.</summary>
/// <param name="method">What is called.</param>
/// <param name="receiver">Whose method it is.</param>
internal sealed class Call(IMethodSymbol method, Origin? receiver)
{
    private readonly Dictionary<int, (PathText? Text, Origin? Object, Location Place)> _arguments = [];

    public IMethodSymbol Method { get; } = method;

    public Origin? Receiver { get; } = receiver;

    public void Add(int ordinal, PathText? text, Origin? from, Location place) => _arguments[ordinal] = (text, from, place);

    public bool Has(IParameterSymbol parameter) => SymbolEqualityComparer.Default.Equals(parameter.ContainingSymbol, Method);

    public string? Text(IParameterSymbol parameter) => Find(parameter).Text?.Read(null);

    public Origin? Object(IParameterSymbol parameter) => Find(parameter).Object;

    public Location? PlaceOf(IParameterSymbol parameter) => Find(parameter).Place;

    private (PathText? Text, Origin? Object, Location? Place) Find(IParameterSymbol parameter) =>
        Has(parameter) && _arguments.TryGetValue(parameter.Ordinal, out var argument)
            ? argument
            : default;
}
