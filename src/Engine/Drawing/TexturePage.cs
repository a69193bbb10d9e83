using Microsoft.Xna.Framework.Graphics;

namespace Quillo.Engine.Drawing;

/// <summary>
/// A picture that quads are cut from. The texture itself is only made when a window first draws it, so a run
/// without a window never loads one.
/// </summary>
public sealed class TexturePage(Func<GraphicsDevice, Texture2D> load) : IDisposable
{
    private Texture2D? _texture;

    public Texture2D Texture(GraphicsDevice device) => _texture ??= load(device);

    public void Dispose()
    {
        _texture?.Dispose();
        _texture = null;
    }
}
