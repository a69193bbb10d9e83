using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Utilities;

/// <summary>
/// Holds an object of the scene that may be missing or gone. Then it reads as an object without a name at 0, 0, and
/// whoever changes it changes nothing.
/// </summary>
public class SceneObjectWrapper
{
    private readonly SceneObject? _sceneObject;

    public SceneObjectWrapper(SceneObject? sceneObject)
    {
        _sceneObject = sceneObject;
        if (sceneObject is null)
            DebugUtil.LogError("SceneObjectWrapper: sceneObject is null");
    }

    public SceneObject? SceneObject => _sceneObject.IsAlive() ? _sceneObject : null;

    public Transform? Transform => SceneObject?.Transform;

    public string Name
    {
        get => SceneObject?.Name ?? "";
        set => SceneObject?.Name = value;
    }

    public string Layer
    {
        get => SceneObject?.Layer ?? "";
        set => SceneObject?.Layer = value;
    }

    public SceneObject? Parent => SceneObject?.Parent;

    public int ChildCount => SceneObject?.Children.Count ?? 0;

    public bool IsActive => SceneObject is { ActiveSelf: true };

    public void SetActive(bool active) => SceneObject?.SetActive(active);

    /// <summary>The object's name with its parent's behind it, which tells objects of the same name apart.</summary>
    public string GetNameMark() => Name + Parent?.Name;

    public Vector2 GetPosition(Space space = Space.World) =>
        (space == Space.World ? Transform?.Position : Transform?.LocalPosition) ?? Vector2.Zero;

    public void SetPosition(Vector2 position, Space space = Space.World)
    {
        if (Transform is not { } transform)
            return;
        if (space == Space.World)
            transform.Position = position;
        else
            transform.LocalPosition = position;
    }

    public Vector2 GetScale(Space space = Space.World) =>
        (space == Space.World ? Transform?.WorldScale : Transform?.Scale) ?? Vector2.One;

    /// <summary>Sets the size in which the object is seen, or that below its parent. Nothing shrinks to 0 or is mirrored.</summary>
    public void SetScale(Vector2 scale, Space space = Space.World)
    {
        var parent = space == Space.World && SceneObject?.Parent is { } above ? above.Transform.WorldScale : Vector2.One;
        if (Transform is { } transform && IsPositive(scale) && IsPositive(parent))
            transform.Scale = scale / parent;
    }

    /// <summary>Degrees against the clock, as it is turned below its parent.</summary>
    public float GetRotation() => Transform?.Rotation ?? 0;

    public void SetRotation(float degrees) => Transform?.Rotation = degrees;

    /// <summary>Moves it onto another object, or lets it stay where it is seen. Its size below the parent stays in the first case.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        SceneObject?.SetParent(parent, keepWorldPlace);
        if (keepWorldPlace)
            return;
        SetPosition(Vector2.Zero, Space.Self);
        SetRotation(0);
    }

    /// <summary>Takes another object as a child, in its own size.</summary>
    public void AttachChild(SceneObject? child, Vector2 position = default, float degrees = 0)
    {
        if (SceneObject is not { } parent || child is null)
            return;
        child.SetParent(parent);
        child.Transform.Scale = Vector2.One;
        child.Transform.Rotation = degrees;
        child.Transform.LocalPosition = position;
    }

    /// <summary>Lets go of a child, which stays where it is seen.</summary>
    public void DetachChild(SceneObject? child)
    {
        if (SceneObject is not null)
            child?.SetParent(null, keepWorldPlace: true);
    }

    private static bool IsPositive(Vector2 scale) => scale is { X: > 0, Y: > 0 };
}
