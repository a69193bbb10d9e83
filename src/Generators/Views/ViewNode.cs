namespace Quillo.Generators.Views;

/// <summary>An object of a template, with the names of its behaviours.</summary>
internal sealed class ViewNode(string name)
{
    public string Name { get; set; } = name;

    public List<string> Behaviours { get; } = [];

    public List<ViewNode> Children { get; } = [];
}
