using System.Xml.Linq;
using Quillo.Engine.Templates;

namespace Quillo.Generators.Views;

/// <summary>The objects of a template as a check needs them: only their names and behaviours.</summary>
internal sealed class ViewTree(IReadOnlyDictionary<string, KitPiece> kit) : TemplateExpansion<ViewNode>
{
    /// <exception cref="System.Xml.XmlException">The file is no XML.</exception>
    /// <exception cref="TemplateException">The template holds a mistake.</exception>
    public ViewNode Read(TemplateFile file) =>
        Expand(XDocument.Parse(file.Text).Root!, new TemplateScope(file.File, new Dictionary<string, string>(), [], outer: null));

    protected override KitPiece? FindPiece(string name) => kit.TryGetValue(name, out var piece) ? piece : null;

    protected override ViewNode CreateNode(string name, SourcePlace place) => new(name);

    protected override void Rename(ViewNode node, string name) => node.Name = name;

    protected override void AddBehaviour(ViewNode node, string name, SourcePlace place) => node.Behaviours.Add(name);

    protected override void AddChild(ViewNode node, ViewNode child) => node.Children.Add(child);

    protected override void SetValue(ViewNode node, string name, string text, SourcePlace place)
    {
    }

    protected override void AddClips(ViewNode node, XElement clips, TemplateScope scope)
    {
    }
}
