using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Content;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>A page whose picture is what lies below it. Whoever draws the scene takes it anew each time.</summary>
internal sealed class SoftPage() : TexturePage(static () => new AtlasPage(1, 1, [new byte[4]]))
{
    /// <summary>How far colors run, in a picture that is 750 high.</summary>
    public const float Blur = 3.2f;

    /// <summary>Belongs to the renderer.</summary>
    public Texture2D? Picture { get; set; }

    public override Texture2D Texture(GraphicsDevice device) => Picture ?? base.Texture(device);
}
