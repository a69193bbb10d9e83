using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>Draws nothing, but catches the touches on its object's rectangle and a margin around it.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea() => Touch = true;

    /// <summary>How far it reaches beyond the rectangle, for things that are smaller than a finger.</summary>
    [Authored]
    public float Reach { get; set; }

    public override bool IsBlank => true;

    protected internal override bool Catches(Vector2 world)
    {
        var point = Transform.ToLocal(world);
        return Rect.FromSize(Transform.Corner, Transform.Size).Grown(Reach).Contains(point);
    }

    protected override void BuildMesh(QuadMesh mesh)
    {
    }
}
