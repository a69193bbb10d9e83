using System.Xml.Linq;

namespace Quillo.Generators.Views;

/// <summary>
/// Works out which objects a template makes, with all kit pieces worked in. The engine does the same when it reads a
/// template; here only names and behaviours matter.
/// </summary>
internal sealed class ViewTree(IReadOnlyDictionary<string, XElement> kit)
{
    public ViewNode Read(XElement root) => Expand(root, new ViewScope(root, new Dictionary<string, string>(), [], outer: null));

    private ViewNode Expand(XElement element, ViewScope scope)
    {
        var tag = element.Name.LocalName;
        if (kit.TryGetValue(tag, out var piece) && !scope.IsWithin(piece)) // the engine tells of one that is made of itself
            return ExpandPiece(element, piece, scope);

        var node = new ViewNode(scope.Fill((string?)element.Attribute("name")) ?? tag);
        if (tag != "Object")
            node.Behaviours.Add(tag);
        AddBehaviours(node, element, scope);
        ExpandChildren(node, element.Elements(), scope);
        return node;
    }

    private ViewNode ExpandPiece(XElement element, XElement piece, ViewScope scope)
    {
        var values = piece.Attributes().ToDictionary(value => value.Name.LocalName, value => value.Value);
        foreach (var attribute in element.Attributes())
        {
            if (values.ContainsKey(attribute.Name.LocalName) && scope.Fill(attribute.Value) is { } value)
                values[attribute.Name.LocalName] = value;
        }

        var inner = new ViewScope(piece, values, element.Elements(), scope);
        var node = Expand(piece.Elements().Single(), inner);
        node.Name = scope.Fill((string?)element.Attribute("name")) ?? element.Name.LocalName;
        AddBehaviours(node, element, scope);
        if (!inner.ContentUsed)
            ExpandChildren(node, element.Elements(), scope);
        return node;
    }

    private void ExpandChildren(ViewNode node, IEnumerable<XElement> elements, ViewScope scope)
    {
        foreach (var element in elements)
        {
            if (element.Attribute("if") is { } condition && scope.Fill(condition.Value) is null or "false")
                continue;
            switch (element.Name.LocalName)
            {
                case "Slot":
                    scope.ContentUsed = true;
                    if (scope.Outer is { } outer)
                        ExpandChildren(node, scope.Content, outer);
                    break;
                case "Clips":
                    break;
                default:
                    node.Children.Add(Expand(element, scope));
                    break;
            }
        }
    }

    private static void AddBehaviours(ViewNode node, XElement element, ViewScope scope)
    {
        var names = scope.Fill((string?)element.Attribute("with")) ?? "";
        node.Behaviours.AddRange(names.Split([' '], System.StringSplitOptions.RemoveEmptyEntries));
    }
}
