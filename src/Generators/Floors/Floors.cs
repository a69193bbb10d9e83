using System.Collections.Immutable;
using Microsoft.CodeAnalysis;

namespace Quillo.Generators.Floors;

/// <summary>
/// The rooms of an assembly, which are the folders of its first level, and their order. The names of what stands in them are
/// known too: most words of a file need not be looked up then.
/// </summary>
internal sealed class Floors
{
    /// <summary>A room a line, from the ground up; the first word of the line is its name.</summary>
    public const string File = "floors.txt";

    private readonly Dictionary<string, int> _heights = [];
    private readonly Dictionary<string, int> _names = [];
    private readonly string _ground;

    private Floors(IEnumerable<string> lines, Compilation compilation)
    {
        _ground = compilation.AssemblyName + ".";
        foreach (var line in lines.Where(static line => line.Length > 0 && line[0] != '#'))
            _heights[line.Split(' ')[0]] = _heights.Count;
        Collect(compilation.Assembly.GlobalNamespace);
    }

    /// <summary>Null for a project without floors.</summary>
    public static Floors? Read(ImmutableArray<AdditionalText> files, Compilation compilation, CancellationToken cancel)
    {
        var list = files.FirstOrDefault(static file => System.IO.Path.GetFileName(file.Path) == File)?.GetText(cancel);
        return list is null ? null : new Floors(list.Lines.Select(static line => line.ToString().Trim()), compilation);
    }

    /// <summary>Null for what stands on the ground, for all.</summary>
    public string? RoomOf(string space) =>
        space.StartsWith(_ground, System.StringComparison.Ordinal) ? space.Substring(_ground.Length).Split('.')[0] : null;

    public bool Knows(string room) => _heights.ContainsKey(room);

    /// <summary>Whether a word can be the first of a path of namespaces that leads into a room.</summary>
    public bool MayBeginPath(string? word) => word is not null && (Knows(word) || _ground.Split('.').Contains(word));

    public bool StandsAbove(string room, string other) => _heights.TryGetValue(room, out var height) && height > _heights[other];

    /// <summary>Whether something of that name is to be found above a room.</summary>
    public bool MayStandAbove(string room, string name) => _names.TryGetValue(name, out var highest) && highest > _heights[room];

    private void Collect(INamespaceSymbol space)
    {
        foreach (var inner in space.GetNamespaceMembers())
            Collect(inner);
        if (RoomOf(space.ToDisplayString()) is not { } room || !_heights.TryGetValue(room, out var height))
            return;
        foreach (var type in space.GetTypeMembers())
            Add(type, height);
    }

    /// <summary>Members of static classes may be used without the name of the class.</summary>
    private void Add(INamedTypeSymbol type, int height)
    {
        Add(type.Name, height);
        if (!type.IsStatic)
            return;
        foreach (var member in type.GetMembers().Concat(type.GetTypeMembers().SelectMany(static inner => inner.GetMembers())))
            Add(member.Name, height);
    }

    private void Add(string name, int height) => _names[name] = _names.TryGetValue(name, out var known) ? System.Math.Max(known, height) : height;
}
