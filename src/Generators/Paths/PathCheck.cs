using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Paths;

/// <summary>Compares what the code looks for with what the templates have.</summary>
internal sealed class PathCheck(CodeFacts facts, TemplateTrees templates)
{
    private const string TemplateFolder = "UI/";
    private const string WindowEnding = "Controller";
    private const string StreetMark = "FS_";

    private static readonly IReadOnlyCollection<TemplatePlace> Unknown = [];

    private readonly Dictionary<ISymbol, HashSet<TemplatePlace>> _found = new(SymbolEqualityComparer.Default);
    private readonly HashSet<ISymbol> _seen = new(SymbolEqualityComparer.Default);
    private readonly HashSet<string> _classNames = [.. facts.Classes.Select(static type => type.Name)];
    private readonly HashSet<ISymbol> _running = new(SymbolEqualityComparer.Default);
    private readonly ILookup<ISymbol?, INamedTypeSymbol> _heirs =
        facts.Classes.ToLookup(type => (ISymbol?)type.BaseType?.OriginalDefinition, SymbolEqualityComparer.Default);

    private bool _hasGrown;

    public IEnumerable<(Location Place, string Problem)> FindProblems()
    {
        FindAll();
        foreach (var lookUp in facts.LookUps)
        {
            if (lookUp.Path.Parameters.FirstOrDefault() is not { } parameter)
            {
                if (FindProblem(lookUp, call: null) is { } problem)
                    yield return (lookUp.Place, problem);
                continue;
            }

            // The path comes from whoever calls the method.
            foreach (var call in facts.CallsOf(parameter.ContainingSymbol))
            {
                if (FindProblem(lookUp, call) is { } problem)
                    yield return (call.PlaceOf(parameter)!, problem);
            }
        }
    }

    private string? FindProblem(LookUp lookUp, Call? call)
    {
        if (lookUp.Path.Read(call) is not { Length: > 0 } path)
            return null;
        var parents = Find(lookUp.Parent, call);
        var without = parents.Where(parent => parent.Find(path) is null).ToList();
        if (without.Count < parents.Count)
            without = lookUp is { MustFind: true, Parent: Origin.Self { Class: var type } } && call is null
                ? [.. FindOwn(type, lookUp.Member).Where(parent => parent.Find(path) is null)]
                : [];
        if (without.Count == 0 || facts.NewNames.ContainsKey(without[0].FindMissing(path)))
            return null;
        var nearest = without[0].FindNearest(path);
        return $"'{without[0].Node.Name}' in {without[0].Template.File} has no child '{path}'" + (nearest is null ? "" : $": the nearest is '{nearest}'");
    }

    private IReadOnlyCollection<TemplatePlace> Find(Origin? origin, Call? call) => origin switch
    {
        Origin.Self when call is not null => Find(call.Receiver, call: null),
        Origin.Self self => FindHomes(self.Class),
        Origin.Value { Symbol: IParameterSymbol parameter } when call?.Has(parameter) == true => Find(call.Object(parameter), call: null),
        Origin.Value value => FindValues(value.Symbol),
        Origin.Result result => FindResults(result.Call),
        Origin.Template template => template.Path.Read(call) is { } path && path.StartsWith(TemplateFolder, System.StringComparison.Ordinal)
            && templates.Find(path.Substring(TemplateFolder.Length)) is { } top ? [top] : Unknown,
        Origin.Child child => child.Path.Read(call) is { } path ? [.. Find(child.Parent, call).Select(parent => parent.Find(path)).OfType<TemplatePlace>()] : Unknown,
        Origin.AnyChild any => [.. Find(any.Parent, call).SelectMany(static parent => parent.Children)],
        Origin.Either either => [.. Find(either.One, call), .. Find(either.Other, call)],
        _ => Unknown,
    };

    /// <summary>
    /// Parts of the game lead to each other in circles. So all is gone through until nothing new turns up: the result is the same
    /// in whatever order the code was read.
    /// </summary>
    private void FindAll()
    {
        do
        {
            _hasGrown = false;
            _seen.Clear();
            foreach (var lookUp in facts.LookUps)
                Find(lookUp.Parent, call: null);
        }
        while (_hasGrown);
    }

    /// <summary>Looks once in each round, and else gives what is known so far.</summary>
    private IReadOnlyCollection<TemplatePlace> FindOnce(ISymbol symbol, Func<IEnumerable<TemplatePlace>> find)
    {
        if (_seen.Add(symbol))
            Keep(symbol, [.. find()]);
        return Known(symbol);
    }

    private void Keep(ISymbol symbol, IReadOnlyCollection<TemplatePlace> places)
    {
        if (!_found.TryGetValue(symbol, out var known))
            _found.Add(symbol, known = []);
        foreach (var place in places)
            _hasGrown |= known.Add(place);
    }

    private IReadOnlyCollection<TemplatePlace> Known(ISymbol symbol) => _found.TryGetValue(symbol, out var known) ? [.. known] : Unknown;

    private IReadOnlyCollection<TemplatePlace> FindResults(Call call)
    {
        if (!_running.Add(call.Method))
            return Known(call.Method);
        var found = facts.ValuesOf(call.Method).SelectMany(given => Find(given, call)).Distinct().ToList();
        _running.Remove(call.Method);
        Keep(call.Method, found);
        return found;
    }

    private IReadOnlyCollection<TemplatePlace> FindValues(ISymbol symbol) =>
        FindOnce(symbol, () => facts.ValuesOf(symbol).SelectMany(given => Find(given, call: null)));

    /// <summary>All objects on which a class lies, or one that is made from it.</summary>
    private IReadOnlyCollection<TemplatePlace> FindHomes(INamedTypeSymbol type) => FindOnce(type, () => templates.With(type.Name)
        .Concat(facts.HomesOf(type).SelectMany(home => Find(home, call: null)))
        .Concat(FindWindows(type))
        .Concat(_heirs[type].SelectMany(FindHomes)));

    /// <summary>
    /// The templates on which a member of a window's class is sure to run. What lies on several is made for the one or the other
    /// at times, and an heir may have put something else in the member's place.
    /// </summary>
    private IEnumerable<TemplatePlace> FindOwn(INamedTypeSymbol type, ISymbol member) => type.IsAbstract
        ? _heirs[type].Where(heir => !heir.GetMembers(member.Name).Any(static own => own.IsOverride)).SelectMany(heir => FindOwn(heir, member))
        : FindWindows(type);

    /// <summary>A window looks different in the Food Street, mostly with the same class.</summary>
    private IEnumerable<TemplatePlace> FindWindows(INamedTypeSymbol type)
    {
        if (!IsWindow(type))
            return [];
        var name = type.Name.Substring(0, type.Name.Length - WindowEnding.Length);
        return _classNames.Contains(StreetMark + type.Name) ? templates.Named(name) : templates.Named(name).Concat(templates.Named(StreetMark + name));
    }

    private static bool IsWindow(INamedTypeSymbol type)
    {
        for (var at = type.BaseType; at is not null && type.Name.EndsWith(WindowEnding, System.StringComparison.Ordinal); at = at.BaseType)
        {
            if (at.Name == "UIWindow")
                return true;
        }

        return false;
    }
}
