using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Game.Sdk.Core.Logging;
using SkiaSharp;

namespace Quillo.Game.Utilities;

/// <summary>Takes pictures of what a camera sees, whether anybody else sees it or not.</summary>
/// <param name="camera">The camera.</param>
/// <param name="width">Of the pictures, in pixels.</param>
/// <param name="height">The same.</param>
public sealed class PhotoGrapher(Camera camera, int width, int height)
{
    private const int JpegQuality = 75;

    /// <summary>A picture that belongs to the caller.</summary>
    public SKBitmap Take()
    {
        var photo = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var renderer = new PictureRenderer();
        renderer.Draw(Stage.Current, camera, photo);
        return photo;
    }

    /// <summary>The content of a JPEG file; null, with a line in the log, when the picture does not become one.</summary>
    public byte[]? CamCapture()
    {
        using var photo = Take();
        using var data = photo.Encode(SKEncodedImageFormat.Jpeg, JpegQuality);
        if (data is null)
            DebugUtil.LogError("A picture of {0} x {1} can't be encoded.", width, height);
        return data?.ToArray();
    }
}
