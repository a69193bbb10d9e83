using System.Collections.Concurrent;
using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Paths;

/// <summary>All that was read in the code of one build. Many threads add to it.</summary>
internal sealed class CodeFacts
{
    private readonly ConcurrentDictionary<ISymbol, ConcurrentBag<Origin>> _values = new(SymbolEqualityComparer.Default);
    private readonly ConcurrentDictionary<ISymbol, ConcurrentBag<Call>> _calls = new(SymbolEqualityComparer.Default);
    private readonly ConcurrentDictionary<ISymbol, ConcurrentBag<Origin>> _homes = new(SymbolEqualityComparer.Default);

    public ConcurrentBag<LookUp> LookUps { get; } = [];

    public ConcurrentBag<INamedTypeSymbol> Classes { get; } = [];

    /// <summary>Names that objects get from code.</summary>
    public ConcurrentDictionary<string, bool> NewNames { get; } = new();

    /// <summary>Something is put into a variable, or given back by a method.</summary>
    public void Put(ISymbol target, Origin from) => _values.GetOrAdd(target, _ => []).Add(from);

    public void Add(Call call) => _calls.GetOrAdd(call.Method, _ => []).Add(call);

    /// <summary>A class is put on an object.</summary>
    public void PutOn(INamedTypeSymbol type, Origin home) => _homes.GetOrAdd(type, _ => []).Add(home);

    public IEnumerable<Origin> ValuesOf(ISymbol symbol) => _values.TryGetValue(symbol, out var found) ? found : [];

    public IEnumerable<Call> CallsOf(ISymbol method) => _calls.TryGetValue(method, out var found) ? found : [];

    public IEnumerable<Origin> HomesOf(INamedTypeSymbol type) => _homes.TryGetValue(type, out var found) ? found : [];
}
