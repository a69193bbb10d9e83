using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine.Objects;
using SkiaSharp;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>Draws the scene into a picture without a window or a graphics card.</summary>
public sealed class PictureRenderer : IDisposable
{
    private static readonly ushort[] Corners = [0, 1, 2, 1, 3, 2];

    /// <summary>The size of the UI's units in a window of the usual size, at which texts are drawn sharp.</summary>
    private static readonly Vector2 UnitSize = new(Camera.UiHeight / 750);

    private readonly Dictionary<TexturePage, (SKImage Image, int Version)> _images = [];

    public SKBitmap Draw(Stage stage)
    {
        var picture = new SKBitmap((int)stage.Screen.Size.X, (int)stage.Screen.Size.Y, SKColorType.Rgba8888, SKAlphaType.Premul);
        stage.Drawing.Prepare();
        Draw(stage.Drawing, picture, only: null);
        return picture;
    }

    /// <summary>Draws what one camera sees now; a picture of another shape than the screen shows more or less at the sides.</summary>
    public void Draw(Stage stage, Camera camera, SKBitmap picture)
    {
        stage.Drawing.Prepare();
        Draw(stage.Drawing, picture, camera);
    }

    /// <summary>
    /// Draws an object with all below it and nothing else: a pixel for each unit of its size. It may be on the screen, or
    /// have been made a moment ago at the top of the tree.
    /// </summary>
    public void DrawAlone(SceneObject drawn, SKBitmap picture)
    {
        var stage = drawn.Stage;
        if (drawn.Parent is null)
            drawn.Transform.Scale = UnitSize;
        drawn.GetOrAdd<Canvas>();
        stage.Settle();

        var camera = new Camera(stage.Screen, order: int.MinValue)
        {
            Height = picture.Height * drawn.Transform.WorldScale.Y,
            Position = drawn.Transform.Middle,
        };
        var canvases = new List<Canvas>();
        drawn.CollectInTree(canvases);
        var usual = canvases.ConvertAll(static canvas => canvas.Camera);
        canvases.ForEach(canvas => canvas.Camera = camera);
        Draw(stage, camera, picture);
        for (var i = 0; i < canvases.Count; i++)
            canvases[i].Camera = usual[i];
    }

    public void Save(Stage stage, string file)
    {
        using var picture = Draw(stage);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    public void Dispose()
    {
        foreach (var (image, _) in _images.Values)
            image.Dispose();
        _images.Clear();
    }

    /// <param name="list">What is drawn.</param>
    /// <param name="picture">Where to.</param>
    /// <param name="only">The camera whose things are drawn; null for those of all.</param>
    private void Draw(DrawList list, SKBitmap picture, Camera? only)
    {
        var screen = new ScreenInfo(new Vector2(picture.Width, picture.Height));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Black);
        foreach (var batch in list.Batches)
        {
            if (only is not null && batch.Camera != only)
                continue;
            if (batch.Page is SoftPage)
                Soften(canvas, picture, list.Vertices[batch.First * 4].Color.A);
            else
                Draw(canvas, list, batch, batch.Camera.On(screen), picture.Height);
        }
    }

    /// <summary>Blurs all that was drawn so far.</summary>
    private static void Soften(SKCanvas canvas, SKBitmap picture, byte alpha)
    {
        var reach = SoftPage.Blur * picture.Height / 750;
        using var below = SKImage.FromBitmap(picture);
        using var blur = SKImageFilter.CreateBlur(reach, reach, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur, Color = SKColors.White.WithAlpha(alpha) };
        canvas.DrawImage(below, 0, 0, SKSamplingOptions.Default, paint);
    }

    private void Draw(SKCanvas canvas, DrawList list, DrawBatch batch, Camera camera, float screenHeight)
    {
        var image = Image(batch.Page);
        using var shader = image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var paint = new SKPaint { Shader = shader, IsAntialias = false };
        var vertices = list.Vertices.AsSpan(batch.First * 4, batch.Count * 4);
        for (var quad = 0; quad < vertices.Length; quad += 4)
            Draw(canvas, vertices.Slice(quad, 4), camera, image, paint, screenHeight);
    }

    private static void Draw(
        SKCanvas canvas,
        ReadOnlySpan<VertexPositionColorTexture> quad,
        Camera camera,
        SKImage image,
        SKPaint paint,
        float screenHeight)
    {
        if (quad[0].Position == quad[3].Position && quad[1].Position == quad[2].Position)
            return;
        var places = new SKPoint[4];
        var texels = new SKPoint[4];
        var colors = new SKColor[4];
        for (var i = 0; i < 4; i++)
        {
            var place = camera.ToScreen(new Vector2(quad[i].Position.X, quad[i].Position.Y));
            places[i] = new SKPoint(place.X, screenHeight - place.Y);
            texels[i] = new SKPoint(quad[i].TextureCoordinate.X * image.Width, quad[i].TextureCoordinate.Y * image.Height);
            colors[i] = Plain(quad[i].Color);
        }

        using var mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texels, colors, Corners);
        paint.BlendMode = quad[0].Color is { A: 0, PackedValue: not 0 } ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
    }

    /// <summary>The vertices carry premultiplied colors; the canvas wants plain ones.</summary>
    private static SKColor Plain(Microsoft.Xna.Framework.Color color)
    {
        if (color.A == 0)
            return new SKColor(color.R, color.G, color.B, color.PackedValue == 0 ? (byte)0 : (byte)255);
        return new SKColor(
            (byte)Math.Min(255, color.R * 255 / color.A),
            (byte)Math.Min(255, color.G * 255 / color.A),
            (byte)Math.Min(255, color.B * 255 / color.A),
            color.A);
    }

    private SKImage Image(TexturePage page)
    {
        if (_images.TryGetValue(page, out var known))
        {
            if (known.Version == page.Version)
                return known.Image;
            known.Image.Dispose();
        }

        var pixels = page.ReadPixels();
        var info = new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pin = GCHandle.Alloc(pixels.Levels[0], GCHandleType.Pinned);
        try
        {
            var image = SKImage.FromPixelCopy(info, pin.AddrOfPinnedObject(), info.RowBytes);
            _images[page] = (image, page.Version);
            return image;
        }
        finally
        {
            pin.Free();
        }
    }
}
