/*
 * Turns one textured quad of a graphic into the arguments of a single sprite batch draw, so that
 * the frame benchmark can draw the same picture with bare calls.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Meshes;

namespace Quillo.Bench;

/// <summary>One call to the framework's own sprite drawing.</summary>
internal sealed record BareQuad(Texture2D Texture, Vector2 Place, Rectangle Source, Vector2 Scale)
{
    public static BareQuad Of(Graphic graphic, ReadOnlySpan<MeshVertex> corners, Texture2D texture)
    {
        var place = graphic.Stage.UiCamera.ToScreen(graphic.Transform.ToWorld(corners[0].Place));
        var end = graphic.Stage.UiCamera.ToScreen(graphic.Transform.ToWorld(corners[3].Place));
        // At least one texel each way, since the scale below divides by these sizes.
        var source = new Rectangle(
            (int)(corners[0].Texel.X * texture.Width),
            (int)(corners[0].Texel.Y * texture.Height),
            Math.Max(1, (int)((corners[3].Texel.X - corners[0].Texel.X) * texture.Width)),
            Math.Max(1, (int)((corners[3].Texel.Y - corners[0].Texel.Y) * texture.Height)));
        // The camera's heights grow upwards and the sprite batch's downwards, hence the flip: 700
        // of 768 becomes 68. A quad 100 pixels wide from 50 texels gets scale 2.
        return new BareQuad(
            texture,
            new Vector2(place.X, graphic.Stage.Screen.Size.Y - place.Y),
            source,
            new Vector2((end.X - place.X) / source.Width, (place.Y - end.Y) / source.Height));
    }
}
