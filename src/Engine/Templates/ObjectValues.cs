/*
 * Applies one named attribute, given as text, to a scene object. Set picks the case by name, has
 * the reader parse the text where it is not a plain string, and writes the result to the object or
 * its transform. Some attributes write the same transform fields, so the order of calls matters:
 * "anchor", "place" and "margin" each replace the anchors, and "anchor" also replaces the pivot,
 * which "margin" reads.
 */
using System.Collections.Immutable;
using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>The attributes that every object has: its place and switches.</summary>
public static class ObjectValues
{
    /// <summary>
    /// Set does not consult this list, so a new attribute needs both an entry here and a case
    /// there.
    /// </summary>
    public static ImmutableArray<string> Names { get; } =
    [
        "active", "tag", "layer", "alpha", "anchor", "pivot", "pos", "place", "size", "margin", "scale", "rotate", "flip",
    ];

    internal static void Set(SceneObject sceneObject, string name, string text, ValueReader reader)
    {
        var transform = sceneObject.Transform;
        switch (name)
        {
            case "active":
                sceneObject.SetActive(reader.Bool(text));
                break;
            case "tag":
                sceneObject.Tag = text;
                break;
            case "layer":
                sceneObject.Layer = text;
                break;
            case "alpha":
                sceneObject.Alpha = reader.Float(text);
                break;
            case "anchor":
                SetAnchor(transform, text, reader);
                break;
            case "pivot":
                transform.Pivot = reader.Vector2(text);
                break;
            case "pos":
                transform.AnchoredPosition = reader.Vector2(text);
                break;
            case "place":
                Place(transform, reader.Vector2(text));
                break;
            case "size":
                // Counts on top of the span between the anchors: the full size where they
                // coincide, but a difference from the parent's on a stretched axis.
                transform.SizeDelta = reader.Vector2(text);
                break;
            case "margin":
                SetMargin(transform, reader.Borders(text));
                break;
            case "scale":
                transform.Scale = reader.Vector2(text);
                break;
            case "rotate":
                transform.Rotation = reader.Float(text);
                break;
            case "flip":
                transform.Flipped = reader.Bool(text);
                break;
            default:
                throw reader.Error($"Objects have no '{name}'.");
        }
    }

    /// <summary>"top-left", "center", "stretch", "stretch-top" and so on; the pivot goes to the same point.</summary>
    private static void SetAnchor(Transform transform, string text, ValueReader reader)
    {
        // Each pair holds one axis, X for the lower anchor and Y for the upper. An axis that no
        // word names stays in the middle, so "left" alone is the middle of the left edge.
        var x = new Vector2(0.5f);
        var y = new Vector2(0.5f);
        // A later word wins on its axis: "stretch-top" gives anchors (0, 1) to (1, 1) and pivot
        // (0.5, 1), while "top-stretch" fills both axes.
        foreach (var word in text.Split('-'))
        {
            switch (word)
            {
                case "left":
                    x = Vector2.Zero;
                    break;
                case "right":
                    x = Vector2.One;
                    break;
                case "bottom":
                    y = Vector2.Zero;
                    break;
                case "top":
                    y = Vector2.One;
                    break;
                case "wide":
                    x = new Vector2(0, 1);
                    break;
                case "tall":
                    y = new Vector2(0, 1);
                    break;
                case "stretch":
                    x = y = new Vector2(0, 1);
                    break;
                case "center":
                    break;
                default:
                    throw reader.Error($"'{word}' is no anchor: use center, left, right, top, bottom, wide, tall or stretch.");
            }
        }

        transform.AnchorMin = new Vector2(x.X, y.X);
        transform.AnchorMax = new Vector2(x.Y, y.Y);
        transform.Pivot = (transform.AnchorMin + transform.AnchorMax) / 2;
    }

    /// <summary>Puts the pivot at a point that counts from the parent's upper left corner, downwards as on a drawing.</summary>
    private static void Place(Transform transform, Vector2 point)
    {
        // Anchors count upwards from the lower left, so y is negated below: point (30, 40) becomes
        // (30, -40). The pivot stays as it was.
        transform.AnchorMin = transform.AnchorMax = new Vector2(0, 1);
        transform.AnchoredPosition = new Vector2(point.X, -point.Y);
    }

    /// <summary>Fills the parent but for these margins.</summary>
    private static void SetMargin(Transform transform, Drawing.Borders margin)
    {
        transform.AnchorMin = Vector2.Zero;
        transform.AnchorMax = Vector2.One;
        transform.SizeDelta = new Vector2(-margin.Left - margin.Right, -margin.Top - margin.Bottom);
        // The position is that of the pivot, so a pivot changed later moves the object off its
        // margins. With left 10, right 30, top 5, bottom 15 and a central pivot, the size is (-40,
        // -20) and the position (10 - 20, 15 - 10) = (-10, 5).
        var lowerLeft = new Vector2(margin.Left, margin.Bottom);
        transform.AnchoredPosition = lowerLeft + (transform.SizeDelta * transform.Pivot);
    }
}
