/*
 * Builds the TemplateNode tree for TemplateExpansion and checks the names of behaviours and values
 * on the way. Values stay texts with their place. Those of the object go into ObjectValues, those
 * of a behaviour into BehaviourValues with its index in node.Behaviours. Behaviours must therefore
 * be there before their values, and may only be added at the end, or stored indexes would point to
 * the wrong one.
 */
using System.Xml.Linq;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>Makes the nodes of a template, and knows which behaviours and values there are.</summary>
internal sealed class TemplateNodes(Func<string, KitPiece?> findPiece, Func<string, XElement?> load) : TemplateExpansion<TemplateNode>
{
    protected override KitPiece? FindPiece(string name) => findPiece(name);

    protected override TemplateNode CreateNode(string name, SourcePlace place) => new(name, place);

    protected override void Rename(TemplateNode node, string name) => node.Name = name;

    protected override void AddChild(TemplateNode node, TemplateNode child) => node.Children.Add(child);

    /// <summary>
    /// The clips that the node has so far, such as those from a piece's body, are handed to the
    /// reader before its result replaces them.
    /// </summary>
    protected override void AddClips(TemplateNode node, XElement clips, TemplateScope scope) =>
        node.Clips = new ClipReader(load).Read(clips, scope, node.Clips);

    protected override void AddBehaviour(TemplateNode node, string name, SourcePlace place)
    {
        var type = BehaviourRegistry.Find(name)
            ?? throw new TemplateException(place, $"There is no tag or behaviour '{name}'.");
        if (IsGraphic(type) && node.Behaviours.Find(IsGraphic) is { } other)
            throw new TemplateException(place, $"An object has one picture: '{name}' can't stand beside '{other.Name}'.");
        node.Behaviours.Add(type);
    }

    protected override void SetValue(TemplateNode node, string name, string text, SourcePlace place)
    {
        // Names of the object itself go first, so a behaviour's value of the same name can't be
        // reached by the bare name.
        if (ObjectValues.Names.Contains(name))
        {
            // A kit piece that is told to fill its parent gives up the size and place that it has by itself.
            if (name == "anchor" && text == "stretch")
                node.ObjectValues.RemoveAll(static value => value.Name is "size" or "pos");
            Put(node.ObjectValues, new TemplateValue(-1, name, text, place));
            // Put leaves one value for each name, so no two compare as equal and the order is
            // definite.
            node.ObjectValues.Sort(static (one, other) => Order(one).CompareTo(Order(other)));
            return;
        }

        var dot = name.IndexOf('.');
        // Without a dot, IndexOf gives -1 and the whole name is kept. "Label.color" is split into
        // "Label" and "color", and only a behaviour named "Label" can take it; a bare name goes to
        // the first behaviour that knows it.
        var plain = name[(dot + 1)..];
        var target = node.Behaviours.FindIndex(type => type.Knows(plain) && (dot < 0 || type.Name == name[..dot]));
        if (target < 0)
            throw new TemplateException(place, $"'{node.Name}' has no value '{name}'.");
        Put(node.BehaviourValues, new TemplateValue(target, plain, text, place));
    }

    private static bool IsGraphic(BehaviourType type) => type.Type.IsAssignableTo(typeof(Graphic));

    /// <summary>An anchor moves the pivot, so the values go in one fixed order, however they are written.</summary>
    private static int Order(TemplateValue value) => ObjectValues.Names.IndexOf(value.Name);

    /// <summary>
    /// The last value written wins: this is how attributes at the use of a piece replace those in
    /// its body.
    /// </summary>
    private static void Put(List<TemplateValue> values, TemplateValue value)
    {
        values.RemoveAll(old => old.Name == value.Name && old.Target == value.Target);
        values.Add(value);
    }
}
