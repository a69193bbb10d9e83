/*
 * Turns a template node and its children into a tree of scene objects, in two passes under an
 * inactive root: Build makes the objects and behaviours, then SetValues fills them in. The root's
 * own "active" value is held back and handed out, so that Make can switch the root on as its last
 * step. Clone builds anew from the template node that the original came from, then takes over the
 * original's root transform and active state.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>Makes objects from template nodes. Nothing hears that it was created before the whole tree has its values.</summary>
internal static class Cloning
{
    public static SceneObject Make(TemplateNode node, string name, SceneObject? parent)
    {
        var made = MakeHidden(node, name, parent, out var isActive);
        made.SetActive(isActive);
        return made;
    }

    public static SceneObject Clone(SceneObject original, SceneObject? parent)
    {
        if (original.Source is not { } source)
            throw new InvalidOperationException($"'{original.PathInTree()}' was not made from a template and can't be cloned.");

        // The values are read from the template again, so changes made since to the original's
        // behaviours do not reach the clone.
        var clone = MakeHidden(source, original.Name + "(Clone)", parent, out _);
        clone.Transform.CopyFrom(original.Transform);
        clone.SetActive(original.ActiveSelf);
        return clone;
    }

    private static SceneObject MakeHidden(TemplateNode node, string name, SceneObject? parent, out bool isActive)
    {
        var root = new SceneObject(name, parent, active: false);
        try
        {
            var made = new List<(SceneObject Object, TemplateNode Node)>();
            Build(root, node, made);
            isActive = true;
            foreach (var (sceneObject, source) in made)
                SetValues(sceneObject, source, ref isActive, isRoot: sceneObject == root);
            return root;
        }
        catch
        {
            // An error in any value must not leave a half-built tree under the parent.
            root.DestroyNow();
            throw;
        }
    }

    private static void Build(SceneObject sceneObject, TemplateNode node, List<(SceneObject Object, TemplateNode Node)> made)
    {
        sceneObject.Source = node;
        made.Add((sceneObject, node));
        foreach (var type in node.Behaviours)
            sceneObject.Add(type.Create());
        // Comes after the loop because SetValues finds behaviours by their index in
        // node.Behaviours; an Animator added earlier would shift them.
        if (node.Clips is { } clips)
            (sceneObject.Get<ClipHost>() ?? sceneObject.Add<Animator>()).Clips = clips;
        foreach (var child in node.Children)
            Build(new SceneObject(child.Name, sceneObject), child, made);
    }

    private static void SetValues(SceneObject sceneObject, TemplateNode node, ref bool rootIsActive, bool isRoot)
    {
        var reader = new ValueReader(sceneObject, node.Place);
        foreach (var value in node.ObjectValues)
        {
            reader.Place = value.Place;
            // Only the root's switch waits; a child's is set at once, while the root above it is
            // still inactive.
            if (isRoot && value.Name == "active")
                rootIsActive = reader.Bool(value.Text);
            else
                ObjectValues.Set(sceneObject, value.Name, value.Text, reader);
        }

        foreach (var value in node.BehaviourValues)
        {
            reader.Place = value.Place;
            node.Behaviours[value.Target].Set(sceneObject.Behaviours[value.Target], value.Name, value.Text, reader);
        }
    }
}
