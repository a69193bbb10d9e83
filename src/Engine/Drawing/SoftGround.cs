using System.Numerics;
using Quillo.Engine.Drawing.Meshes;
using Quillo.Engine.Drawing.Rendering;

namespace Quillo.Engine.Drawing;

/// <summary>Fills the screen with a soft picture of all that lies below, so that the eye rests on what lies above.</summary>
public sealed class SoftGround : Graphic
{
    private readonly SoftPage _page = new();

    /// <summary>The screen stays where it is, whatever moves the object.</summary>
    internal override void MarkMoved() => MarkChanged();

    protected override void BuildMesh(QuadMesh mesh)
    {
        var view = Stage.UiCamera.View;
        mesh.Add(_page, new Rect(Transform.ToLocal(view.Min), Transform.ToLocal(view.Max)), new Rect(Vector2.Zero, Vector2.One), Microsoft.Xna.Framework.Color.White);
    }
}
