using Quillo.Engine.Templates;
using Quillo.Generators.Views;

namespace Quillo.Generators.Paths;

/// <summary>An object of a template.</summary>
/// <param name="Template">Where it stands.</param>
/// <param name="Node">The object.</param>
internal sealed record TemplatePlace(TemplateFile Template, ViewNode Node)
{
    /// <summary>No two templates share an object, and to compare their texts takes long.</summary>
    public bool Equals(TemplatePlace? other) => other is not null && Node == other.Node;

    public override int GetHashCode() => Node.GetHashCode();

    public IEnumerable<TemplatePlace> Children => Node.Children.Select(child => this with { Node = child });

    /// <summary>As the game finds it: of several children with one name, the first.</summary>
    public TemplatePlace? Find(string path)
    {
        var at = Node;
        foreach (var name in path.Split('/'))
        {
            if (at.Children.Find(child => child.Name == name) is not { } child)
                return null;
            at = child;
        }

        return this with { Node = at };
    }

    /// <summary>The first name in a path that leads nowhere.</summary>
    public string FindMissing(string path)
    {
        var names = path.Split('/');
        return names.Where((_, index) => Find(string.Join("/", names.Take(index + 1))) is null).First();
    }

    /// <summary>The path below this object that is most like another one; null when it has no children.</summary>
    public string? FindNearest(string path) => Spelling.FindNearest(path, Paths(Node));

    private static IEnumerable<string> Paths(ViewNode node) =>
        node.Children.SelectMany(child => Paths(child).Select(path => child.Name + "/" + path).Prepend(child.Name));
}
