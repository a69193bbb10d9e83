using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Widgets;

/// <summary>Hides its object when that comes near another one, or when the other one is gone.</summary>
public sealed class DistanceWatcher : Behaviour, IUpdate
{
    private const float NearSquared = 2;

    [Authored]
    public SceneObject? Reference { get; set; }

    public void Update()
    {
        if (!Reference.IsAlive() || Vector2.DistanceSquared(Reference.Transform.Position, Transform.Position) < NearSquared)
            Object.SetActive(false);
    }
}
