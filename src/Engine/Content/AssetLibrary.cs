using System.Diagnostics;
using System.Text;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Content;

/// <summary>
/// Sprites and texts by path. Atlases are read once and kept; what is missing is said once, and shows as a
/// striking placeholder.
/// </summary>
public sealed class AssetLibrary : IAssetSource, IDisposable
{
    /// <summary>All at once would fill the memory, and none would come sooner.</summary>
    private const int AtlasesAtOnce = 2;

    /// <summary>A picture more or less in a frame goes unnoticed for so long.</summary>
    private static readonly TimeSpan SendingTime = TimeSpan.FromMilliseconds(4);

    private readonly Stage _stage;
    private readonly Dictionary<string, Atlas> _atlases = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> _absentAtlases = new(StringComparer.OrdinalIgnoreCase);
    private readonly Queue<string> _coming = [];
    private IReadOnlyList<string> _expected = [];

    internal AssetLibrary(Stage stage, IAssetSource source)
    {
        _stage = stage;
        Source = source;
        Placeholder = BuiltInSprites.MakePlaceholder();
        White = BuiltInSprites.MakeWhite();
    }

    /// <summary>Where everything is read from. Replacing it, as when bundles are ready, keeps what is loaded.</summary>
    public IAssetSource Source { get; set; }

    /// <summary>Somebody looks at the game: pictures are unpacked before they are drawn.</summary>
    public bool ReadsAhead { get; set; }

    /// <summary>Folders below "SpriteAtlas/" in which atlases are looked for, in order.</summary>
    public IReadOnlyList<string> AtlasFolders { get; set; } = ["", "Home/", "Cooking/", "Activities/"];

    /// <summary>What shows in the place of a missing picture.</summary>
    public Sprite Placeholder { get; }

    /// <summary>One white point, for flat colors.</summary>
    public Sprite White { get; }

    /// <summary>The names of the atlases that were read.</summary>
    public IReadOnlyCollection<string> LoadedAtlases => _atlases.Keys;

    public bool Contains(string path) => Source.Contains(path);

    public Stream? Open(string path) => Source.Open(path);

    public IEnumerable<string> List(string folder) => Source.List(folder);

    /// <summary>The text of a file, or null when it is not there.</summary>
    public string? ReadText(string path)
    {
        using var stream = Source.Open(path);
        if (stream is null)
            return null;
        using var reader = new StreamReader(stream, Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>The sprite called "Atlas/name"; a missing one is said once and shows as the placeholder.</summary>
    public Sprite Sprite(string path, string? asker = null)
    {
        if (FindSprite(path) is { } sprite)
            return sprite;
        if (IsWorthSaying(path))
            _stage.Log.Missing("sprite", path, asker, FindNeighbours(path));
        return Placeholder;
    }

    public Sprite? FindSprite(string path)
    {
        var slash = path.LastIndexOf('/');
        if (slash < 0)
            return path == "white" ? White : null;
        if (FindAtlas(path[..slash]) is not { } atlas || atlas.Find(path[(slash + 1)..]) is not { } sprite)
            return null;
        if (ReadsAhead)
            atlas.Preload(sprite);
        return sprite;
    }

    /// <summary>An atlas by its name; a miss is not remembered, so that downloaded art appears at once.</summary>
    public Atlas? FindAtlas(string name)
    {
        if (_atlases.TryGetValue(name, out var known))
            return known;
        foreach (var path in PathsOf(name))
        {
            if (Source.Open(path) is not { } file || ReadAtlas(name, path, file) is not { } atlas)
                continue;
            _atlases.Add(name, atlas);
            return atlas;
        }

        return null;
    }

    /// <summary>Forgets an atlas, so that the next one who asks gets the newest. Whoever shows the old one may go on.</summary>
    public void Unload(string name)
    {
        if (_atlases.Remove(name, out var atlas))
            atlas.Release();
    }

    /// <summary>Pictures that somebody will draw soon are on their way to the graphics card.</summary>
    public bool IsReadingAhead => _coming.Count > 0 || _atlases.Values.Any(static atlas => atlas.IsComing);

    /// <summary>
    /// Names what the scene that comes may draw at any moment, in the place of what was named before. It is unpacked a little
    /// in each frame, and stays.
    /// </summary>
    public void Expect(IReadOnlyList<string> atlases)
    {
        if (!ReadsAhead)
            return;
        _expected = atlases;
        _coming.Clear();
        foreach (var name in atlases)
            _coming.Enqueue(name);
    }

    /// <summary>Keeps nothing ready for the next pictures to unpack.</summary>
    public static void ForgetSpareMemory() => PixelPool.Empty();

    /// <summary>Gives back the memory of pictures that nobody has drawn or asked for since the last time.</summary>
    public void ReleaseUnused()
    {
        foreach (var (name, atlas) in _atlases)
        {
            if (!_expected.Contains(name, StringComparer.OrdinalIgnoreCase))
                atlas.ReleaseUnused();
        }

        ForgetSpareMemory();
    }

    /// <summary>Sends pictures that were unpacked ahead, a few in each frame: all at once would make the game stumble.</summary>
    internal void SendAhead(GraphicsDevice device)
    {
        var began = Stopwatch.GetTimestamp();
        while (_coming.Count > 0 && _atlases.Values.Count(static atlas => atlas.IsComing) < AtlasesAtOnce && _coming.TryDequeue(out var name))
        {
            FindAtlas(name)?.Preload();
            if (Stopwatch.GetElapsedTime(began) > SendingTime)
                return;
        }

        foreach (var atlas in _atlases.Values)
        {
            while (atlas.SendNext(device))
            {
                if (Stopwatch.GetElapsedTime(began) > SendingTime)
                    return;
            }
        }
    }

    public void Dispose()
    {
        foreach (var atlas in _atlases.Values)
            atlas.Dispose();
        _atlases.Clear();
        Placeholder.Page.Dispose();
        White.Page.Dispose();
    }

    /// <summary>An atlas that belongs to a folder of other things is named by its whole path.</summary>
    private IEnumerable<string> PathsOf(string name) => name.Contains('/')
        ? [name + ".atlas"]
        : AtlasFolders.Select(folder => $"SpriteAtlas/{folder}{name}/{name}.atlas");

    private IEnumerable<string>? FindNeighbours(string path) =>
        _atlases.GetValueOrDefault(path[..Math.Max(0, path.LastIndexOf('/'))])?.Names.Select(name => $"{path[..path.LastIndexOf('/')]}/{name}");

    /// <summary>Of an atlas that is missing as a whole, one sprite says enough.</summary>
    private bool IsWorthSaying(string path)
    {
        var atlas = path[..Math.Max(0, path.LastIndexOf('/'))];
        return atlas.Length == 0 || _atlases.ContainsKey(atlas) || _absentAtlases.Add(atlas);
    }

    private Atlas? ReadAtlas(string name, string path, Stream file)
    {
        try
        {
            return new Atlas(name, path, file, _stage.Log);
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            file.Dispose();
            _stage.Log.Damage($"The atlas '{name}' can't be read: {error.Message}", path);
            _absentAtlases.Add(name);
            return null;
        }
    }
}
