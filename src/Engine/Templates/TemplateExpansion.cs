/*
 * Walks the XML of a template from the top down and hands what it finds to the abstract methods,
 * which build nodes of the derived class's type. Expand makes a node for a plain tag, but passes
 * the tag of a kit piece to ExpandPiece, which expands the piece's body in a scope of its own and
 * then lays the attributes of the use over it. ExpandChildren leads back to Expand for each child.
 * Behaviours are added before values are set, because a value may belong to any of them.
 */
using System.Xml.Linq;

namespace Quillo.Engine.Templates;

/// <summary>
/// Works out which objects a template makes, with all kit pieces worked in. The game makes its objects from what comes
/// out, and the build checks names and paths by it: the generators are built with this file too, so it keeps to what
/// their older framework has.
/// </summary>
internal abstract class TemplateExpansion<TNode>
{
    /// <exception cref="TemplateException">The template holds a mistake.</exception>
    public TNode Expand(XElement element, TemplateScope scope)
    {
        var tag = element.Name.LocalName;
        if (FindPiece(tag) is { } piece)
            return ExpandPiece(element, piece, scope);

        var node = CreateNode(tag, scope.PlaceOf(element));
        if (tag != "Object")
            AddBehaviour(node, tag, scope.PlaceOf(element));
        AddMoreBehaviours(node, element, scope);
        SetValues(node, element, element.Attributes(), scope);
        ExpandChildren(node, element.Elements(), scope);
        return node;
    }

    /// <summary>
    /// Null means that the tag is no kit piece; Expand then takes it as a behaviour or a plain
    /// "Object".
    /// </summary>
    protected abstract KitPiece? FindPiece(string name);

    protected abstract TNode CreateNode(string name, SourcePlace place);

    protected abstract void Rename(TNode node, string name);

    protected abstract void AddBehaviour(TNode node, string name, SourcePlace place);

    protected abstract void SetValue(TNode node, string name, string text, SourcePlace place);

    protected abstract void AddClips(TNode node, XElement clips, TemplateScope scope);

    protected abstract void AddChild(TNode node, TNode child);

    private TNode ExpandPiece(XElement element, KitPiece piece, TemplateScope scope)
    {
        // Without this check, a piece that uses itself, directly or through another one, would be
        // expanded without end. Elements in a slot are expanded in the outer scope, so a piece may
        // still stand inside the content given to the same piece.
        if (scope.IsWithin(piece.File))
            throw new TemplateException(scope.PlaceOf(element), $"'{piece.Name}' is made of itself.");

        // A copy, so that the values of one use do not change the defaults for the next.
        var values = piece.Defaults.ToDictionary(static value => value.Key, static value => value.Value);
        var others = new List<XAttribute>();
        foreach (var attribute in element.Attributes())
        {
            // An attribute named like a default is a value for the piece; the others are set on
            // its top node below. One that fills to null leaves the default as it is.
            if (!values.ContainsKey(attribute.Name.LocalName))
                others.Add(attribute);
            else if (scope.Fill(attribute.Value) is { } value)
                values[attribute.Name.LocalName] = value;
        }

        // User keeps the outermost use, so a mistake deep in nested pieces still points to the
        // template that started it.
        var inner = new TemplateScope(piece.File, values, element.Elements(), scope, scope.User ?? scope.PlaceOf(element).ToString());
        var node = Expand(piece.Body, inner);
        // This comes before SetValues, so that a "name" attribute at the use wins over the piece's
        // name.
        Rename(node, piece.Name);
        AddMoreBehaviours(node, element, scope);
        SetValues(node, element, others, scope);
        // Expanding the body sets ContentUsed when it reaches a Slot. If it reached none, the
        // elements become children of the top node.
        if (!inner.ContentUsed)
            ExpandChildren(node, element.Elements(), scope);
        return node;
    }

    private void ExpandChildren(TNode node, IEnumerable<XElement> elements, TemplateScope scope)
    {
        foreach (var element in elements)
        {
            // With if="{icon}", an empty icon leaves the element out, as "false" does; any other
            // text keeps it.
            if (element.Attribute("if") is { } condition && scope.Fill(condition.Value) is null or "false")
                continue;
            switch (element.Name.LocalName)
            {
                case "Slot":
                    scope.ContentUsed = true;
                    // The content was written where the piece is used, so its placeholders and
                    // places belong to the outer scope. Outside of a piece there is no outer
                    // scope, and a Slot adds nothing.
                    if (scope.Outer is { } outer)
                        ExpandChildren(node, scope.Content, outer);
                    break;
                case "Clips":
                    AddClips(node, element, scope);
                    break;
                default:
                    AddChild(node, Expand(element, scope));
                    break;
            }
        }
    }

    private void AddMoreBehaviours(TNode node, XElement element, TemplateScope scope)
    {
        var names = scope.Fill((string?)element.Attribute("with") ?? "") ?? "";
        foreach (var name in names.Split([' '], StringSplitOptions.RemoveEmptyEntries))
            AddBehaviour(node, name, scope.PlaceOf(element));
    }

    private void SetValues(TNode node, XElement element, IEnumerable<XAttribute> attributes, TemplateScope scope)
    {
        foreach (var attribute in attributes)
        {
            var name = attribute.Name.LocalName;
            // A text that fills to null sets nothing, so a value from the piece's body stays.
            if (name is "with" or "if" || scope.Fill(attribute.Value) is not { } text)
                continue;
            if (name == "name")
                Rename(node, text);
            else
                SetValue(node, name, text, scope.PlaceOf(element));
        }
    }
}
