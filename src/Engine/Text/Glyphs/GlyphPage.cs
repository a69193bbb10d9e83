using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text.Fonts;
using SkiaSharp;

namespace Quillo.Engine.Text.Glyphs;

/// <summary>
/// A texture that glyphs are added to. They get their places at once but are drawn only when somebody looks at the
/// page, and only their own corners of it are sent to the graphics card.
/// </summary>
internal sealed class GlyphPage() : TexturePage(static () => new AtlasPage(Side, Side, [new byte[Side * Side * 4]]))
{
    public const int Side = 2048;

    /// <summary>A new page is wiped in strips: an array for all of it would be the largest of the whole start.</summary>
    private const int StripHeight = 64;

    private readonly Skyline _edge = new(Side, Side);
    private readonly List<Order> _orders = [];
    private SKBitmap? _coverage;
    private int _drawn;
    private int _sent;
    private byte[] _corner = [];

    public override int Version => _orders.Count;

    /// <summary>Takes a glyph in, if there is room. The box is its place around the pen, y downwards.</summary>
    public bool TryAdd(in GlyphKey key, SKRectI box, out Rectangle place)
    {
        place = default;
        if (!_edge.TryPlace(box.Width, box.Height, out var x, out var y))
            return false;
        place = new Rectangle(x, y, box.Width, box.Height);
        _orders.Add(new Order(key, box, place));
        return true;
    }

    public override Texture2D Texture(GraphicsDevice device)
    {
        var texture = base.Texture(device);
        if (_sent == _orders.Count)
            return texture;
        DrawNew();
        for (; _sent < _orders.Count; _sent++)
        {
            var place = _orders[_sent].Place;
            var size = place.Width * place.Height * 4;
            if (_corner.Length < size)
                _corner = new byte[size];
            Copy(place, _corner);
            texture.SetData(0, place, _corner, 0, size);
        }

        return texture;
    }

    public override AtlasPage ReadPixels()
    {
        DrawNew();
        var page = base.ReadPixels();
        Copy(new Rectangle(0, 0, Side, Side), page.Levels[0]);
        return page;
    }

    public override void Dispose()
    {
        base.Dispose();
        _coverage?.Dispose();
        _coverage = null;
    }

    protected override Texture2D Upload(GraphicsDevice device)
    {
        var texture = new Texture2D(device, Side, Side, mipmap: false, SurfaceFormat.Color);
        var strip = new byte[Side * StripHeight * 4];
        for (var y = 0; y < Side; y += StripHeight)
            texture.SetData(0, new Rectangle(0, y, Side, StripHeight), strip, 0, strip.Length);
        return texture;
    }

    private void DrawNew()
    {
        if (_drawn == _orders.Count)
            return;
        _coverage ??= new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Alpha8));
        using var canvas = new SKCanvas(_coverage);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        for (; _drawn < _orders.Count; _drawn++)
            Draw(canvas, paint, _orders[_drawn]);
    }

    private static void Draw(SKCanvas canvas, SKPaint paint, in Order order)
    {
        var (key, box, place) = order;
        using var shape = key.Face.Shape(key.Glyph);
        var scale = key.Size / FontFace.ShapeSize;
        canvas.ResetMatrix();
        canvas.Translate(place.X + key.Shift - box.Left, place.Y - box.Top);
        canvas.Scale(scale);
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawPath(shape!, paint);
        if (key.Outline <= 0)
            return;

        // Two passes take less time than one that first joins both shapes.
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = key.Outline * 2 / scale;
        canvas.DrawPath(shape!, paint);
    }

    /// <summary>Writes white pixels that are as clear as the glyphs have them.</summary>
    private void Copy(Rectangle place, Span<byte> target)
    {
        var coverage = _coverage is null ? [] : _coverage.GetPixelSpan();
        var at = 0;
        for (var y = place.Top; y < place.Bottom && !coverage.IsEmpty; y++)
        {
            foreach (var alpha in coverage.Slice((y * Side) + place.X, place.Width))
            {
                target.Slice(at, 4).Fill(alpha);
                at += 4;
            }
        }
    }

    private readonly record struct Order(GlyphKey Key, SKRectI Box, Rectangle Place);
}
