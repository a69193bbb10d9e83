using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Paths;

/// <summary>A path as code writes it: constant, or with parameters of its method in it.</summary>
internal sealed class PathText(IReadOnlyList<(string? Text, IParameterSymbol? Parameter)> parts)
{
    private readonly IReadOnlyList<(string? Text, IParameterSymbol? Parameter)> _parts = parts;

    public IEnumerable<IParameterSymbol> Parameters => _parts.Select(part => part.Parameter).OfType<IParameterSymbol>();

    public static PathText Of(string text) => new([(text, null)]);

    public static PathText Of(IParameterSymbol parameter) => new([(null, parameter)]);

    public PathText With(PathText end) => new([.. _parts, .. end._parts]);

    /// <summary>Null when the call does not say it.</summary>
    public string? Read(Call? call)
    {
        var texts = _parts.Select(part => part.Text ?? call?.Text(part.Parameter!)).ToList();
        return texts.Contains(null) ? null : string.Concat(texts);
    }
}
