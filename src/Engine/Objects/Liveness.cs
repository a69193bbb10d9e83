using System.Diagnostics.CodeAnalysis;

namespace Quillo.Engine.Objects;

/// <summary>Whoever still holds a destroyed object or behaviour asks here, and reads it as missing.</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this SceneObject? sceneObject) =>
        sceneObject is { IsDestroyed: false };

    public static bool IsAlive([NotNullWhen(true)] this Behaviour? behaviour) =>
        behaviour is { IsDestroyed: false };
}
