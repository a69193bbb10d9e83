using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.Utilities;

/// <summary>Moves objects about in the tree.</summary>
public static class TransformExtension
{
    /// <summary>Moves an object under another one, where it stays as it is seen.</summary>
    /// <param name="transform">The object; nothing happens without one.</param>
    /// <param name="parent">The new parent, or null for the top of the tree.</param>
    /// <param name="reset">Puts it on the parent's own place instead, unturned and in its own size.</param>
    public static void ChangeParent(this Transform? transform, SceneObject? parent, bool reset = true)
    {
        transform?.Object.SetParent(parent, keepWorldPlace: !reset);
        if (reset)
            transform.Reset();
    }

    /// <summary>Puts an object on its parent's place, unturned and in its own size.</summary>
    public static void Reset(this Transform? transform)
    {
        if (transform is null)
            return;
        transform.Scale = Vector2.One;
        transform.Rotation = 0;
        transform.LocalPosition = Vector2.Zero;
    }

    /// <summary>Puts an object where another one is: under the same parent, and seen in the same way.</summary>
    public static void CopyTransform(this Transform target, Transform source)
    {
        target.Object.SetParent(source.Object.Parent);
        (target.LocalPosition, target.Rotation, target.Scale) = (source.LocalPosition, source.Rotation, source.Scale);
    }

    public static int GetActiveChildCount(this Transform transform) => transform.Object.Children.Count(static child => child.ActiveSelf);

    /// <summary>Takes over the rectangle of another object, but neither its size factor nor its turn.</summary>
    public static void CopyPositionFrom(this Transform target, Transform source)
    {
        target.Pivot = source.Pivot;
        target.AnchorMax = source.AnchorMax;
        target.AnchorMin = source.AnchorMin;
        target.SizeDelta = source.SizeDelta;
        target.AnchoredPosition = source.AnchoredPosition;
    }
}
