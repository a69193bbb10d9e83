using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Widgets;

/// <summary>Stays on the place of another object, wherever that stands in the tree.</summary>
public sealed class PositionFollower : Behaviour, IUpdate
{
    [Authored]
    public SceneObject? Reference { get; set; }

    public void Update()
    {
        if (Reference.IsAlive())
            Transform.Position = Reference.Transform.Position;
    }
}
