using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Content;

namespace Quillo.Engine.Drawing;

/// <summary>
/// A picture that quads are cut from. Its pixels are only read when somebody first draws it, so a run that never
/// looks at itself loads none.
/// </summary>
public class TexturePage(Func<AtlasPage> load) : IDisposable
{
    private Texture2D? _texture;
    private bool _wasDrawn;

    private TexturePage? _grey;

    /// <summary>The same pictures without their colors, made when somebody first shows one.</summary>
    public TexturePage Grey => _grey ??= new TexturePage(() => ReadPixels().WithoutColors());

    /// <summary>Grows whenever the pixels changed.</summary>
    public virtual int Version => 0;

    public virtual AtlasPage ReadPixels() => load();

    public virtual Texture2D Texture(GraphicsDevice device)
    {
        _wasDrawn = true;
        return _texture ??= Upload(device);
    }

    /// <summary>Frees the graphics card from a picture that was not drawn since the last call.</summary>
    public void ReleaseUnused()
    {
        if (!_wasDrawn)
            Dispose();
        _wasDrawn = false;
    }

    public virtual void Dispose()
    {
        _texture?.Dispose();
        _texture = null;
        _grey?.Dispose();
    }

    private Texture2D Upload(GraphicsDevice device)
    {
        var page = load();
        var texture = new Texture2D(device, page.Width, page.Height, page.Levels.Count > 1, SurfaceFormat.Color);
        for (var level = 0; level < page.Levels.Count; level++)
            texture.SetData(level, null, page.Levels[level], 0, page.Levels[level].Length);
        return texture;
    }
}
