using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Content;

namespace Quillo.Engine.Drawing;

/// <summary>
/// A picture that quads are cut from. Its pixels are only read when somebody first draws it, so a run that never
/// looks at itself loads none.
/// </summary>
/// <param name="load">Reads the pixels.</param>
/// <param name="sent">Gets them back when the graphics card has them.</param>
public class TexturePage(Func<AtlasPage> load, Action<AtlasPage>? sent = null) : IDisposable
{
    private Texture2D? _texture;
    private bool _isUsed;
    private TexturePage? _grey;

    /// <summary>The same pictures without their colors, made when somebody first shows one.</summary>
    public TexturePage Grey => _grey ??= new TexturePage(() => ReadPixels().WithoutColors());

    /// <summary>Whether the graphics card has the picture.</summary>
    internal bool IsSent => _texture is not null;

    /// <summary>Grows whenever the pixels changed.</summary>
    public virtual int Version => 0;

    public virtual AtlasPage ReadPixels() => load();

    public virtual Texture2D Texture(GraphicsDevice device)
    {
        _isUsed = true;
        return _texture ??= Upload(device);
    }

    /// <summary>Frees the graphics card from a picture that nobody has drawn or asked for since the last call.</summary>
    /// <returns>Whether it was in use.</returns>
    public bool ReleaseUnused()
    {
        var wasUsed = _isUsed;
        _isUsed = false;
        if (!wasUsed)
            Dispose();
        return wasUsed;
    }

    public virtual void Dispose()
    {
        _texture?.Dispose();
        _texture = null;
        _grey?.Dispose();
    }

    /// <summary>Somebody is about to draw it.</summary>
    internal void Expect() => _isUsed = true;

    protected virtual Texture2D Upload(GraphicsDevice device)
    {
        var page = load();
        var texture = new Texture2D(device, page.Width, page.Height, page.Levels.Count > 1, SurfaceFormat.Color);
        for (var level = 0; level < page.Levels.Count; level++)
            texture.SetData(level, null, page.Levels[level], 0, page.LengthOf(level));
        sent?.Invoke(page);
        return texture;
    }
}
