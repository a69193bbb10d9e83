/*
 * Works on plain byte arrays that hold rows from top to bottom, four bytes a pixel, with no
 * padding between rows. SpriteRenderer halves what it drew at double size, looks for the visible
 * part and cuts it out. The methods leave their input alone and return new values.
 */
using SkiaSharp;

namespace Quillo.ContentBuild.Sprites;

/// <summary>Small work on premultiplied RGBA pixels.</summary>
public static class Pictures
{
    private const int Channels = RenderedSprite.BytesPerPixel;

    /// <summary>Halves a picture; each new pixel is the mean of four.</summary>
    public static byte[] Halve(byte[] pixels, int width, int height)
    {
        // An odd last column or row is dropped; SpriteRenderer passes doubled sizes, so there it
        // loses nothing.
        var (newWidth, newHeight) = (width / 2, height / 2);
        var result = new byte[newWidth * newHeight * Channels];
        var row = width * Channels;
        for (var y = 0; y < newHeight; y++)
        {
            // Row y of the result is made from rows 2y and 2y + 1 of the source.
            var source = 2 * y * row;
            var target = y * newWidth * Channels;
            for (var x = 0; x < newWidth; x++, source += 2 * Channels, target += Channels)
            {
                for (var channel = 0; channel < Channels; channel++)
                {
                    var at = source + channel;
                    // Adding 2 rounds to the nearest value: 1, 1, 0 and 0 give 1 instead of 0. As
                    // colours are premultiplied, clear pixels do not tint the mean.
                    result[target + channel] =
                        (byte)((pixels[at] + pixels[at + Channels] + pixels[at + row] + pixels[at + row + Channels] + 2) / 4);
                }
            }
        }

        return result;
    }

    /// <summary>The smallest rectangle that holds all pixels a player could make out; empty when there are none.</summary>
    public static SKRectI FindVisible(byte[] pixels, int width, int height)
    {
        const int faintest = 2;
        // Starts inside out, so that right stays at 0 when no pixel is found and the result is
        // empty.
        var (left, top, right, bottom) = (width, height, 0, 0);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                // Byte 3 of a pixel is its alpha; 0 and 1 count as invisible.
                if (pixels[(y * width + x) * Channels + 3] < faintest)
                    continue;

                left = Math.Min(left, x);
                // Right and bottom lie one past the last pixel: a lone pixel at 5, 7 gives the
                // rectangle 5, 7, 6, 8.
                right = Math.Max(right, x + 1);
                top = Math.Min(top, y);
                // Rows only go down, so the latest one is the lowest and needs no Max.
                bottom = y + 1;
            }
        }

        return right > left ? new SKRectI(left, top, right, bottom) : SKRectI.Empty;
    }

    /// <summary>
    /// The part must lie wholly within the picture, since its rows are copied without clipping.
    /// </summary>
    public static byte[] Cut(byte[] pixels, int width, SKRectI part)
    {
        var result = new byte[part.Width * part.Height * Channels];
        for (var y = 0; y < part.Height; y++)
        {
            var source = ((part.Top + y) * width + part.Left) * Channels;
            pixels.AsSpan(source, part.Width * Channels).CopyTo(result.AsSpan(y * part.Width * Channels));
        }

        return result;
    }
}
