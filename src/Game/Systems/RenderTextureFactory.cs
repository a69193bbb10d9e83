using SkiaSharp;

namespace Quillo.Game.Systems;

/// <summary>Lends pictures to draw into, and keeps a few that came back for the next who asks for the same size.</summary>
public sealed class RenderTextureFactory : GlobalSystem<RenderTextureFactory>, IInitable
{
    private const int MaxCountAKey = 2;

    private readonly Dictionary<(int Width, int Height), Stack<SKBitmap>> _unusedRenderTexture = [];
    private readonly HashSet<SKBitmap> _usingRenderTexture = [];

    public SKBitmap Create(int width, int height)
    {
        var picture = _unusedRenderTexture.TryGetValue((width, height), out var unused) && unused.TryPop(out var kept)
            ? kept
            : new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        _usingRenderTexture.Add(picture);
        return picture;
    }

    /// <summary>Takes a picture back; one that was not lent, or came back already, is left alone.</summary>
    public void Destroy(SKBitmap? picture)
    {
        if (picture is null || !_usingRenderTexture.Remove(picture))
            return;
        var key = (picture.Width, picture.Height);
        if (!_unusedRenderTexture.TryGetValue(key, out var unused))
            _unusedRenderTexture.Add(key, unused = new Stack<SKBitmap>(MaxCountAKey));
        if (unused.Count < MaxCountAKey)
            unused.Push(picture);
        else
            picture.Dispose();
    }

    public void ClearUnUsed()
    {
        foreach (var picture in _unusedRenderTexture.Values.SelectMany(pictures => pictures))
            picture.Dispose();
        _unusedRenderTexture.Clear();
    }

    public void Release()
    {
        foreach (var picture in _usingRenderTexture)
            picture.Dispose();
        _usingRenderTexture.Clear();
        ClearUnUsed();
    }
}
