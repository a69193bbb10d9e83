using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Windows;

/// <summary>
/// The named children of a template. Each template has a view class of its own, written at build time, so that a child
/// that was renamed breaks the build and not the game.
/// </summary>
public abstract class CodeGenView
{
    public SceneObject SceneObject { get; private set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>Binds the children of an object that was made from the view's template.</summary>
    /// <param name="root">The template's top object.</param>
    /// <param name="resetPosition">Whether the object goes to the middle of its parent.</param>
    public void FindChildren(SceneObject root, bool resetPosition = false)
    {
        SceneObject = root;
        if (resetPosition)
            root.Transform.LocalPosition = Vector2.Zero;
        Bind();
    }

    protected abstract void Bind();

    protected SceneObject Child(string path) => SceneObject.Find(path)
        ?? throw new InvalidOperationException($"{GetType().Name} does not fit '{SceneObject.PathInTree()}', which has no '{path}'.");
}
