using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Content;

/// <summary>A loaded atlas. Its pixels are unpacked in the background from the moment somebody will draw them.</summary>
public sealed class Atlas : IDisposable
{
    private readonly Dictionary<string, Sprite> _sprites = new(StringComparer.Ordinal);
    private readonly List<TexturePage> _pages = [];
    private readonly Func<Stream?> _open;
    private Task<IReadOnlyList<AtlasPage>>? _pixels;

    internal Atlas(string name, AtlasIndex index, Func<Stream?> open)
    {
        Name = name;
        _open = open;
        for (var i = 0; i < index.PageSizes.Count; i++)
            _pages.Add(MakePage(i));
        foreach (var record in index.Sprites)
            _sprites.Add(record.Name, MakeSprite(record, index.PageSizes[record.Page]));
    }

    public string Name { get; }

    public IReadOnlyCollection<string> SpriteNames => _sprites.Keys;

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name);

    /// <summary>Starts to unpack the pixels, so that the first frame that shows them need not wait.</summary>
    public Task Preload() => _pixels ??= Task.Run(ReadPixels);

    public void Dispose()
    {
        foreach (var page in _pages)
            page.Dispose();
    }

    private IReadOnlyList<AtlasPage> ReadPixels()
    {
        using var stream = _open() ?? throw new FileNotFoundException($"The atlas '{Name}' is gone.");
        return AtlasFile.ReadPages(stream);
    }

    private AtlasPage Page(int index)
    {
        Preload();
        return _pixels!.GetAwaiter().GetResult()[index];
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
