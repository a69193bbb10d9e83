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

    public bool IsActive => SceneObject is { ActiveSelf: true };

    public void SetActive(bool active) => SceneObject?.SetActive(active);

    /// <summary>The object's name with its parent's behind it, which tells objects of the same name apart.</summary>
    public string GetNameMark() => SceneObject?.Name + SceneObject?.Parent?.Name;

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

    private static bool IsPositive(Vector2 scale) => scale is { X: > 0, Y: > 0 };
}
