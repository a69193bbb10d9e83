using Quillo.Engine.Objects;

namespace Quillo.Game.Utilities;

/// <summary>An object of its own, which outlives all scenes until it is disposed.</summary>
public sealed class Node() : SceneObjectWrapper(new SceneObject(nameof(Node)) { IsLasting = true }), IDisposable
{
    /// <summary>For all that belongs to no scene, and needs no place of its own.</summary>
    public static Node Root => Manager<Node>.Instance;

    public void Dispose() => SceneObject?.Destroy();
}
