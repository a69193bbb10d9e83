using ShimSkiaSharp;
using Svg.Skia;

namespace Quillo.ContentBuild.Sprites;

/// <summary>
/// Keeps the layers on which half transparent shapes are drawn as small as the shapes. Without bounds each of them is
/// as large as the drawing, and a backdrop with hundreds of such shapes takes five times as long.
/// </summary>
public sealed class TightLayers(SkiaModel model)
{
    public void Apply(SKPicture picture)
    {
        if (picture.Commands is not { } commands)
            return;

        var old = commands.ToList();
        commands.Clear();
        for (var i = 0; i < old.Count; i++)
        {
            if (old[i] is DrawPictureCanvasCommand { Picture: { } inner })
                Apply(inner);
            if (FindShapes(old, i) is not { } shapes)
            {
                commands.Add(old[i]);
                continue;
            }

            var end = i + shapes.Count + 1;
            commands.Add(new SaveCanvasCommand(0));
            commands.Add(new ClipRectCanvasCommand(shapes.Bounds, SKClipOperation.Intersect, false));
            for (; i <= end; i++)
                commands.Add(old[i]);
            commands.Add(old[--i]);
        }
    }

    /// <summary>What a plain layer holds when that is nothing but shapes.</summary>
    private (int Count, SKRect Bounds)? FindShapes(List<CanvasCommand> commands, int layer)
    {
        if (commands[layer] is not SaveLayerCanvasCommand { Paint: { ImageFilter: null, ColorFilter: null, BlendMode: SKBlendMode.SrcOver } })
            return null;

        var bounds = SkiaSharp.SKRect.Empty;
        var next = layer + 1;
        for (; commands[next] is DrawPathCanvasCommand { Path: { } path, Paint: { ImageFilter: null } paint }; next++)
        {
            var shape = BoundsOf(path, paint);
            bounds = next == layer + 1 ? shape : SkiaSharp.SKRect.Union(bounds, shape);
        }

        return next > layer + 1 && commands[next] is RestoreCanvasCommand
            ? (next - layer - 1, new SKRect(bounds.Left, bounds.Top, bounds.Right, bounds.Bottom))
            : null;
    }

    private SkiaSharp.SKRect BoundsOf(SKPath path, SKPaint paint)
    {
        const float softEdge = 1;
        var margin = paint.Style == SKPaintStyle.Fill ? softEdge : softEdge + paint.StrokeWidth * Math.Max(1, paint.StrokeMiter / 2);
        using var shape = model.ToSKPath(path);
        return SkiaSharp.SKRect.Inflate(shape.Bounds, margin, margin);
    }
}
