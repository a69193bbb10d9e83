using System.Numerics;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Content;

/// <summary>
/// A loaded atlas. Its pixels are unpacked in the background from the moment somebody will draw them, always from the
/// file that it was loaded from, though a newer one may have taken that one's place.
/// </summary>
public sealed class Atlas : IDisposable
{
    private readonly Dictionary<string, Sprite> _sprites = new(StringComparer.Ordinal);
    private readonly List<TexturePage> _pages = [];
    private readonly Stream _file;
    private readonly EngineLog _log;
    private Task<IReadOnlyList<AtlasPage>>? _pixels;
    private int _pagesTaken;

    /// <exception cref="IOException">The file ends too soon, or can't be read.</exception>
    /// <exception cref="InvalidDataException">It is no atlas.</exception>
    internal Atlas(string name, Stream file, EngineLog log)
    {
        Name = name;
        _file = file;
        _log = log;
        var index = AtlasFile.ReadIndex(file);
        for (var i = 0; i < index.PageSizes.Count; i++)
            _pages.Add(MakePage(i));
        foreach (var record in index.Sprites)
            _sprites.Add(record.Name, MakeSprite(record, index.PageSizes[record.Page]));
    }

    public string Name { get; }

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name);

    /// <summary>Starts to unpack the pixels, so that the first frame that shows them need not wait.</summary>
    public Task Preload() => _pixels ??= Task.Run(ReadPixels);

    /// <summary>Gives back the memory of pictures that nobody has drawn since the last time; they come back when drawn.</summary>
    public void ReleaseUnused()
    {
        if (_pixels is { IsCompleted: true })
            _pixels = null;
        foreach (var page in _pages)
            page.ReleaseUnused();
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

    private IReadOnlyList<AtlasPage> ReadPixels()
    {
        _file.Position = 0;
        return AtlasFile.ReadPages(_file);
    }

    /// <summary>Whoever takes a page makes a picture of it, so that the pixels need not stay.</summary>
    private AtlasPage Page(int index)
    {
        Preload();
        try
        {
            var page = _pixels!.GetAwaiter().GetResult()[index];
            if (++_pagesTaken % _pages.Count == 0)
                _pixels = null;
            return page;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or AggregateException)
        {
            _log.Broken($"The pictures of the atlas '{Name}' can't be read: {error.Message}");
            return BuiltInSprites.PaintPlaceholder();
        }
    }

    private TexturePage MakePage(int index) => new(() => Page(index));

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
