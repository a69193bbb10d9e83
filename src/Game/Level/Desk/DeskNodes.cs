using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Desk;

internal static class DeskNodes
{
    /// <summary>A node that every map template must have.</summary>
    public static SceneObject Child(this SceneObject node, string path) =>
        node.Find(path) ?? throw new InvalidOperationException($"'{node.PathInTree()}' has no '{path}'.");
}
