using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Content;

/// <summary>
/// A loaded atlas. Its pages are unpacked in the background, each by itself, from the moment somebody will draw them,
/// always from the file that it was loaded from, though a newer one may have taken that one's place.
/// </summary>
public sealed class Atlas : IDisposable
{
    private readonly Dictionary<string, Sprite> _sprites = new(StringComparer.Ordinal);
    private readonly List<TexturePage> _pages = [];
    private readonly string _path;
    private readonly Stream _file;
    private readonly EngineLog _log;
    private readonly Task<AtlasPage>?[] _pixels;

    /// <exception cref="IOException">The file ends too soon, or can't be read.</exception>
    /// <exception cref="InvalidDataException">It is no atlas.</exception>
    internal Atlas(string name, string path, Stream file, EngineLog log)
    {
        Name = name;
        _path = path;
        _file = file;
        _log = log;
        var index = AtlasFile.ReadIndex(file);
        _pixels = new Task<AtlasPage>?[index.PageSizes.Count];
        for (var i = 0; i < _pixels.Length; i++)
            _pages.Add(MakePage(i));
        foreach (var record in index.Sprites)
            _sprites.Add(record.Name, MakeSprite(record, index.PageSizes[record.Page]));
    }

    public string Name { get; }

    public IReadOnlyCollection<string> Names => _sprites.Keys;

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name);

    /// <summary>Pages are being unpacked, or wait for the graphics card.</summary>
    internal bool IsComing => Array.Exists(_pixels, static pixels => pixels is not null) || _pages.Exists(static page => page.IsBeingSent);

    /// <summary>
    /// Unpacks the pixels that the graphics card does not have yet, so that the first frame that shows them need not wait.
    /// </summary>
    public Task Preload() => Task.WhenAll(Enumerable.Range(0, _pages.Count).Select(Preload));

    /// <summary>
    /// Gives back the memory of pictures that nobody has drawn or asked for since the last time; they come back when drawn.
    /// </summary>
    public void ReleaseUnused()
    {
        for (var i = 0; i < _pages.Count; i++)
        {
            if (_pages[i].ReleaseUnused() || _pixels[i] is not { IsCompletedSuccessfully: true } unpacked)
                continue;
            _pixels[i] = null;
            Recycle(unpacked.Result);
        }
    }

    /// <summary>The same for the one page that holds a picture.</summary>
    internal void Preload(Sprite sprite) => Preload(_pages.IndexOf(sprite.Page));

    /// <summary>Sends a strip of a page that is unpacked to the graphics card, before somebody draws it.</summary>
    /// <returns>Whether there was one.</returns>
    internal bool SendNext(GraphicsDevice device)
    {
        var next = _pages.FindIndex(static page => page.IsBeingSent);
        if (next < 0)
            next = Array.FindIndex(_pixels, static pixels => pixels is { IsCompleted: true });
        if (next < 0)
            return false;
        _pages[next].SendStrip(device);
        _pixels[next] = null;
        return true;
    }

    /// <summary>Gives back the memory of all pictures; who still draws one gets it anew.</summary>
    public void Release()
    {
        foreach (var page in _pages)
            page.Dispose();
    }

    public void Dispose()
    {
        Release();
        _file.Dispose();
    }

    private static void Recycle(AtlasPage page)
    {
        foreach (var level in page.Levels)
            PixelPool.Return(level);
    }

    private Task Preload(int page)
    {
        _pages[page].Expect();
        return _pages[page] is { IsSent: true } or { IsBeingSent: true } ? Task.CompletedTask : Unpack(page);
    }

    private Task<AtlasPage> Unpack(int page) => _pixels[page] ??= Task.Run(() => ReadPixels(page));

    private AtlasPage ReadPixels(int page)
    {
        lock (_file)
        {
            _file.Position = 0;
            return AtlasFile.ReadPage(_file, page);
        }
    }

    /// <summary>Whoever takes a page makes a picture of it, so that the pixels need not stay.</summary>
    private AtlasPage Page(int index)
    {
        try
        {
            return Unpack(index).GetAwaiter().GetResult();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or AggregateException)
        {
            _log.Damage($"The pictures of the atlas '{Name}' can't be read: {error.Message}", _path);
            return BuiltInSprites.PaintPlaceholder();
        }
        finally
        {
            _pixels[index] = null;
        }
    }

    private TexturePage MakePage(int index) => new(() => Page(index), Recycle);

    private Sprite MakeSprite(in SpriteRecord record, (int Width, int Height) page)
    {
        var lower = record.Size.Y - record.TrimOffset.Y - record.TrimSize.Y;
        var pageSize = new Vector2(page.Width, page.Height);
        return new Sprite(
            $"{Name}/{record.Name}",
            _pages[record.Page],
            record.Size,
            new Vector2(record.Pivot.X, record.Size.Y - record.Pivot.Y),
            Rect.FromSize(new Vector2(record.TrimOffset.X, lower), record.TrimSize),
            Rect.FromSize(
                new Vector2(record.X, record.Y) / pageSize,
                new Vector2(record.Width, record.Height) / pageSize),
            ToBorders(record.Slice),
            ToBorders(record.Inset));
    }

    private static Borders ToBorders(Vector4 edges) => new(edges.X, edges.Y, edges.Z, edges.W);
}
