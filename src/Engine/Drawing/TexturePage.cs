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
    private readonly Dictionary<Rect, TexturePage> _grey = [];
    private readonly WeakReference<AtlasPage?> _read = new(null);
    private Texture2D? _texture;
    private TextureUpload? _upload;
    private bool _isUsed;

    /// <summary>Whether the graphics card has the picture.</summary>
    internal bool IsSent => _texture is not null;

    /// <summary>A part of it is there.</summary>
    internal bool IsBeingSent => _upload is not null;

    /// <summary>Grows whenever the pixels changed.</summary>
    public virtual int Version => 0;

    public virtual AtlasPage ReadPixels() => load();

    /// <summary>A part of the picture without its colors, which is made when somebody first shows it.</summary>
    /// <param name="texels">Where the part lies, from 0 to 1.</param>
    public TexturePage Grey(Rect texels)
    {
        if (!_grey.TryGetValue(texels, out var grey))
            _grey.Add(texels, grey = new TexturePage(() => ReadForParts().Part(texels).WithoutColors()));
        return grey;
    }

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
        if (_upload is { } upload)
        {
            _upload = null;
            upload.Texture.Dispose();
            sent?.Invoke(upload.Page);
        }

        foreach (var grey in _grey.Values)
            grey.Dispose();
    }

    /// <summary>Somebody is about to draw it.</summary>
    internal void Expect() => _isUsed = true;

    /// <summary>Sends a little more, before somebody draws it.</summary>
    internal void SendStrip(GraphicsDevice device)
    {
        _isUsed = true;
        if (IsSent)
            return;
        _upload ??= new TextureUpload(device, load());
        _upload.SendStrip();
        if (_upload.IsDone)
            _texture = Upload(device);
    }

    protected virtual Texture2D Upload(GraphicsDevice device)
    {
        var upload = _upload ?? new TextureUpload(device, load());
        _upload = null;
        while (!upload.IsDone)
            upload.SendStrip();
        sent?.Invoke(upload.Page);
        return upload.Texture;
    }

    /// <summary>Several parts are mostly wanted in one frame, of which each would read the whole picture.</summary>
    private AtlasPage ReadForParts()
    {
        if (!_read.TryGetTarget(out var page))
            _read.SetTarget(page = ReadPixels());
        return page;
    }
}
